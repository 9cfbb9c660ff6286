// The remote parameter is a text that names the countries, in whatever form.
#include "game/levelflow/end/ReliveAdManager.h"

#include "game/app/Only.h"
#include "game/app/native/NativeBridge.h"

ReliveAdManager& ReliveAdManager::GetInstance() { return Only<ReliveAdManager>(); }

void ReliveAdManager::Init() {
    mCountries = NativeBridge::GetOnlineParam("relive_ad");
    mCountry = NativeBridge::GetCountry();
}

bool ReliveAdManager::IsCountryEnabled() const {
    return !mCountry.empty() && mCountries.find(mCountry) != mCountries.npos;
}
