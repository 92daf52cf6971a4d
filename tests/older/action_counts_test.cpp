// Counting how often a child uses what a game shows.
#include "older/kit/action_counts.h"

#include "core/events.h"

#include <gtest/gtest.h>

namespace {
TEST(ActionCounts, ReportWhatWasSeenAndBeginAnew) {
    std::vector<std::string> sent;
    const EventSink before = set_event_sink([&](auto&, auto& values) { sent.push_back(values); });
    anal_action_cnt__saw_cnt_struct counts{{"stone", "hay", "log"}, "thing_", "_hit"};
    for (int n = 0; n < 3; ++n) counts.add_sawed_cnt("stone");
    for (int n = 0; n < 2; ++n) counts.add_action_cnt("stone");
    counts.add_sawed_cnt("log");
    counts.add_action_cnt("cloud"); // an unknown name
    EXPECT_EQ(counts.toString(), R"([["stone",2,3],["hay",0,0],["log",0,1]])");
    counts.send_analytics(4);
    counts.send_analytics(5);
    set_event_sink(before);
    EXPECT_EQ(sent, (std::vector<std::string>{R"({"pig_race_4":{"thing_1_hit":"0.65"}})",
                                              R"({"pig_race_4":{"thing_3_hit":"0"}})"}));
}
}
