// What a callback may do to the list that calls it.
#include "engine/base/CallbackList.h"

#include <gtest/gtest.h>

#include <memory>
#include <string>

namespace {
struct Mayfly : Mortal {};
} // namespace

TEST(CallbackList, MayGrowAndBeClearedWhileItRuns) {
    CallbackList<> list;
    std::string log;
    Mayfly window;
    auto gone = std::make_unique<Mayfly>();
    list.Add({gone.get(), [&] { log += "gone "; }});
    gone.reset();
    list.Add({&window, [&] {
                  log += "first ";
                  list.Add({&window, [&] { log += "late "; }});
              }});
    list();
    EXPECT_EQ(log, "first ");
    list();
    EXPECT_EQ(log, "first first late ");

    log.clear();
    list.Clear();
    list.Add({&window, [&] {
                  log += "clears ";
                  list.Clear();
              }});
    list.Add({&window, [&] { log += "rest "; }});
    list();
    list();
    EXPECT_EQ(log, "clears ");
}
