// Takes over texts that a developer changes while the game runs.
#include "engine/base/Assets.h"
#include "engine/developer/Reloaded.h"
#include "game/app/texts/LanguageManager.h"

static const Reloaded texts([] { return Assets::Find("texts/LanguageInfo_2010.txt"); },
                            [] {
                                LanguageManager& manager = LanguageManager::GetInstance();
                                manager.LoadTable();
                                manager.onLanguageChanged();
                            });
