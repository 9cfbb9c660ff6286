// The numbers under which purchases, packs and prices know what the store sells. Where there are several packs, this is
// the first of them, and the others follow it.
#pragma once

namespace Commodities {
inline constexpr int RemoveAds = 0;
inline constexpr int CoinPacks = 1;    // 6
inline constexpr int Bundles = 7;      // 6
inline constexpr int GiftBundles = 13; // 6
inline constexpr int PiggyBank = 19;
inline constexpr int LifePack = 20;
inline constexpr int MotherDayPacks = 21; // 3
inline constexpr int SummerDayPacks = 27; // 3, and the same for another feast
inline constexpr int FiveMoves = 33;
inline constexpr int MonthSign = 34;         // the paid half of the monthly sign-in
inline constexpr int HalloweenPacks = 41;    // 3
inline constexpr int ThanksgivingPacks = 52; // 3
inline constexpr int ChristmasPacks = 55;    // 3
inline constexpr int FatherDayPacks = 61;    // 3
inline constexpr int Count = 64;             // some are no longer sold
} // namespace Commodities
