// <Image …><with:GameBackground/></Image> changes to the game's background three seconds after its scene has begun.
#include "engine/picture/Image.h"
#include "engine/picture/Pictures.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"

class GameBackground : public Component {
    void OnStarted() override { CallLater(3, {this, &GameBackground::Show}); }

    void Show() {
        Image* const image = GetObject().Get<Image>();
        if (!image || !Pictures::GetInstance().Has("game_bg")) return;
        image->picture = "game_bg";
        image->TakePictureSize();
    }
};
COMPONENT(GameBackground);
