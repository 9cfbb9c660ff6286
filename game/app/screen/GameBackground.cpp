// <Image …><with:GameBackground/></Image> takes over the game's background a while after its scene has begun.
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
