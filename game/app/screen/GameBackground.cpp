// <Image …><with:GameBackground/></Image> takes over the game's background a while after its scene has begun.
#include "engine/Image.h"
#include "engine/Object.h"
#include "engine/Pictures.h"
#include "engine/Template.h"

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
