// Runs the tests, in a world of their own: a clock that only they move, and nothing on the disk.
#include "engine/DateTime.h"

#include <gtest/gtest.h>

#include <cstdio>

int main(int argc, char** argv) {
    testing::InitGoogleTest(&argc, argv);
    DateTime::FollowTicks(DateTime::From({2026, 1, 1, 12}));
    const int status = RUN_ALL_TESTS();
    const testing::UnitTest& tests = *testing::UnitTest::GetInstance();
    std::printf("%d passed, %d failed\n", tests.successful_test_count(), tests.failed_test_count());
    return status;
}
