// Shows developers what the game knows of the player, and what it makes of it.
#include "engine/scene/Part.h"
#include "engine/text/Text.h"
#include "game/app/widgets/PointerListener.h"
#include "game/platform/strategy/FeatureAndStrategyManager.h"
#include "game/platform/strategy/StrategyTablesJson.h"

#include <fmt/format.h>

class FeatureAndStrategyWidget : public Component {
    PART(Text, mText);
    PART(Text, mText_2);
    PART(Object, mButtonClose);

    void OnCreated() override {
        OnClick(mButtonClose, {this, [this] { GetObject().SetActive(false); }});
    }

    static std::string List(const std::vector<int>& ids) {
        std::string list;
        for (const int id : ids) list += fmt::format("{},", id);
        return list;
    }

    void OnShown() override {
        const FeatureAndStrategyManager* const manager = FeatureAndStrategyManager::GetInstance();
        if (!manager) return;
        mText->text =
            fmt::format("{}{}\r\n\r\n用户标签：{}\r\n当前策略：{}\r\n当前动态难度策略：{}\r\n降难间隔：{}\r\n{}\r\n",
                        manager->GetDebugText(), List(manager->FindMatchedFeatures()), List(manager->GetMatchedRules()),
                        List(manager->GetActiveStrategies()), manager->GetDifficultyId(),
                        manager->GetDifficultyInterval(), nlohmann::json(manager->GetFeatureData()).dump());
        mText_2->text = nlohmann::json(manager->GetStrategiesData()).dump() + "\r\n";
        for (Text* const text : {mText.Get(), mText_2.Get()})
            text->GetObject().SetSize({text->GetObject().GetSize().x, text->GetPreferredSize().y});
    }
};
COMPONENT(FeatureAndStrategyWidget);
