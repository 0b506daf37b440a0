#include "engine/storage/Preferences.hpp"

#include <sqlite3.h>

#include <charconv>
#include <map>
#include <memory>
#include <set>

#include "engine/core/Log.hpp"
#include "engine/platform/Platform.hpp"

namespace Engine {

Event<> Preferences::beforeFlush;
Event<> Preferences::onDeletedAll;
Event<> Preferences::onNoRoom;

namespace {

using Values = std::map<std::string, std::string, std::less<>>;
using KeySet = std::set<std::string, std::less<>>;

// Of a value with its key, so that one damaged byte is noticed.
int64_t DigestOf(std::string_view key, std::string_view content) {
    uint64_t digest = 0xcbf29ce484222325;
    for (const std::string_view part : {key, std::string_view("", 1), content})
        for (const char sign : part) digest = (digest ^ uint8_t(sign)) * 0x100000001b3;
    return int64_t(digest);
}

// One file with one table. A null value deletes its key.
class Database {
public:
    explicit Database(const std::filesystem::path& file) : file_(file) {
        if (file.empty()) return;
        std::error_code ignored;
        std::filesystem::create_directories(file.parent_path(), ignored);
        if (TryOpen() || (IsOnlyOutOfReach() && TryOpen("EXCLUSIVE"))) return;
        if (!IsOnlyOutOfReach()) PutAside();
        if (!wasDamaged || !TryOpen()) Log::Error("no values can be stored"), Close();
    }
    ~Database() { Close(); }
    Database(const Database&) = delete;
    Database& operator=(const Database&) = delete;

    Values values;
    Values damaged;           // what doesn't match its digest
    bool wasDamaged = false;  // the file was; values holds what could still be read

    // False if the disk didn't take them; then none was written.
    bool Write(const KeySet& keys) {
        if (!connection_ || keys.empty()) return true;
        if (!Run("BEGIN IMMEDIATE")) return Complain();
        bool good = true;
        for (const std::string& key : keys) {
            const auto value = values.find(key);
            const Statement statement = Prepare(value == values.end() ? "DELETE FROM value WHERE key = ?" : "INSERT OR REPLACE INTO value VALUES (?, ?, ?)");
            if (!statement) return Complain();
            sqlite3_bind_text(statement.get(), 1, key.data(), int(key.size()), SQLITE_STATIC);
            if (value != values.end()) {
                sqlite3_bind_blob(statement.get(), 2, value->second.data(), int(value->second.size()), SQLITE_STATIC);
                sqlite3_bind_int64(statement.get(), 3, DigestOf(key, value->second));
            }
            good = sqlite3_step(statement.get()) == SQLITE_DONE && good;
        }
        if (!good || !Run("COMMIT")) return Complain();
        hasComplained_ = false;
        return true;
    }

    // What was written lies in a log of its own first; damage there would take back all of it.
    void FoldLogIn() {
        if (connection_) Run("PRAGMA wal_checkpoint(TRUNCATE)");
    }

private:
    using Statement = std::unique_ptr<sqlite3_stmt, int (*)(sqlite3_stmt*)>;

    // A full disk has no room for the small file by which several processes share this one; EXCLUSIVE does without it.
    bool TryOpen(const std::string& lockingMode = "NORMAL") {
        Close();
        if (sqlite3_open(file_.string().c_str(), &connection_) != SQLITE_OK) return false;
        sqlite3_busy_timeout(connection_, 1000);
        if (!Run(("PRAGMA locking_mode = " + lockingMode).c_str()) || !Run("PRAGMA journal_mode = WAL") || !Run("PRAGMA synchronous = NORMAL")) return false;
        if (!Run("PRAGMA wal_autocheckpoint = 200")) return false;  // pages; a long log would fill a nearly full disk
        if (!Run("CREATE TABLE IF NOT EXISTS value (key TEXT PRIMARY KEY, content BLOB NOT NULL, digest INTEGER) WITHOUT ROWID")) return false;
        if (!Prepare("SELECT digest FROM value") && !Run("ALTER TABLE value ADD COLUMN digest INTEGER")) return false;  // an older file
        const Statement statement = Prepare("SELECT key, content, digest FROM value");
        if (!statement) return false;
        int step;
        while ((step = sqlite3_step(statement.get())) == SQLITE_ROW) {
            std::string key = Column(statement, 0), content = Column(statement, 1);
            const bool isGood = sqlite3_column_type(statement.get(), 2) == SQLITE_NULL || sqlite3_column_int64(statement.get(), 2) == DigestOf(key, content);
            (isGood ? values : damaged)[std::move(key)] = std::move(content);
        }
        return step == SQLITE_DONE;
    }

