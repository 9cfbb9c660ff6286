// A picture that hides others where it is transparent: those that lie below its parent and are `masked`. It isn't seen
// itself.
//
//     <Object name="board">
//       <Mask as="mMask" picture="board_mask" size="684 760"/>
//       <Image picture="cube_red" masked="true"/>
//     </Object>
#pragma once

#include "engine/base/Geometry.h"
#include "engine/render/Renderer.h"
#include "engine/scene/Component.h"

#include <string>

class Object;

class Mask : public Component {
public:
    std::string picture; // its alpha counts

    struct Place {
        const Object* scope; // the stencil holds for what lies below this
        Stencil stencil;
    };
    Place GetPlace(const Transform& toFrame) const;

private:
    void Read(Element& element) override;
    void AddLook(Look& look) const override;
};
