// The pictures that stand for what a player owns.
#pragma once

namespace IconNames {

inline constexpr const char* Coin = "coin";
inline constexpr const char* Heart = "heart";
inline constexpr const char* InfiniteHeart = "heart_timed";

inline constexpr const char* CoinPack1 = "coins_1";
inline constexpr const char* CoinPack2 = "coins_2";
inline constexpr const char* CoinPack3 = "coins_3";
inline constexpr const char* CoinPack4 = "coins_4";

inline constexpr const char* Hammer = "tool_hammer";
inline constexpr const char* CrossRocket = "tool_cross_rocket";
inline constexpr const char* FerrisWheel = "tool_ferris_wheel";
inline constexpr const char* Rocket = "booster_rocket";
inline constexpr const char* Bomb = "booster_bomb";
inline constexpr const char* ColorBall = "booster_color_ball";

} // namespace IconNames
