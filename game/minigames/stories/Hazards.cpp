// What burns, falls and blows up in the stories.
#include "game/app/GameLog.h"
#include "game/app/sound/AudioManager.h"
#include "game/app/widgets/ShowEffect.h"
#include "game/minigames/Link.h"
#include "game/minigames/physics/Collider.h"
#include "game/minigames/scene/SmallGameEffectManager.h"
#include "game/minigames/scene/SmallGameRunningManager.h"
#include "game/minigames/stories/ActorDog.h"

static void PlayEffect(const Value<const Template*> SmallGameEffectManager::*effect, const Object& at) {
    if (const SmallGameEffectManager* const effects = SmallGameEffectManager::GetInstance())
        ShowEffect(effects->*effect, PhysicsSpace::Above(at).GetObject(), PhysicsSpace::GetPosition(at));
}

// A fire that leaves something behind when it goes out.
class Fire : public Component {
    OPTIONAL_LINK(Object, mFireDie);

    void OnHidden() override {
        if (mFireDie) mFireDie->SetActive(true);
    }
};

class FireExtinguisher : public Touching {
    void OnTouched(Collider& other, bool) override {
        if (other.GetLayer() != PhysicsLayer::SmallGameFail) return;
        PlayEffect(&SmallGameEffectManager::mEffect_FireExtinguisher, GetObject());
        AudioManager::PlaySound("small_game_fireExtinguisher");
        other.GetObject().SetActive(false);
        GetObject().SetActive(false);
    }
};

class OilBarrel : public Touching {
    void OnTouched(Collider& other, bool) override {
        if (other.GetLayer() != PhysicsLayer::SmallGameFail) return;
        SmallGameRunningManager::OpenResult("SmallGameFailWindow");
        PlayEffect(&SmallGameEffectManager::mEffect_OilBarrel_Explode, GetObject());
        AudioManager::PlaySound("small_game_explode");
    }
};

// A stone that is dangerous until it has fallen into water.
class Stone : public Touching {
    VALUE(bool, mSound, true);

    void OnTouched(Collider& other, bool isTrigger) override {
        switch (other.GetLayer()) {
            case PhysicsLayer::SmallGameDog:
                if (ActorDog* const dog = other.GetObject().Get<ActorDog>(); dog && mActive && !isTrigger) {
                    dog->SetFail(true);
                    GameLog::Log("仅在编辑器输出，石头砸到了 SmallGameDog，失败");
                }
                break;
            case PhysicsLayer::SmallGameFail:
                if (!isTrigger) break;
                other.GetObject().Destroy();
                GameLog::Log("仅在编辑器输出，石头砸到了 SmallGameFail");
                break;
            case PhysicsLayer::SmallGameWater:
                if (!isTrigger || !std::exchange(mActive, false)) break;
                PlayEffect(&SmallGameEffectManager::mEffect_Water, GetObject());
                if (mSound) AudioManager::PlaySound("small_game_fallToWater");
                GameLog::Log("仅在编辑器输出，石头砸到了 SmallGameWater，石头 mActive = false 石头失效了");
                break;
            default: break;
        }
    }

    bool mActive = true;
};

COMPONENT(Fire);
COMPONENT(FireExtinguisher);
COMPONENT(OilBarrel);
COMPONENT(Stone);
