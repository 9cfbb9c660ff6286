// The part of the screen that no notch and no home bar covers. What hangs on its edges can always be seen and tapped:
//
//     <SafeArea anchors="0 0 1 1">
//       <TopBarWidget anchors="0.5 1" position="-50 -56"/>
//     </SafeArea>
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"
#include "game/app/screen/SafeAreaManager.h"

class SafeArea : public Component {
    void OnCreated() override {
        Object& object = GetObject();
        const float top = SafeAreaManager::GetTopInset(), bottom = SafeAreaManager::GetBottomInset();
        object.SetSize(object.GetSize() - Vec2{0, top + bottom});
        object.position.y += bottom * (1 - object.pivot.y) - top * object.pivot.y;
    }
};

COMPONENT(SafeArea);
