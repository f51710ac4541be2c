#include "art/Scenery.h"

#include "art/Buildings.h"
#include "art/Flare.h"
#include "art/Noise.h"

#include <algorithm>
#include <stdexcept>

namespace art {

namespace {

struct Tone {
    double r, g, b;
    Tone mixed(const Tone& o, double t) const { return {r + (o.r - r) * t, g + (o.g - g) * t, b + (o.b - b) * t}; }
    uint32_t argb() const {
        const auto c = [](double v) { return uint32_t(std::clamp(v, 0.0, 255.0)); };
        return 0xff000000 | c(r) << 16 | c(g) << 8 | c(b);
    }
};

struct Hour {
    Tone high, low, mist, near; // sky above and at the horizon, air between the ridges, the nearest ridge
    Tone light;
    double lightX, lightY, lightSize; // parts of the width
    double stars;
};

Hour hourOf(const std::string& name) {
    if (name == "dusk") return {{38, 46, 92}, {246, 176, 122}, {232, 172, 140}, {30, 30, 44}, {255, 232, 190}, 0.68, 0.27, 0.05, 0.4};
    if (name == "dawn") return {{92, 148, 196}, {250, 226, 190}, {214, 222, 216}, {34, 58, 54}, {255, 250, 226}, 0.3, 0.24, 0.045, 0};
    if (name == "night") return {{10, 16, 40}, {64, 92, 136}, {84, 108, 148}, {8, 14, 26}, {236, 242, 255}, 0.74, 0.2, 0.06, 1};
    throw std::runtime_error("no scenery " + name);
}

// Height of a ridge, 0 to 1; sharper peaks in the distance.
double ridge(double x, int layer) {
    double height = 0, weight = 0.5, wave = 2.2 + layer * 0.5;
    for (int i = 0; i < 6; ++i) {
        const double n = noise(x * wave, layer * 7.3, 100 + layer * 10 + i);
        height += weight * (layer < 3 ? 1 - std::abs(2 * n - 1) : n);
        weight *= 0.5, wave *= 2.1;
    }
    return height;
}

} // namespace

Canvas paintScenery(const std::string& name, int width, int height) {
    const Hour hour = hourOf(name);
    constexpr int layers = 5;
    Canvas canvas(width, height);
    canvas.row(0);
    std::vector<double> tops[layers];
    for (int layer = 0; layer < layers; ++layer)
        for (int x = 0; x < width; ++x)
            tops[layer].push_back(height * (0.5 + 0.115 * layer) - height * (0.34 - 0.05 * layer) * ridge(double(x) / width, layer));
    for (int y = 0; y < height; ++y) {
        uint32_t* line = canvas.row(y);
        for (int x = 0; x < width; ++x) {
            const double down = double(y) / height;
            Tone c = hour.high.mixed(hour.low, smooth(0.0, 0.62, down));
            const double cloud = noise(x / 190.0, y / 34.0, 7) * 0.6 + noise(x / 70.0, y / 15.0, 8) * 0.4;
            c = c.mixed(hour.light, 0.3 * smooth(0.56, 0.86, cloud) * smooth(0.02, 0.3, down));
            const double away = std::hypot(x - hour.lightX * width, y - hour.lightY * height) / width;
            if (hour.stars > 0 && chance(x, y, 9) > 0.9994) c = c.mixed(hour.light, hour.stars * chance(x, y, 10) * (1 - smooth(0.2, 0.45, down)));
            c = c.mixed(hour.light, 0.55 * std::exp(-away * 9));
            c = c.mixed(hour.light, 1 - smooth(hour.lightSize - 0.0012, hour.lightSize + 0.0012, away));
            for (int layer = 0; layer < layers; ++layer) {
                const double below = y - tops[layer][size_t(x)];
                if (below < 0) continue;
                const double near = double(layer + 1) / layers;
                const Tone rock = hour.mist.mixed(hour.near, near * near * 0.96 + 0.04);
                const double grain = 0.92 + 0.16 * noise(x / 9.0, (y + x * 0.4) / 16.0, 30 + layer);
                const Tone lit{rock.r * grain, rock.g * grain, rock.b * grain};
                // Mist gathers at the foot of every ridge but the last.
                const double mist = layer == layers - 1 ? 0 : smooth(height * 0.02, height * 0.2, below + 26 * noise(x / 80.0, y / 22.0, 40 + layer));
                c = lit.mixed(hour.mist, mist * 0.85);
            }
            line[x] = c.argb();
        }
    }
    const double scale = width / 1280.0;
    // A temple on the last but one ridge, dimmed as the mountains are.
    const Building temple = drawBuilding("hall");
    const double spot = name == "dawn" ? 0.7 : 0.26;
    const double ground = tops[layers - 2][size_t(spot * width)] + 56 * scale;
    canvas.put(temple.picture, spot * width - temple.footX * 0.42 * scale, ground - temple.footY * 0.42 * scale, 0.42 * scale);
    for (int y = 0; y < height; ++y) { // the nearest ridge stands before it
        uint32_t* line = canvas.row(y);
        for (int x = 0; x < width; ++x)
            if (y >= tops[layers - 1][size_t(x)]) {
                const double grain = 0.85 + 0.3 * noise(x / 7.0, y / 10.0, 60);
                line[x] = Tone{hour.near.r * grain, hour.near.g * grain, hour.near.b * grain}.argb();
            }
    }
    Animation dragon("enemies/wyvern_adult");
    if (dragon) {
        dragon.sheet().dropShadow();
        dragon.draw(canvas, "run", 1, name == "dawn" ? 4 : 7, width * (name == "dawn" ? 0.24 : 0.62), height * 0.52, 1.5 * scale);
    }
    return canvas;
}

} // namespace art
