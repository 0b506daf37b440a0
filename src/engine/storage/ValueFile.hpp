// Values by key in one file, each with a digest, so that one damaged byte is noticed. Preferences has two: the store and its copy.
// If a file can't be written, it is tried again from time to time. A file that couldn't be read holds somebody's record, so it is
// never overwritten.
#pragma once
#include <filesystem>
#include <map>
#include <memory>
#include <set>
#include <string>

struct sqlite3;
struct sqlite3_stmt;

namespace Engine {

using Values = std::map<std::string, std::string, std::less<>>;
using KeySet = std::set<std::string, std::less<>>;

KeySet DifferentKeys(const Values& a, const Values& b);

class ValueFile {
public:
    explicit ValueFile(std::filesystem::path file, int patience = 1000);  // empty: only in memory. patience: ms to wait for another process that locks it
    ~ValueFile() { Close(); }
    ValueFile(const ValueFile&) = delete;
    ValueFile& operator=(const ValueFile&) = delete;

    Values values;
    Values damaged;           // values that don't match their digests
    bool wasDamaged = false;  // the file was damaged and put aside; values holds what could still be read

    // Writes the values of these keys; a key without a value is deleted. False if that failed; then none was written.
    bool Write(const KeySet& keys);
    bool isBehind() const { return isBehind_; }  // the last Write failed
    bool isUnread() const { return isUnread_; }  // there is a file, but its values couldn't be read

    // New values first go to a separate log, where a damaged byte would undo many of them. This moves them into the file itself.
    void FoldLogIn();

private:
    using Statement = std::unique_ptr<sqlite3_stmt, int (*)(sqlite3_stmt*)>;
    enum class Access { Shared, Alone, ReadOnly };

    void Open();
    bool TryOpen(Access access);
    bool Read();
    bool IsOnlyOutOfReach() const;
    void PutAside();
    bool WriteAnew();
    bool WriteNow(const KeySet& keys);
    bool Complain();
    Statement Prepare(const char* sql);
    bool Run(const char* sql);
    void Close();

    const std::filesystem::path file_;
    const int patience_;
    sqlite3* connection_ = nullptr;
    bool isRead_ = false, isUnread_ = false, isWritable_ = false;
    bool isBehind_ = false;
    double nextTry_ = 0;
};

}  // namespace Engine
