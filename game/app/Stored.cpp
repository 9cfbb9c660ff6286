// How each type is kept.
#include "game/app/Stored.h"

#include <charconv>
#include <string_view>

namespace stored {

static Words Split(std::string_view text) {
    Words items;
    for (std::size_t end; (end = text.find(',')) != text.npos; text.remove_prefix(end + 1))
        items.emplace_back(text.substr(0, end));
    if (!text.empty()) items.emplace_back(text);
    return items;
}

static int ToNumber(const std::string& text) {
    int number = 0;
    const char* const end = text.data() + text.size();
    return std::from_chars(text.data(), end, number).ptr == end ? number : 0;
}

void Read(const Store& store, const std::string& key, int& value) { value = store.GetInt(key, value); }
void Read(const Store& store, const std::string& key, float& value) { value = store.GetFloat(key, value); }
void Read(const Store& store, const std::string& key, bool& value) { value = store.GetInt(key, value) != 0; }
void Read(const Store& store, const std::string& key, DateTime& value) { value = store.GetDate(key).value_or(value); }
void Read(const Store& store, const std::string& key, std::string& value) { value = store.GetString(key, value); }

void Read(const Store& store, const std::string& key, Words& value) {
    if (store.Has(key)) value = Split(store.GetString(key));
}

void Read(const Store& store, const std::string& key, Numbers& value) {
    if (!store.Has(key)) return;
    value.clear();
    for (const std::string& item : Split(store.GetString(key))) value.push_back(ToNumber(item));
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
