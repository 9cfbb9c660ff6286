// Calls between subsystems that don't include each other.
#include "game/app/Named.h"

#include <gtest/gtest-spi.h>
#include <gtest/gtest.h>

namespace {

struct Bank {
    static Bank& GetInstance() {
        static Bank bank;
        return bank;
    }
    void Add(float coins, const std::string& why) { coins_ += coins, why_ = why; }
    int Get() const { return int(coins_); }

    float coins_ = 0;
    std::string why_;
};
struct SavingsBank : Bank {
    static SavingsBank* GetInstance() { return sInstance; }
    static inline SavingsBank* sInstance = nullptr;
};

} // namespace

ENTER(Bank, Add);
ENTER(Bank, Get);
ENTER(SavingsBank, Get);

TEST(Named, CallsWhoeverEnteredItself) {
    Tell("Bank.Add", 15, "a star"); // numbers and texts needn't be of exactly the type that is taken
    EXPECT_EQ(Ask<int>("Bank.Get"), 15);
    EXPECT_EQ(Bank::GetInstance().why_, "a star");
}

TEST(Named, SkipsWhoIsMissing) {
    Tell("Nobody.Init");
    EXPECT_FALSE(Ask<bool>("Nobody.IsActive"));
    EXPECT_EQ(Ask<int>("SavingsBank.Get"), 0); // entered, but without an instance
    SavingsBank bank;
    bank.coins_ = 7;
    SavingsBank::sInstance = &bank;
    EXPECT_EQ(Ask<int>("SavingsBank.Get"), 7);
    SavingsBank::sInstance = nullptr;
}

TEST(Named, RefusesArgumentsThatDontFit) { EXPECT_NONFATAL_FAILURE(EXPECT_EQ(Ask<int>("Bank.Get", 3), 0), "Bank.Get"); }

TEST(Named, LetsATestStepInForAWhile) {
    {
        const Entry fake("Bank.Get", [] { return 1000; });
        EXPECT_EQ(Ask<int>("Bank.Get"), 1000);
    }
    EXPECT_NE(Ask<int>("Bank.Get"), 1000);
}
