/*
 * Finds a kind by name and an entry in it by key, then compares every field with a table row. Both
 * lookups give a null pointer for an unknown name.
 */
#include "engine/FrameConfig.h"

#include <gtest/gtest.h>

using engine::FrameConfig;

TEST(FrameConfigTest, KindsAndEntriesAreFoundByName) {
    const struct {
        std::string_view kind, key, id;
        int rate, frameCount, loop;
        std::string_view directions; // code:first frame
    } cases[] = {
        {"player", "run", "player", 3, 7, -1, "2:0 6:7 8:14 4:7 "},
        {"weapon", "jump", "weapon", 5, 1, -1, "2:0 6:1 8:2 4:1 "},
        {"monster", "attack", "monster", 4, 4, 1, "2:0 6:4 8:8 4:4 "},
        {"mount7", "idel", "mount", 3, 7, -1, "2:0 3:21 6:7 9:28 8:14 1:21 4:7 7:28 "},
        {"mount0", "idel", "mount", 1, 0, -1, ""},
        {"npc1", "stand", "npc1", 12, 0, -1, ""},
    };
    for (const auto& c : cases) {
        const auto* kind = FrameConfig::kind(c.kind);
        ASSERT_TRUE(kind) << c.kind;
        const auto* entry = kind->entry(c.key);
        ASSERT_TRUE(entry) << c.kind << c.key;
        std::string directions;
        // First frames advance by frameCount: with 7 frames, direction 2 starts at 0, 6 at 7 and 8
        // at 14. Mirrored directions share frames, so 4 starts at 7 like 6, and for mount7 1
        // starts at 21 like 3.
        for (auto d : entry->directions)
            directions += std::to_string(d.code) + ':' + std::to_string(d.firstFrame) + ' ';
        EXPECT_EQ(kind->id, c.id);
        EXPECT_EQ(std::tuple(entry->rate, entry->frameCount, entry->loop),
                  std::tuple(c.rate, c.frameCount, c.loop));
        EXPECT_EQ(directions, c.directions);
        EXPECT_EQ(entry->useTurn, c.kind == "npc1");
    }
    EXPECT_FALSE(FrameConfig::kind("weapon")->entry("dead"));
    EXPECT_FALSE(FrameConfig::kind("dragon"));
}
