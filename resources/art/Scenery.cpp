/*
 * Paints a landscape from back to front: sky, clouds, stars and light, then five ridges, a temple,
 * pines and a dragon. The heights of the ridges are worked out first for each column, and the
 * later steps read them again to set the temple and the pines on the nearest hill. The random
 * values come from fixed seeds and places, so the same arguments give the same mountains and
 * stars. A new step has to go in at its depth, because later ones cover earlier ones.
 */
#include "art/Scenery.h"

#include "art/Buildings.h"
#include "art/Flare.h"
#include "art/Noise.h"

#include <algorithm>
#include <stdexcept>

namespace art {

namespace {

// A colour with channels from 0 to 255 that may leave this range while it is being worked on; argb
// clamps them, drops the fraction and makes the pixel opaque.
struct Tone {
    double r, g, b;
    Tone mixed(const Tone& o, double t) const {
        return {r + (o.r - r) * t, g + (o.g - g) * t, b + (o.b - b) * t};
    }
    uint32_t argb() const {
        const auto c = [](double v) { return uint32_t(std::clamp(v, 0.0, 255.0)); };
        return 0xff000000 | c(r) << 16 | c(g) << 8 | c(b);
    }
};

struct Hour {
    Tone high, low, mist, near; // sky above and at the horizon, air between the ridges, the nearest ridge
    Tone light;
    // lightX and the radius lightSize count in widths, lightY in heights. At dusk in 1280 by 720
    // the disc has its centre near 870,194 and a radius of 64 pixels.
    double lightX, lightY, lightSize; // parts of the width
    double stars;
};

Hour hourOf(const std::string& name) {
    if (name == "dusk")
        return {
            {38, 46, 92}, {246, 176, 122}, {232, 172, 140}, {30, 30, 44}, {255, 232, 190}, 0.68, 0.27, 0.05,
            0.4};
    if (name == "dawn")
        return {{92, 148, 196}, {250, 226, 190}, {214, 222, 216},
                {34, 58, 54},   {255, 250, 226}, 0.3,
                0.24,           0.045,           0};
    if (name == "night")
        return {
            {10, 16, 40}, {64, 92, 136}, {84, 108, 148}, {8, 14, 26}, {236, 242, 255}, 0.74, 0.2, 0.06, 1};
    throw std::runtime_error("no scenery " + name);
}

// Height of a ridge, 0 to 1: steep old rocks on rolling hills, as in the paintings of rivers and mountains.
double ridge(double x, int layer) {
    // Six waves, each half as strong and 2.1 times as fine as the one before. Their weights add up
    // to about 0.39, which bounds the hills below the rocks.
    double height = 0, weight = 0.2, wave = 2.5 + layer;
    for (int i = 0; i < 6; ++i, weight *= 0.5, wave *= 2.1)
        height += weight * noise(x * wave, layer * 7.3, 100 + layer * 10 + i);
    const int rocks = 9 - layer;
    for (int i = 0; i < rocks; ++i) {
        // The width is divided into equal slots with one rock at a random place in each, so that
        // the rocks neither bunch up nor leave the ridge bare.
        const double middle = (i + chance(i, layer, 90)) / rocks, wide = 0.028 + 0.045 * chance(i, layer, 91);
        const double tall = 0.25 + 0.7 * chance(i, layer, 92);
        // The distance from the middle, in units of the rock's width. The noise bends it so that
        // the walls are not straight. Up to 0.25 the rock has its full height, from 1.15 on it has
        // none.
        const double from = std::abs(x - middle + 0.012 * (noise(x * 60, i, 93) - 0.5)) / wide;
        const double side = 1 - smooth(0.25, 1.15, from);
        // A rock stands on half of the height reached so far. Beside it that half is less than the
        // old height, so the maximum leaves the hill as it was.
        height = std::max(height, tall * side * (0.9 + 0.14 * noise(x * 90, i, 94)) + height * 0.5);
    }
    return height;
}

// A picture as somebody sees it against the light and through the air.
void dim(Canvas& picture, const Tone& air, double amount) {
    for (int y = 0; y < picture.height(); ++y) {
        uint32_t* line = picture.row(y);
        for (int x = 0, end = picture.width(); x < end; ++x) {
            const uint32_t a = line[x] >> 24;
            const Tone own{double(line[x] >> 16 & 255), double(line[x] >> 8 & 255), double(line[x] & 255)};
            // Colours are stored multiplied by their alpha, so the air must be too. With alpha 128
            // an air of 200 counts as 100, and clear pixels stay clear.
            const double k = a / 255.0;
            line[x] = (own.mixed({air.r * k, air.g * k, air.b * k}, amount).argb() & 0xffffff) | a << 24;
        }
    }
}

} // namespace

Canvas paintScenery(const std::string& name, const Landmarks& landmarks, int width, int height) {
    const Hour hour = hourOf(name);
    constexpr int layers = 5;
    const double scale = width / 1280.0;
    Canvas canvas(width, height);
    canvas.row(0);
    std::vector<double> tops[layers];
    for (int layer = 0; layer < layers; ++layer)
        for (int x = 0; x < width; ++x) {
            // y grows downwards: low is the foot of the ridge and reach its greatest rise for a
            // height of 1. In a picture 720 high, a height of 0.5 in the farthest ridge gives 720
            // * (0.56 - 0.2), or row 259. The last ridge is a gentle hill without rocks, to carry
            // the temple and the pines.
            const double at = double(x) / width, last = layer == layers - 1;
            const double low = last ? 0.98 : 0.56 + 0.105 * layer, reach = last ? 0.26 : 0.4 - 0.05 * layer;
            tops[layer].push_back(
                height * (low - reach * (last ? 0.9 * noise(at * 3, 1, 95) + 0.1 * noise(at * 40, 1, 96)
                                              : ridge(at, layer))));
        }
    for (int y = 0; y < height; ++y) {
        uint32_t* line = canvas.row(y);
        for (int x = 0; x < width; ++x) {
            const double down = double(y) / height;
            Tone c = hour.high.mixed(hour.low, smooth(0.0, 0.62, down));
            // The noise is stretched sideways, which makes flat banks of cloud. Only values above
            // 0.56 show, and they fade out towards the upper edge.
            const double cloud = noise(x / 190.0, y / 34.0, 7) * 0.6 + noise(x / 70.0, y / 15.0, 8) * 0.4;
            c = c.mixed(hour.light, 0.3 * smooth(0.56, 0.86, cloud) * smooth(0.02, 0.3, down));
            const double away = std::hypot(x - hour.lightX * width, y - hour.lightY * height) / width;
            // About six pixels in ten thousand become stars, each with its own brightness, and
            // none below 45 hundredths of the height.
            if (hour.stars > 0 && chance(x, y, 9) > 0.9994)
                c = c.mixed(hour.light, hour.stars * chance(x, y, 10) * (1 - smooth(0.2, 0.45, down)));
            c = c.mixed(hour.light, 0.55 * std::exp(-away * 9));
            // A disc whose edge is blended over 0.0024 of the width, about 3 pixels at 1280.
            c = c.mixed(hour.light, 1 - smooth(hour.lightSize - 0.0012, hour.lightSize + 0.0012, away));
            // From the farthest ridge to the nearest. A ridge that reaches this pixel replaces the
            // colour completely, so the order decides what is seen.
            for (int layer = 0; layer < layers; ++layer) {
                const double below = y - tops[layer][size_t(x)];
                if (below < 0) continue;
                const double near = double(layer + 1) / layers;
                // Far ridges keep the colour of the sky: the share of the near tone is 0.155 in
                // the first and 1 in the last.
                const Tone rock = hour.low.mixed(hour.high, 0.45).mixed(hour.near, 0.12 + 0.88 * near * near);
                const double strata = 0.93 + 0.1 * noise(x / 26.0, y / 5.0, 30 + layer) +
                                      0.05 * noise(x / 6.0, y / 6.0, 35 + layer);
                const Tone lit{rock.r * strata, rock.g * strata, rock.b * strata};
                // Mist gathers at the foot of every ridge but the last.
                const double mist = layer == layers - 1
                                        ? 0
                                        : smooth(height * 0.02, height * 0.2,
                                                 below + 26 * noise(x / 80.0, y / 22.0, 40 + layer));
                c = lit.mixed(hour.mist, mist * 0.85);
            }
            line[x] = c.argb();
        }
    }
    // A temple whose roofs rise behind the nearest hill, and pines on it.
    Building temple = drawBuilding("hall");
    dim(temple.picture, hour.near.mixed(hour.mist, 0.25), name == "dawn" ? 0.25 : 0.5);
    const double spot = landmarks.templeX, size = 0.62 * scale;
    // The foot is sunk 34 scaled pixels into the hill, which is painted again below to hide it.
    // The place picks a column, so templeX must be at least 0 and less than 1.
    const double ground = tops[layers - 1][size_t(spot * width)] + 34 * scale;
    canvas.put(temple.picture, spot * width - temple.footX * size, ground - temple.footY * size, size);
    for (int y = 0; y < height; ++y) {
        uint32_t* line = canvas.row(y);
        for (int x = 0; x < width; ++x)
            if (const double below = y - tops[layers - 1][size_t(x)]; below >= 0) {
                // Darker further down. The hill rises at most 0.28 of the height above the lower
                // edge, so the second factor stays above 0.48.
                const double k =
                    (0.9 + 0.25 * noise(x / 60.0, y / 22.0, 60) + 0.1 * noise(x / 4.0, y / 9.0, 61)) *
                    (1 - 0.55 * below / (height * 0.3));
                line[x] = Tone{hour.near.r * k, hour.near.g * k, hour.near.b * k}.argb();
            }
    }
    Tileset plants("grassland");
    plants.dropShadows();
    for (int i = 0; i < 46; ++i) {
        // One pine for each of 46 slots, at a random place in it, with a gap of 0.075 of the width
        // on both sides of the temple.
        const double at = (i + chance(i, 0, 97)) / 46;
        if (std::abs(at - spot) < 0.075) continue;
        Canvas pine(240, 260);
        plants.draw(pine, 248 + i % 4, 120, 230);
        dim(pine, hour.near, 0.8);
        const double tall = (0.4 + 0.5 * chance(i, 0, 98)) * scale;
        // The pine's foot is at 120,230 on its own canvas, hence the offsets. A place of exactly 1
        // would give a column beyond the last one, which the minimum prevents.
        canvas.put(pine, at * width - 120 * tall,
                   tops[layers - 1][std::min(size_t(at * width), size_t(width - 1))] + 14 * scale -
                       230 * tall,
                   tall);
    }
    Animation dragon("enemies/wyvern_adult");
    // Without the animation the landscape is finished as it is.
    if (dragon) {
        dragon.sheet().dropShadow();
        dim(dragon.sheet(), hour.near.mixed(hour.low, 0.3), 0.45);
        dragon.draw(canvas, "run", 1, landmarks.dragonX < 0.5 ? 4 : 7, width * landmarks.dragonX,
                    height * landmarks.dragonY, 1.5 * scale);
    }
    return canvas;
}

} // namespace art
