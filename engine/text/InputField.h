// A text that the player can edit: a name, a number, an answer.
//
//     <Image picture="input_field" size="400 80">
//       <InputField as="mInputField_Name" anchors="0 0 1 1" edges="20 8 -20 -8" color="#8a4108" limit="12">
//         <Label text="{YourName}" color="#8a410880" …/>
//       </InputField>
//     </Image>
//
// Its children are seen only while it is empty. `text` is what stands in it, and may be set at any time. With
// `selects="true"`, a tap selects all of it, and the first letter replaces it; numbers are typed anew rather than mended.
#pragma once

#include "engine/text/Text.h"

class InputField : public Text {
public:
    int limit = 0;        // how many letters it takes; 0 for any number
    bool selects = false; // all of it, at the tap that begins to edit

    Callback<const std::string&> onChanged; // by the player
    Callback<const std::string&> onEnded;   // editing, by Enter, a tap elsewhere, or because the field was hidden

    void Edit();   // as if it were tapped
    void Forget(); // what was typed since then
    void Draw(Painter& painter) const override;

private:
    void Read(Element& element) override;
    void OnCreated() override;
    void OnLateUpdate() override;
    void OnHidden() override;
    bool OnPointer(const PointerEvent& event) override;
    bool OnKey(const KeyEvent& event) override;

    bool IsEdited() const;
    void Move(std::size_t caret);
    void Erase(std::size_t letter);
    void Insert(const std::string& typed);
    void Change(const std::u32string& letters, std::size_t caret);

    std::string mBefore; // when its editing began
    bool mIsSelected = false;
    std::size_t mCaret = 0; // the letter before which it stands
    std::int64_t mMovedAt = 0;
};
