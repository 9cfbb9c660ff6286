#include "game/app/widgets/IconContainer.h"

#include "engine/base/File.h"
#include "engine/base/Log.h"
#include "engine/picture/Pictures.h"
#include "engine/render/Png.h"
#include "game/app/Only.h"

IconContainer& IconContainer::GetInstance() { return Only<IconContainer>(); }

void IconContainer::SetSprite(const std::string& name, Pixels pixels) {
    if (!name.empty()) mPictures[name] = Pictures::GetInstance().Add(name, std::move(pixels));
}

bool IconContainer::LoadPictureFile(const std::string& path) {
    std::optional<Pixels> pixels = DecodePicture(ReadFile(path).value_or(""));
    if (!pixels) return LogError("{} is no picture", path), false;
    SetSprite(std::filesystem::path(path).stem(), std::move(*pixels));
    return true;
}
