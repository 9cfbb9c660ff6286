// Says which level opens something.
#pragma once

void ShowUnlockTip(int level, const char* text = "{UnlockAtLv55}"); // 55 becomes the level
