#include "engine/storage/ValueFile.hpp"

#include <sqlite3.h>

#include <limits>
#include <string_view>
#include <utility>

#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Time.hpp"

namespace Engine {

namespace {

// Of a value together with its key.
int64_t DigestOf(std::string_view key, std::string_view content) {
    uint64_t digest = 0xcbf29ce484222325;
    for (const std::string_view part : {key, std::string_view("", 1), content})
        for (const char sign : part) digest = (digest ^ uint8_t(sign)) * 0x100000001b3;
    return int64_t(digest);
}

// A path as a link; three characters have to be escaped there.
std::string ToLink(const std::filesystem::path& file) {
    std::string link = "file:";
    for (const char sign : file.string()) {
        if (sign == '%') link += "%25";
        else if (sign == '?') link += "%3f";
        else if (sign == '#') link += "%23";
        else link += sign;
    }
    return link;
}

std::string Column(sqlite3_stmt* statement, int index) {
    const void* data = sqlite3_column_blob(statement, index);
    return data ? std::string(static_cast<const char*>(data), size_t(sqlite3_column_bytes(statement, index))) : std::string();
}

}  // namespace

KeySet DifferentKeys(const Values& a, const Values& b) {
    KeySet keys;
    for (const auto& [key, value] : a)
        if (!b.contains(key)) keys.insert(key);
    for (const auto& [key, value] : b)
        if (const auto other = a.find(key); other == a.end() || other->second != value) keys.insert(key);
    return keys;
}

// --- Opening ---------------------------------------------------------------------------------------

ValueFile::ValueFile(std::filesystem::path file, int patience) : file_(std::move(file)), patience_(patience) {
    if (!file_.empty()) Open();
}

void ValueFile::Open() {
    std::error_code ignored;
    std::filesystem::create_directories(file_.parent_path(), ignored);
    isRead_ = TryOpen(Access::Shared) || (IsOnlyOutOfReach() && TryOpen(Access::Alone));
    if (!isRead_ && !IsOnlyOutOfReach()) {
        PutAside();
        isRead_ = TryOpen(Access::Shared);
    } else if (!isRead_ && sqlite3_errcode(connection_) != SQLITE_BUSY) {
        isRead_ = TryOpen(Access::ReadOnly);
    }
    isWritable_ = isRead_ && sqlite3_db_readonly(connection_, "main") == 0;
    isUnread_ = !isRead_ && std::filesystem::exists(file_, ignored) && std::filesystem::file_size(file_, ignored) != 0;
    if (!isRead_) Close();
}

// Shared needs a small file beside this one, for which a full disk has no room; Alone works without it. ReadOnly needs no other
// file at all: it is for a disk that can't be written, where nothing changes meanwhile.
bool ValueFile::TryOpen(Access access) {
    Close();
    const std::string link = ToLink(file_) + (access == Access::ReadOnly ? "?immutable=1" : "");
    if (sqlite3_open_v2(link.c_str(), &connection_, SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE | SQLITE_OPEN_URI, nullptr) != SQLITE_OK) return false;
    sqlite3_busy_timeout(connection_, patience_);
    if (access == Access::Alone && !Run("PRAGMA locking_mode = EXCLUSIVE")) return false;
    if (!Run("PRAGMA journal_mode = WAL") || !Run("PRAGMA synchronous = NORMAL")) return false;
    if (!Run("PRAGMA wal_autocheckpoint = 200")) return false;  // pages; a long log would fill a nearly full disk
    if (!Run("CREATE TABLE IF NOT EXISTS value (key TEXT PRIMARY KEY, content BLOB NOT NULL, digest INTEGER) WITHOUT ROWID")) return false;
    if (!Prepare("SELECT digest FROM value") && !Run("ALTER TABLE value ADD COLUMN digest INTEGER")) return false;  // an older file
    return Read();
}

bool ValueFile::Read() {
    const Statement statement = Prepare("SELECT key, content, digest FROM value");
    if (!statement) return false;
    int step;
    while ((step = sqlite3_step(statement.get())) == SQLITE_ROW) {
        std::string key = Column(statement.get(), 0), content = Column(statement.get(), 1);
        const bool isGood = sqlite3_column_type(statement.get(), 2) == SQLITE_NULL || sqlite3_column_int64(statement.get(), 2) == DigestOf(key, content);
        (isGood ? values : damaged)[std::move(key)] = std::move(content);
    }
    return step == SQLITE_DONE;
}

// After TryOpen failed: true if the file itself is good, but the disk is full or can't be written, or another process locks it.
bool ValueFile::IsOnlyOutOfReach() const {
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
        case SQLITE_PERM:
        case SQLITE_READONLY: return true;
    }
    return false;
}

