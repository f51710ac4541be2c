// A crowded screen: a tiled ground, animated figures with outlined names, pictures of the interface. Each
// frame is drawn by the whole program, and then by a bare loop that only copies the same rectangles with the
// same renderer. "ratio" is the program's time divided by the loop's.
//
// "software" draws in memory. "opengl" draws in a window, as on a phone, and needs a display:
//
//     xvfb-run -s "-screen 0 1280x800x24" build/bench/bench_crowdedframe
#include "WorkTime.h"
#include "platform/Runtime.h"
#include "platform/display/Painter.h"
#include "platform/display/Picture.h"
#include "platform/text/TextField.h"

#include <SDL.h>
#include <benchmark/benchmark.h>

#include <malloc.h>

using namespace platform;

namespace {

constexpr int figures = 100, interfacePictures = 150;
constexpr int tileSize = 128, figureWidth = 90, figureHeight = 110, sheetFrames = 8;

// A sheet of figures: an oval with soft edges in each frame.
Ref<Bitmap> makeSheet(uint32_t rgb) {
    auto sheet = Bitmap::create(figureWidth * sheetFrames, figureHeight);
    for (int y = 0; y < figureHeight; ++y)
        for (int x = 0; x < sheet->width(); ++x) {
            const double dx = (x % figureWidth) / (figureWidth / 2.0) - 1, dy = y / (figureHeight / 2.0) - 1;
            const double away = std::hypot(dx * (1.2 + 0.1 * (x / figureWidth)), dy);
            const uint32_t alpha = uint32_t(std::clamp((1 - away) * 8, 0.0, 1.0) * 255);
            sheet->setPixel(x, y, alpha << 24 | rgb);
        }
    return sheet;
}

class Crowd : public Container {
public:
    struct Copy {
        Ref<Bitmap> bitmap;
        SDL_Rect from, to;
    };

    void construct() override {
        Container::construct();
        const auto ground = Bitmap::create(tileSize, tileSize, 0xff406040);
        for (int y = 0; y < 640; y += tileSize)
            for (int x = 0; x < 960; x += tileSize) addChild(make<Picture>(ground))->moveTo(x, y);
        const Ref<Bitmap> sheets[] = {makeSheet(0xb04030), makeSheet(0x3060b0), makeSheet(0xc0a040)};
        for (int i = 0; i < figures; ++i) {
            auto figure = make<Container>();
            auto body = make<Picture>();
            for (int f = 0; f < sheetFrames; ++f)
                frames_.push_back(sheets[i % 3]->region(f * figureWidth, 0, figureWidth, figureHeight));
            body->setX(-figureWidth / 2);
            auto name = make<TextField>(TextFormat{{16, 0xffffff}});
            name->setText("玩家" + std::to_string(i));
            name->setFilters({{Filter::glow}});
            name->moveTo(-std::floor(name->width() / 2), -20);
            figure->addChild(body);
            figure->addChild(name);
            addChild(figure);
            bodies_.push_back(body);
            names_.push_back(name);
        }
        const auto icon = Bitmap::create(40, 40, 0xc0202830);
        icon->fill({4, 4, 32, 32}, 0xffe0c060);
        for (int i = 0; i < interfacePictures; ++i)
            addChild(make<Picture>(icon))
                ->moveTo(10 + i % 15 * 64, i / 15 % 2 ? 590 - i / 30 * 42 : 10 + i / 30 * 42);
        step();
    }

    void step() {
        ++time_;
        for (int i = 0; i < figures; ++i) {
            bodies_[i]->setBitmap(frames_[i * sheetFrames + (time_ / 3 + i) % sheetFrames]);
            bodies_[i]->parent()->moveTo(50 + (i * 97 + time_ * (1 + i % 3)) % 860, 40 + i * 53 % 480);
        }
    }

