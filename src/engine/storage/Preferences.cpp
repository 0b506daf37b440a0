#include "engine/storage/Preferences.hpp"

#include <charconv>
#include <memory>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "engine/platform/Platform.hpp"
#include "engine/storage/ValueFile.hpp"

namespace Engine {

Event<> Preferences::beforeFlush;
Event<> Preferences::onDeletedAll;
Event<> Preferences::onTrouble;

namespace {

struct Store {
    explicit Store(const std::filesystem::path& file) : main(file), copy(file.empty() ? file : std::filesystem::path(file.string() + ".copy")) {
        for (const auto& [key, value] : main.damaged) Mend(key, value);
        if (main.wasDamaged || main.values.empty()) {
            main.values.insert(copy.values.begin(), copy.values.end());
            for (const auto& [key, value] : main.values) changed.insert(key);
        }
        Write();
    }

    // Keeps a damaged value under another key and takes the good one from the copy. If the copy has none, the damaged one stays.
    void Mend(const std::string& key, const std::string& value) {
        Log::Error(Format("the stored value \"{0}\" is damaged", key));
        const auto kept = copy.values.find(key);
        main.values[key + ".bad"] = value;
        main.values[key] = kept == copy.values.end() ? value : kept->second;
        changed.insert({key, key + ".bad"});
    }

    bool Write() {
        const bool isWritten = main.Write(changed);
        if (isWritten) changed.clear();
        return isWritten;
    }

    Preferences::Trouble trouble() const {
        if (main.isUnread()) return Preferences::Trouble::NotRead;
        return main.isBehind() ? Preferences::Trouble::NotStored : Preferences::Trouble::None;
    }

    ValueFile main, copy;
    KeySet changed;
    bool isWhole = false;  // this run has read all values and found them good
    Preferences::Trouble toldTrouble = Preferences::Trouble::None;
};

std::unique_ptr<Store>& CurrentStore() {
    static std::unique_ptr<Store> store;
    return store;
}

Store& TheStore() {
    std::unique_ptr<Store>& store = CurrentStore();
    if (!store) store = std::make_unique<Store>(Platform::PlayerFolder() / "values.db");
    return *store;
}

const std::string* Find(std::string_view key) {
    const Values& values = TheStore().main.values;
    const auto found = values.find(key);
    return found == values.end() ? nullptr : &found->second;
}

template <class N>
N GetNumber(std::string_view key, N fallback) {
    const std::string* text = Find(key);
    N value{};
    if (!text) return fallback;
    const auto [end, error] = std::from_chars(text->data(), text->data() + text->size(), value);
    return error == std::errc() ? value : fallback;
}

template <class N>
void SetNumber(std::string_view key, N value) {
    char digits[40];
    Preferences::Set(key, std::string_view(digits, size_t(std::to_chars(digits, digits + sizeof digits, value).ptr - digits)));
}

}  // namespace

bool Preferences::Has(std::string_view key) { return Find(key) != nullptr; }

std::string Preferences::GetString(std::string_view key, std::string_view fallback) {
    const std::string* value = Find(key);
    return value ? *value : std::string(fallback);
}

int32_t Preferences::GetInt(std::string_view key, int32_t fallback) { return GetNumber(key, fallback); }
float Preferences::GetFloat(std::string_view key, float fallback) { return GetNumber(key, fallback); }

void Preferences::Set(std::string_view key, std::string_view value) {
    Store& store = TheStore();
    const auto found = store.main.values.find(key);
    if (found != store.main.values.end() && found->second == value) return;
    if (found != store.main.values.end()) found->second = value;
    else store.main.values.emplace(key, value);
    store.changed.emplace(key);
}

void Preferences::Set(std::string_view key, int32_t value) { SetNumber(key, value); }
void Preferences::Set(std::string_view key, float value) { SetNumber(key, value); }

void Preferences::Delete(std::string_view key) {
    Store& store = TheStore();
    const auto found = store.main.values.find(key);
    if (found == store.main.values.end()) return;
    store.main.values.erase(found);
    store.changed.emplace(key);
}

void Preferences::DeleteAll() {
    onDeletedAll.Invoke();
    for (const std::string& key : Keys()) Delete(key);
    Flush();
    KeepCopy();
}

std::vector<std::string> Preferences::Keys() {
    std::vector<std::string> keys;
    for (const auto& [key, value] : TheStore().main.values) keys.push_back(key);
    return keys;
}

void Preferences::KeepCopy() {
    Store& store = TheStore();
    store.isWhole = true;
    if (!store.Write()) return;  // the copy must never be newer than the store
    const KeySet different = DifferentKeys(store.copy.values, store.main.values);
    Values before = std::exchange(store.copy.values, store.main.values);
    if (!store.copy.Write(different)) store.copy.values = std::move(before);
}

std::optional<std::string> Preferences::FromCopy(std::string_view key) {
    const Values& values = TheStore().copy.values;
    const auto found = values.find(key);
    if (found == values.end()) return std::nullopt;
    return found->second;
}

void Preferences::Flush() {
    beforeFlush.Invoke();
    const std::unique_ptr<Store>& store = CurrentStore();
    if (!store) return;
    store->Write();
    const Trouble now = store->trouble();
    if (std::exchange(store->toldTrouble, now) != now && now != Trouble::None) onTrouble.Invoke();
}

Preferences::Trouble Preferences::trouble() { return TheStore().trouble(); }

void Preferences::Settle() {
    Flush();
    Store* store = CurrentStore().get();
    if (!store) return;
    if (store->isWhole) KeepCopy();
    store->main.FoldLogIn();
    store->copy.FoldLogIn();
}

void Preferences::Open(const std::filesystem::path& file) {
    Flush();
    CurrentStore() = nullptr;  // closes the old file first: it may be the one to open
    CurrentStore() = std::make_unique<Store>(file);
}

}  // namespace Engine
