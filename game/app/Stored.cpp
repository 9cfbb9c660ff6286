#include "game/app/Stored.h"

#include "engine/base/Strings.h"

#include <string_view>

namespace stored {

static Words ReadItems(const std::string& text) {
    std::vector<std::string_view> items = Split(std::string_view(text), ',');
    if (items.back().empty()) items.pop_back(); // a comma follows each
    return {items.begin(), items.end()};
}

void Read(const Store& store, const std::string& key, int& value) { value = store.GetInt(key, value); }
void Read(const Store& store, const std::string& key, float& value) { value = store.GetFloat(key, value); }
void Read(const Store& store, const std::string& key, bool& value) { value = store.GetInt(key, value) != 0; }
void Read(const Store& store, const std::string& key, DateTime& value) { value = store.GetDate(key).value_or(value); }
void Read(const Store& store, const std::string& key, std::string& value) { value = store.GetString(key, value); }

void Read(const Store& store, const std::string& key, Words& value) {
    if (store.Has(key)) value = ReadItems(store.GetString(key));
}

void Read(const Store& store, const std::string& key, Numbers& value) {
    if (!store.Has(key)) return;
    value.clear();
    for (const std::string& item : ReadItems(store.GetString(key))) value.push_back(ParseInt(item).value_or(0));
}

void Write(Store& store, const std::string& key, int value) { store.SetInt(key, value); }
void Write(Store& store, const std::string& key, float value) { store.SetFloat(key, value); }
void Write(Store& store, const std::string& key, bool value) { store.SetInt(key, value); }
void Write(Store& store, const std::string& key, DateTime value) { store.SetDate(key, value); }
void Write(Store& store, const std::string& key, const std::string& value) { store.SetString(key, value); }

void Write(Store& store, const std::string& key, const Words& value) {
    std::string text;
    for (const std::string& item : value) text += item + ",";
    store.SetString(key, text);
}

void Write(Store& store, const std::string& key, const Numbers& value) {
    std::string text;
    for (const int item : value) text += std::to_string(item) + ",";
    store.SetString(key, text);
}

} // namespace stored
