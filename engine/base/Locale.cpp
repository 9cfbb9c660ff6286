#include "engine/base/Locale.h"

#include <SDL_locale.h>
#include <SDL_stdinc.h>

#include <memory>

std::string GetSystemLocale() {
    const std::unique_ptr<SDL_Locale, void (*)(void*)> preferred(SDL_GetPreferredLocales(), SDL_free);
    if (!preferred || !preferred->language) return "";
    return preferred->country ? std::string(preferred->language) + '_' + preferred->country : preferred->language;
}