// A damaged file is kept for whoever may want to mend it; the game goes on with a new one.
void ValueFile::PutAside() {
    Close();
    wasDamaged = true;
    std::error_code ignored;
    std::filesystem::rename(file_, file_.string() + ".bad", ignored);
    std::filesystem::rename(file_.string() + "-wal", file_.string() + ".bad-wal", ignored);
    std::filesystem::remove(file_.string() + "-shm", ignored);
    Log::Error("the stored values can't be read; the file was put aside");
}

// --- Writing ---------------------------------------------------------------------------------------

bool ValueFile::Write(const KeySet& keys) {
    if (file_.empty() || keys.empty()) return true;
    const bool isWritten = isWritable_ ? WriteNow(keys) : WriteAnew();
    isBehind_ = !isWritten;
    return isWritten;
}

// Opens the file again and writes all values, if that is possible by now. If the file turns out to hold values that were never
// read, they are another record and stay as they are.
bool ValueFile::WriteAnew() {
    constexpr double pause = 2;  // seconds
    const double now = Clock::Current().Seconds();
    if (now < nextTry_) return false;
    nextTry_ = now + pause;
    Close();
    ValueFile again(file_, 0);
    if (!isRead_ && !(again.values.empty() && again.damaged.empty())) {
        isUnread_ = true;
        nextTry_ = std::numeric_limits<double>::infinity();
        return false;
    }
    if (!again.isWritable_) {
        if (!isBehind_) Log::Error(Format("values can't be stored: {0} can't be written", file_.string()));
        return false;
    }
    std::swap(connection_, again.connection_);
    isRead_ = true;
    isUnread_ = false;
    isWritable_ = WriteNow(DifferentKeys(values, again.values));
    return isWritable_;
}

bool ValueFile::WriteNow(const KeySet& keys) {
    if (!Run("BEGIN IMMEDIATE")) return Complain();
    bool isGood = true;
    for (const std::string& key : keys) {
        const auto value = values.find(key);
        const Statement statement = Prepare(value == values.end() ? "DELETE FROM value WHERE key = ?" : "INSERT OR REPLACE INTO value VALUES (?, ?, ?)");
        if (!statement) return Complain();
        sqlite3_bind_text(statement.get(), 1, key.data(), int(key.size()), SQLITE_STATIC);
        if (value != values.end()) {
            sqlite3_bind_blob(statement.get(), 2, value->second.data(), int(value->second.size()), SQLITE_STATIC);
            sqlite3_bind_int64(statement.get(), 3, DigestOf(key, value->second));
        }
        isGood = sqlite3_step(statement.get()) == SQLITE_DONE && isGood;
    }
    return (isGood && Run("COMMIT")) || Complain();
}

bool ValueFile::Complain() {
    if (!isBehind_) Log::Error(std::string("values could not be stored: ") + sqlite3_errmsg(connection_));
    if (sqlite3_errcode(connection_) == SQLITE_READONLY) isWritable_ = false;
    Run("ROLLBACK");
    return false;
}

void ValueFile::FoldLogIn() {
    if (connection_) Run("PRAGMA wal_checkpoint(TRUNCATE)");
}

// --- The connection --------------------------------------------------------------------------------

ValueFile::Statement ValueFile::Prepare(const char* sql) {
    sqlite3_stmt* statement = nullptr;
    sqlite3_prepare_v2(connection_, sql, -1, &statement, nullptr);
    return {statement, sqlite3_finalize};
}

bool ValueFile::Run(const char* sql) { return sqlite3_exec(connection_, sql, nullptr, nullptr, nullptr) == SQLITE_OK; }

void ValueFile::Close() {
    sqlite3_close(connection_);  // does nothing if there is no connection
    connection_ = nullptr;
}

}  // namespace Engine
