// Lets input fields hold a number.
#pragma once

#include "engine/text/InputField.h"

#include <functional>

namespace EditorNumber {

// Calls `take` when the editing ends. No text counts as 0, and what is no whole number changes nothing.
void OnEnded(InputField* field, Mortal* owner, std::function<void(int)> take);

} // namespace EditorNumber
