// The tournaments that the game server ranks. Every value but star stands for the one that collects bells.
#pragma once

enum class RankBoardKind { none, collect_activity, star };
