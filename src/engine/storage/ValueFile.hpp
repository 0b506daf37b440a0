// Values by key in one file, each with a digest, so that one damaged byte is noticed. Preferences has two: the store and its copy.
// A file that can't be written now is tried again from time to time. One that couldn't be read is somebody's record: it is never
// written over.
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
    explicit ValueFile(std::filesystem::path file, int patience = 1000);  // empty: all stays in memory. patience: with whoever holds the file, in milliseconds
    ~ValueFile() { Close(); }
    ValueFile(const ValueFile&) = delete;
    ValueFile& operator=(const ValueFile&) = delete;

    Values values;
    Values damaged;           // what doesn't match its digest
    bool wasDamaged = false;  // the file was; values holds what could still be read

    // A key without a value is deleted. False if the disk didn't take them; then none was written.
    bool Write(const KeySet& keys);
    bool isBehind() const { return isBehind_; }  // the last Write failed
    bool isUnread() const { return isUnread_; }  // there is a file, and nobody knows what it holds

    // What was written lies in a log of its own first; damage there would take back all of it.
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
