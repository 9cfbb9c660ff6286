// Opens the windows that lead from the map into a level.
#pragma once

struct LevelInfo;

void OpenLevel(LevelInfo& level);       // its preview
void OpenLevelOrGold(LevelInfo& level); // while gold levels run, the one that stands there, until it is won
LevelInfo* FindCurrentLevel();          // the first one that isn't won yet; none when there is none left
void OpenCurrentLevel();
void OpenGoldLevel(); // the one that is open, or how far away the next one is
