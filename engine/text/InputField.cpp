#include "engine/text/InputField.h"

#include "engine/base/Utf8.h"
#include "engine/picture/Painter.h"
#include "engine/scene/Template.h"
#include "engine/scene/World.h"

#include <algorithm>
#include <utility>

COMPONENT(InputField);

static constexpr Color selectedColor{1, 0.6f, 0.1f, 0.9f};

void InputField::Read(Element& element) {
    Text::Read(element);
    limit = element.Int("limit", limit);
    selects = element.Flag("selects", selects);
}

void InputField::OnCreated() {
    mHasMarks = false;
    GetObject().catchesTaps = true;
}

void InputField::OnLateUpdate() {
    for (const auto& hint : GetObject().GetChildren()) hint->SetActive(text.empty());
}

void InputField::OnHidden() {
    if (IsEdited()) GetWorld().GetInput().SetFocus(nullptr);
}

bool InputField::IsEdited() const { return GetWorld().GetInput().GetFocus() == this; }

void InputField::Edit() {
    const bool begins = !IsEdited();
    GetWorld().GetInput().SetFocus(this);
    if (begins) mBefore = text; // whoever had the focus may have changed it just now
    Move(DecodeUtf8(text).size());
}

void InputField::Forget() { text = mBefore; }

bool InputField::OnPointer(const PointerEvent& event) {
    if (event.kind == PointerKind::Press) return true;
    if (event.kind != PointerKind::Click) return false;
    mIsSelected = selects && (!IsEdited() || mIsSelected); // a double tap selects, too
    Edit();
    if (mIsSelected) return true;
    const Vec2 point = GetObject().FromCanvas(event.position);
    const auto getDistance = [&](std::size_t letter) { return (GetPlace(letter) - point).Length(); };
    std::size_t nearest = 0;
    for (std::size_t i = 1; i <= mCaret; ++i)
        if (getDistance(i) < getDistance(nearest)) nearest = i;
    Move(nearest);
    return true;
}

bool InputField::OnKey(const KeyEvent& event) {
    mCaret = std::min(mCaret, DecodeUtf8(text).size()); // others may have shortened the text
    const bool changes = event.key == Key::Text || event.key == Key::Backspace || event.key == Key::Delete;
    if (std::exchange(mIsSelected, false) && changes) {
        Change({}, 0);
        if (event.key != Key::Text) return true;
    }
    switch (event.key) {
        case Key::Text: Insert(event.text); break;
        case Key::Space: break; // its text has come already
        case Key::Backspace:
            if (mCaret > 0) Erase(mCaret - 1);
            break;
        case Key::Delete: Erase(mCaret); break;
        case Key::Left: Move(mCaret - std::min<std::size_t>(mCaret, 1)); break;
        case Key::Right: Move(mCaret + 1); break;
        case Key::Home: Move(0); break;
        case Key::End: Move(text.size()); break;
        case Key::Back:
        case Key::Enter: GetWorld().GetInput().SetFocus(nullptr); break;
        case Key::Leave: onEnded(text); break;
    }
    return true;
}

void InputField::Move(std::size_t caret) {
    mCaret = std::min(caret, DecodeUtf8(text).size());
    mMovedAt = GetWorld().GetTick();
}

void InputField::Erase(std::size_t letter) {
    std::u32string letters = DecodeUtf8(text);
    if (letter < letters.size()) Change(letters.erase(letter, 1), letter);
}

void InputField::Insert(const std::string& typed) {
    std::u32string letters = DecodeUtf8(text), added = DecodeUtf8(typed);
    std::erase_if(added, [](char32_t letter) { return letter < ' ' || letter == 0x7F; }); // a pasted end of line
    if (limit > 0) added.resize(std::min(added.size(), limit - std::min(letters.size(), std::size_t(limit))));
    if (!added.empty()) Change(letters.insert(mCaret, added), mCaret + added.size());
}

void InputField::Change(const std::u32string& letters, std::size_t caret) {
    text = EncodeUtf8(letters);
    Move(caret);
    onChanged(text);
}

void InputField::Draw(Painter& painter) const {
    const float size = GetFittedSize();
    const Vec2 below = Vec2{-0.01f, -0.16f} * size, above = Vec2{0.06f, 0.86f} * size;
    const bool isSelected = mIsSelected && IsEdited();
    if (isSelected) {
        painter.SetColor(selectedColor);
        painter.Add(0, {GetPlace(0) + below, GetPlace(mCaret) + above}, {{0, 0}, {1, 1}});
    }
    Text::Draw(painter);
    const bool isLit = (GetWorld().GetTick() - mMovedAt) / 30 % 2 == 0;
    if (IsEdited() && isLit && !isSelected)
        painter.Add(0, {GetPlace(mCaret) + below, GetPlace(mCaret) + above}, {{0, 0}, {1, 1}});
}
