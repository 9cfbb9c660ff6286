#include "game/editor/panel/EditorNumber.h"

#include "engine/base/Strings.h"
#include "game/app/sound/AudioManager.h"

void EditorNumber::OnEnded(InputField* field, Mortal* owner, std::function<void(int)> take) {
    field->onEnded = {owner, [field, take = std::move(take)](const std::string& text) {
                          AudioManager::PlaySound("qv_sound_button_clicked");
                          if (const auto number = text.empty() ? 0 : ParseInt(text)) take(*number);
                          else field->Forget();
                      }};
}
