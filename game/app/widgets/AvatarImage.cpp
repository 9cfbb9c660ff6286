#include "game/app/widgets/AvatarImage.h"

#include "engine/render/Png.h"
#include "engine/scene/Template.h"
#include "game/app/native/NativeBridge.h"
#include "game/app/widgets/IconContainer.h"

#include <fmt/format.h>

#include <algorithm>
#include <cctype>
#include <numeric>

COMPONENT(AvatarImage);

// Where the social network has its portraits is a setting. The ids of others come from the server, and mustn't lead
// anywhere else.
static std::string GetAddress(const std::string& id) {
    const std::string network = NativeBridge::GetOnlineParam("portraits");
    const bool isId = !id.empty() && std::ranges::all_of(id, [](unsigned char sign) { return std::isalnum(sign); });
    return network.empty() || !isId ? "" : network + "/" + id + "/picture?type=normal";
}

static std::string GetFigure(const std::string& id) {
    return fmt::format("avatar_{}", std::accumulate(id.begin(), id.end(), 0u) % 9 + 1);
}

void AvatarImage::ShowUser(const std::string& id) {
    Http::GetInstance().Cancel(mDownload);
    if (std::exchange(mUser, id) != id) overridePicture = "";
    const std::string address = GetAddress(id);
    if (address.empty() && !id.empty()) overridePicture = GetFigure(id);
    else if (IconContainer::GetInstance().Has(address)) overridePicture = address;
    else if (!address.empty())
        mDownload = Http::GetInstance().Get(
            address, {this, [this, address](const HttpAnswer& answer) { OnDownloaded(address, answer); }});
}

// After a failure it keeps what it shows.
void AvatarImage::OnDownloaded(const std::string& address, const HttpAnswer& answer) {
    if (!answer.error.empty()) return;
    std::optional<Pixels> pixels = DecodePicture(answer.body);
    if (!pixels) return;
    IconContainer::GetInstance().SetSprite(address, std::move(*pixels));
    overridePicture = address;
}