    // After TryOpen failed: the disk is full or can't be written, or another process holds the file. It is as good as ever.
    bool IsOnlyOutOfReach() const {
        switch (sqlite3_extended_errcode(connection_)) {
            case SQLITE_IOERR_READ:
            case SQLITE_IOERR_SHORT_READ:
            case SQLITE_IOERR_CORRUPTFS: return false;
        }
        switch (sqlite3_errcode(connection_)) {
            case SQLITE_BUSY:
            case SQLITE_CANTOPEN:
            case SQLITE_FULL:
            case SQLITE_IOERR:
            case SQLITE_READONLY: return true;
        }
        return false;
    }

    // A damaged file is kept for whoever may want to mend it; the game goes on with a new one.
    void PutAside() {
        Close();
        wasDamaged = true;
        std::error_code ignored;
        std::filesystem::rename(file_, file_.string() + ".bad", ignored);
        std::filesystem::rename(file_.string() + "-wal", file_.string() + ".bad-wal", ignored);
        std::filesystem::remove(file_.string() + "-shm", ignored);
        Log::Error("the stored values can't be read; the file was put aside");
    }

    static std::string Column(const Statement& statement, int index) {
        const void* data = sqlite3_column_blob(statement.get(), index);
        return data ? std::string(static_cast<const char*>(data), size_t(sqlite3_column_bytes(statement.get(), index))) : std::string();
    }

    Statement Prepare(const char* sql) {
        sqlite3_stmt* statement = nullptr;
        sqlite3_prepare_v2(connection_, sql, -1, &statement, nullptr);
        return {statement, sqlite3_finalize};
    }
    bool Run(const char* sql) { return sqlite3_exec(connection_, sql, nullptr, nullptr, nullptr) == SQLITE_OK; }
    bool Complain() {
        if (!std::exchange(hasComplained_, true)) Log::Error(std::string("values could not be stored: ") + sqlite3_errmsg(connection_));
        Run("ROLLBACK");
        return false;
    }
    void Close() {
        if (connection_) sqlite3_close(connection_);
        connection_ = nullptr;
    }

    std::filesystem::path file_;
    sqlite3* connection_ = nullptr;
    bool hasComplained_ = false;
};

struct Store {
    explicit Store(const std::filesystem::path& file) : main(file), copy(file.empty() ? file : std::filesystem::path(file.string() + ".copy")) {
        for (const auto& [key, value] : main.damaged) Mend(key, value);
        if (main.wasDamaged || main.values.empty()) {
            main.values.insert(copy.values.begin(), copy.values.end());
            for (const auto& [key, value] : main.values) changed.insert(key);
        }
        Write();
    }

    // A damaged value is put aside and comes from the copy; without one, what is left of it lives on.
    void Mend(const std::string& key, const std::string& value) {
        Log::Error("the stored value \"" + key + "\" is damaged");
        const auto kept = copy.values.find(key);
        main.values[key + ".bad"] = value;
        main.values[key] = kept == copy.values.end() ? value : kept->second;
        changed.insert({key, key + ".bad"});
    }

    void Write() {
        const bool isWritten = main.Write(changed);
        if (isWritten) changed.clear();
        else if (!hasNoRoom) Preferences::onNoRoom.Invoke();
        hasNoRoom = !isWritten;
    }

    Database main, copy;
    KeySet changed;
    bool isWhole = false;  // this run has read all values and found them good
    bool hasNoRoom = false;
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
    store.Write();  // the copy is never ahead
    KeySet different;
    for (const auto& [key, value] : store.copy.values)
        if (!store.main.values.contains(key)) different.insert(key);
    for (const auto& [key, value] : store.main.values) {
        const auto kept = store.copy.values.find(key);
        if (kept == store.copy.values.end() || kept->second != value) different.insert(key);
    }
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
    if (store) store->Write();
}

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
    CurrentStore() = nullptr;  // lets go of the file, which may be the same
    CurrentStore() = std::make_unique<Store>(file);
}

}  // namespace Engine