    // The same picture as a list of rectangles to copy.
    void list(DisplayObject& object, Point at, std::vector<Copy>& copies) {
        const Point here = at + Point{object.x(), object.y()};
        const auto copy = [&](const Ref<Bitmap>& bitmap, int width, int height) {
            copies.push_back({bitmap,
                              {bitmap->storeX(), bitmap->storeY(), width, height},
                              {int(here.x), int(here.y), width, height}});
        };
        if (auto* const container = dynamic_cast<Container*>(&object)) {
            for (const auto& child : container->children()) list(*child, here, copies);
        } else if (auto* const picture = dynamic_cast<Picture*>(&object)) {
            copy(Ref<Bitmap>(picture->bitmap()), picture->bitmap()->width(), picture->bitmap()->height());
        } else {
            Ref<Bitmap>& drawn = drawn_[&object];
            if (!drawn) {
                drawn = Bitmap::create(int(object.width()), int(object.height()));
                drawn->draw(object);
            }
            copy(drawn, drawn->width(), drawn->height());
        }
    }

private:
    int time_ = 0;
    std::vector<Ref<Bitmap>> frames_;
    std::vector<Ref<Picture>> bodies_;
    std::vector<Ref<TextField>> names_;
    std::map<DisplayObject*, Ref<Bitmap>> drawn_;
};

struct Texture {
    SDL_Texture* texture;
    SDL_Rect from, to;
};

using Textures = std::map<PixelStore*, SDL_Texture*>; // they end with their renderer

SDL_Texture* textureOf(Bitmap& bitmap, Textures& made) {
    SDL_Texture*& texture = made[&bitmap.store()];
    if (texture) return texture;
    const PixelData& data = bitmap.store().data;
    texture = SDL_CreateTexture(Painter::renderer(), SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC,
                                data.width, data.height);
    SDL_UpdateTexture(texture, nullptr, data.pixels.data(), data.width * 4);
    const bool opaque =
        std::all_of(data.pixels.begin(), data.pixels.end(), [](uint32_t p) { return p >> 24 == 255; });
    SDL_SetTextureBlendMode(texture, opaque ? SDL_BLENDMODE_NONE : SDL_BLENDMODE_BLEND);
    return texture;
}

bool openScreen(bool inWindow) {
    // Where Mesa draws with the processor, it has to do so on this thread, whose time is measured.
    setenv("LP_NUM_THREADS", "0", true);
    // It also frees megabytes after each frame. Whether they go back to the system, which makes a frame
    // several times as slow, would depend on where they happen to lie.
    mallopt(M_TRIM_THRESHOLD, INT_MAX);
    return runtime().open({.title = "", .width = 960, .height = 640, .headless = !inWindow}) &&
           Painter::accelerated() == inWindow;
}

void crowdedFrame(benchmark::State& state, bool inWindow) {
    platform::clock().driveByHand();
    if (!openScreen(inWindow)) return state.SkipWithError("no window with OpenGL");
    const auto crowd = make<Crowd>();
    runtime().stage().addChild(crowd);
    runtime().stage().on(events::ENTER_FRAME, crowd.get(), &Crowd::step);
    SDL_Renderer* const renderer = Painter::renderer();
    for (int i = 0; i < sheetFrames * 3; ++i) runtime().frame(); // textures and shaders are made only once
    double ours = 0, bare = 0;
    std::vector<Crowd::Copy> copies;
    std::vector<Texture> textures;
    Textures made;
    for (auto _ : state) {
        const double start = worked();
        runtime().frame();
        const double drawn = worked();
        copies.clear(), textures.clear();
        crowd->list(*crowd, {}, copies);
        for (const auto& copy : copies)
            textures.push_back({textureOf(*copy.bitmap, made), copy.from, copy.to});
        const double listed = worked();
        SDL_SetRenderDrawColor(renderer, 0, 0, 0, 255);
        SDL_RenderClear(renderer);
        for (const Texture& t : textures) SDL_RenderCopy(renderer, t.texture, &t.from, &t.to);
        SDL_RenderPresent(renderer);
        bare += worked() - listed;
        ours += drawn - start;
        state.SetIterationTime((drawn - start) / 1000);
    }
    state.counters["bare_ms"] = benchmark::Counter(bare, benchmark::Counter::kAvgIterations);
    state.counters["ratio"] = ours / bare;
    crowd->dispose();
    runtime().stage().removeChildren();
}
BENCHMARK_CAPTURE(crowdedFrame, opengl, true)
    ->UseManualTime()
    ->Unit(benchmark::kMillisecond)
    ->Iterations(300);
BENCHMARK_CAPTURE(crowdedFrame, software, false)
    ->UseManualTime()
    ->Unit(benchmark::kMillisecond)
    ->Iterations(1000);

} // namespace
