// Fades an object together with all that lies below:
//
//     <Object as="mPanel"><with:Group/> … </Object>
//
//     FadeTo(mPanel->Get<Group>(), 0, 0.2f);
#pragma once

#include "engine/scene/Component.h"

class Group : public Component {
public:
    float alpha = 1;

private:
    void Read(Element& element) override;
    void AddLook(Look& look) const override;
    void CopyLook(Object& object) const override;
};
