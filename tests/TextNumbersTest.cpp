// What a text says of the game's numbers is true in every language. Whoever changes such a number finds its texts here.
#include "game/app/player/PlayerDataManager.h"
#include "game/app/texts/LanguageManager.h"
#include "game/events/collect/tree/PlantTreeManager.h"
#include "game/events/series/levels/SeriesLevels.h"
#include "game/events/series/streak/StreakManager.h"
#include "game/levelflow/end/MovesUseOutWindow.h"
#include "game/shop/piggy/PiggyBankManager.h"
#include "tests/app/AppTest.h"

struct TextNumbersTest : AppTest {};

TEST_F(TextNumbersTest, AreThoseOfTheGame) {
    const struct {
        const char* key;
        int number;
    } rows[] = {
        {"StarRewardDesc", PlayerDataManager::StarPrizeRequireNum},
        {"Win5ToWater", PlantTreeManager::WinsPerWatering},
        {"TreeActivityDesc", PlantTreeManager::CoinsPerStep},
        {"SeriesPushLvDesc_1", StreakManager::Target},
        {"ThanksgivingSeriesDesc", StreakManager::Target},
        {"ThievesFillPiggy", PiggyBankManager::ThievesForOne},
        {"Add5", MovesUseOutWindow::Moves},
        {"Add5AndRocket", MovesUseOutWindow::Moves},
        {"Add5AndRocketBomb", MovesUseOutWindow::Moves},
        {"Add5AndBoosters", MovesUseOutWindow::Moves},
        {"HardLevelsChallengeDesc", SeriesLevels::LevelCount},
        {"SummerCopyDesc", SeriesLevels::LevelCount},
    };
    LanguageManager& texts = LanguageManager::GetInstance();
    for (int language = 0; language < LanguageCount; ++language) {
        texts.SetCurrentLanguage(LanguageType(language));
        for (const auto& [key, number] : rows) {
            const std::string text = texts.GetText(key).value_or("");
            if (text.find(std::to_string(number)) == text.npos)
                ADD_FAILURE() << key << " should say " << number << ": " << text;
        }
    }
    texts.SetCurrentLanguage(LanguageType::English);
}
