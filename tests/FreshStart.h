// What a game finds when it starts: nothing that another one has left behind, in memory or on the disk. Each test begins
// so; one that plays several games calls it before each.
#pragma once

void ForgetLastGame();
