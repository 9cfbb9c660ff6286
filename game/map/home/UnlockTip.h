// Says from which level on something is open.
#pragma once

void ShowUnlockTip(int levelIndex);
