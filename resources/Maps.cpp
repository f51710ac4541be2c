// Map folders: the ground, what stands on it, and where one can walk.
#include "Makers.h"
#include "art/Ground.h"
#include "art/Noise.h"
#include "art/Parallel.h"
#include "art/Props.h"

namespace art {

namespace {

// The tiles of a tiled map are squares of this size. A last one that only partly covers the ground
// is made too: a width of 1000 gives the columns 0 to 3.
constexpr int tile = 300;
// A picture of 8192 by 8192 has exactly this many pixels and still passes, because only a larger
// product is refused.
constexpr int64_t mostPixels = 1 << 26; // of a picture that the client loads

// The prop belongs to the map that placesOf was given, so that map has to outlive the places. The
// point is where the prop's foot stands, in pixels of the ground.
struct Place {
    const Prop* prop;
    double x, y;
};

// Letters without an entry in props are bare ground and give no place.
std::vector<Place> placesOf(const Ground& ground, const std::map<char, std::vector<Prop>>& props) {
    std::vector<Place> places;
    for (int row = 0; row < int(ground.plan().size()); ++row)
        for (int column = 0; column < int(ground.plan()[row].size()); ++column) {
            const auto found = props.find(ground.plan()[row][column]);
            if (found == props.end()) continue;
            const auto& variants = found->second;
            // The factor 0.999 keeps the index inside the list even for a chance of 1: with three
            // variants, 2.997 becomes 2.
            const Prop& prop = variants[size_t(chance(column, row, 1) * 0.999 * double(variants.size()))];
            // Trees and stones are not planted in rows.
            const double loose = prop.width < 100 && prop.width != 24 ? Ground::cell * 0.5 : 0;
            const double x = (column + 0.5) * Ground::cell + loose * (chance(column, row, 2) - 0.5);
            const double y = (row + 0.5) * Ground::cell + loose * (chance(column, row, 3) - 0.5);
            // The shore winds between the letters; nothing grows on the water.
            if (ground.isWater(x - 20, y) || ground.isWater(x + 20, y)) continue;
            places.push_back({&prop, x, y});
        }
    // What stands farther down is nearer to the viewer and has to be painted later, over what is
    // behind it. Equal heights keep the order of the plan.
    std::stable_sort(places.begin(), places.end(), [](const Place& a, const Place& b) { return a.y < b.y; });
    return places;
}

// The walk grid: 0 free, 1 closed, 2 behind something tall.
std::string gridOf(const Ground& ground, const std::vector<Place>& places) {
    const int width = ground.width(), height = ground.height();
    // The cells form a diamond around the map's rectangle. A map of 3000 by 1500 gets 101 rows and
    // columns and the origin 50: cell (0, 50) lies at the point (0, 0) and cell (100, 50) at
    // (3000, 1500). The tips of the diamond lie outside the map and are closed by the test of the
    // edges.
    const int rows = (width / 30 + height / 15) / 2 + 1, columns = (width / 30 + height / 15) / 2 + 1;
    const int originY = height / 30;
    std::string codes;
    for (int i = 0; i < rows; ++i)
        for (int j = 0; j < columns; ++j) {
            const double x = 30.0 * (i + j - originY), y = 15.0 * (i - j + originY);
            char code = '0';
            // At the edges nobody gets out of sight, nor does his name over his head.
            if (x < 45 || y < 100 || x > width - 45 || y > height - 30 || ground.isWater(x, y))
                code = '1';
            else
                for (const Place& p : places) {
                    const Prop& prop = *p.prop;
                    const double dx = std::abs(x - p.x), dy = std::abs(y - p.y);
                    // A prop without width closes nothing, so w is never 0 as a divisor. With a
                    // width of 200 and a depth of 80, a point 50 beside and 20 above the foot
                    // gives 0.5 + 0.5 and is closed.
                    const double w = prop.width / 2, d = prop.depth / 2;
                    // Houses take a diamond, everything else an oval.
                    if (w > 0 &&
                        (w > 60 ? dx / w + dy / d <= 1.05 : (dx * dx) / (w * w) + (dy * dy) / (d * d) <= 1)) {
                        // Closed outranks hidden: this overwrites a 2 from an earlier prop, and
                        // after it no other prop can matter.
                        code = '1';
                        break;
                    }
                    // Feet or knees would be seen in front of it.
                    for (const int height : {-5, 10, 25}) {
                        // This is the pixel of the prop's picture at the given height above the
                        // cell. Only a prop that stands farther down can hide somebody, and only
                        // where it is nearly opaque.
                        const int px = int(x - p.x + prop.footX), py = int(y - height - p.y + prop.footY);
                        if (y < p.y && px >= 0 && py >= 0 && px < prop.picture.width() &&
                            py < prop.picture.height() && prop.picture.row(py)[px] >> 24 > 200)
                            code = '2';
                    }
                }
            codes += codes.empty() ? "" : ",";
            codes += code;
        }
    return "<Floor TileWidth=\"60\" TileHeight=\"30\" Row=\"" + std::to_string(rows) + "\" Col=\"" +
           std::to_string(columns) + "\" OffsetX=\"0\" OffsetY=\"" + std::to_string(originY) + "\">" + codes +
           "</Floor>\n";
}

Canvas paintGround(const Ground& ground) {
    constexpr size_t bands = 16;
    const size_t height = ground.height();
    Canvas canvas(ground.width(), ground.height());
    canvas.row(0);
    inParallel(bands, [&](size_t band) {
        // Each band ends where the next begins, so no line is left out: with a height of 1000 they
        // begin at 0, 62, 125 and so on.
        ground.paint(canvas, int(height * band / bands), int(height * (band + 1) / bands));
    });
    return canvas;
}

Files drawMap(const std::string& id, const Ground& ground, bool tiled) {
    Canvas canvas = paintGround(ground);
    const auto props = readProps();
    const auto places = placesOf(ground, props);
    for (const Place& p : places)
        canvas.put(p.prop->picture, std::round(p.x - p.prop->footX), std::round(p.y - p.prop->footY));

    const std::string folder = "scene/" + id + "/";
    Files files;
    files[folder + "config.xml"] =
        bytesOf("<?xml version=\"1.0\" encoding=\"utf-8\"?>\n<Map Name=\"" + id + "\" MapWidth=\"" +
                std::to_string(ground.width()) + "\" MapHeight=\"" + std::to_string(ground.height()) +
                "\" Scale=\"1\">\n" + gridOf(ground, places) + "<Effects/>\n</Map>\n");
    files[folder + "smallMap.img"] = canvas.scaled(0.2).jpeg();
    if (!tiled) files[folder + "map.img"] = canvas.jpeg();
    for (int column = 0; tiled && column * tile < ground.width(); ++column)
        for (int row = 0; row * tile < ground.height(); ++row)
            files[folder + "tiles/" + std::to_string(column) + "-" + std::to_string(row) + ".img"] =
                canvas.cut({double(column) * tile, double(row) * tile, tile, tile}).jpeg();
    return files;
}

} // namespace

void makeMaps(Tree& tree) {
    for (const std::filesystem::path& path : featureFiles("maps")) {
        // The first line tells how the ground is stored, the plan follows.
        const Origin origin{"", path, 1};
        std::vector<std::string> plan = linesOf(path);
        if (plan.size() < 2 || (plan[0] != "picture" && plan[0] != "tiled"))
            throw origin.error("a map begins with \"picture\" or \"tiled\"");
        const std::string kind = plan[0], id = path.stem();
        plan.erase(plan.begin());
        if (std::ranges::count(plan, plan[0].size(), &std::string::size) != std::ssize(plan))
            throw origin.error("the lines of the plan differ in length");
        const std::string letters = joined(plan);
        const Ground ground(plan);
        if (kind == "picture" && int64_t(ground.width()) * ground.height() > mostPixels)
            throw origin.error("too large for one picture; begin with \"tiled\"");
        // The job runs later, in Tree::run, when the locals of this loop are gone, so it holds
        // copies. The recipe spells out id, kind, plan and props, so that a change to one of them
        // gives another recipe.
        tree.plan(origin, joined({"map", id, kind, letters, recipeOfProps(letters)}),
                  [=] { return drawMap(id, ground, kind == "tiled"); });
    }
}

} // namespace art
