// The only file that includes the JSON library.
#include "engine/core/JsonValue.hpp"

#include <rapidjson/error/en.h>
#include <rapidjson/reader.h>
#include <rapidjson/stringbuffer.h>
#include <rapidjson/writer.h>

#include <charconv>
#include <cmath>
#include <limits>

#include "engine/core/Numbers.hpp"

namespace Engine {

namespace {

// Recursive functions walk and free a value: deeper ones would use up the stack.
constexpr size_t deepest = 200;

// A text that knows the line it is read at.
class LineStream {
public:
    using Ch = char;
    explicit LineStream(std::string_view text) : start_(text.data()), at_(start_), end_(start_ + text.size()) {}

    // The library takes a zero character as the end of the text.
    Ch Peek() const { return at_ < end_ ? *at_ : '\0'; }
    Ch Take() {
        if (at_ == end_) return '\0';
        // A line break counts when it is taken, not when it is peeked at, so a number right before
        // it still gets its own line.
        if (*at_ == '\n') ++line;
        return *at_++;
    }
    size_t Tell() const { return size_t(at_ - start_); }
    // Part of the library's idea of a stream; only in-place parsing calls them.
    Ch* PutBegin() { return nullptr; }
    void Put(Ch) {}
    void Flush() {}
    size_t PutEnd(Ch*) { return 0; }

    // The builder reads this in the middle of a parse. That works because the library uses a
    // stream by reference unless a StreamTraits specialization asks for a local copy.
    int line = 1;

private:
    const char *start_, *at_, *end_;
};

// Receives the reader's events in the order of the text and builds the tree from them. open_ is
// the path from the root to the innermost open list or object. For {"a": [1]}, StartObject makes
// the root an object and opens it, Key appends the member "a" with a null value, StartArray turns
// that value into a list and opens it, and RawNumber appends 1 to the list. Problems found here
// are thrown, not reported by returning false.
class TreeBuilder {
public:
    // Repeated names are looked for only if uniqueNames is set. Without it they all stay in the
    // object, and Find returns the first. With it, a null `repeated` makes the first repetition
    // throw.
    TreeBuilder(LineStream& stream, bool uniqueNames, std::vector<JsonError>* repeated) : stream_(stream), uniqueNames_(uniqueNames), repeated_(repeated) {}

    bool Null() {
        Add(JsonValue::Kind::Null);
        return true;
    }
    bool Bool(bool value) {
        Add(JsonValue::Kind::Bool).integer = value;
        return true;
    }
    bool RawNumber(const char* text, unsigned length, bool) {
        ReadNumber({text, length}, Add(JsonValue::Kind::Null));
        return true;
    }
    // Never called: numbers come as texts.
    bool Int(int) { return false; }
    bool Uint(unsigned) { return false; }
    bool Int64(int64_t) { return false; }
    bool Uint64(uint64_t) { return false; }
    bool Double(double) { return false; }
    // The characters belong to the library's buffer, so they are copied at once, as in Key.
    bool String(const char* text, unsigned length, bool) {
        Add(JsonValue::Kind::String).text.assign(text, length);
        return true;
    }
    bool StartArray() { return Open(JsonValue::Kind::Array); }
    bool StartObject() { return Open(JsonValue::Kind::Object); }
    bool EndArray(unsigned) { return Close(); }
    bool EndObject(unsigned) { return Close(); }

    bool Key(const char* text, unsigned length, bool) {
        JsonValue& object = *open_.back();
        const std::string_view name(text, length);
        // Even a repeated name gets its member below, because the value that follows needs a place
        // to go; Close removes it again. The search is linear, so large objects cost quadratic
        // time here.
        if (uniqueNames_ && object.Find(name)) {
            const JsonError error('"' + std::string(name) + "\" stands here twice", stream_.line);
            if (!repeated_) throw error;
            repeated_->push_back(error);
        }
        if (object.members.empty()) object.members.reserve(4);  // most objects are small
        JsonValue::Member& member = object.members.emplace_back();
        member.name = name;
        member.line = stream_.line;
        return true;
    }

    JsonValue root;

private:
    // Tries the narrowest kind first and accepts it only if the whole text was read. "12.5" stops
    // at the point as an integer and ends as Float. 18446744073709551615 overflows int64_t but
    // fits UInt, whose bits are kept in the signed field, here as -1; readers must cast them back.
    // -9223372036854775809 fits neither and becomes a Float.
    void ReadNumber(std::string_view text, JsonValue& to) const {
        const char *start = text.data(), *end = start + text.size();
        const auto isAll = [end](const std::from_chars_result& read) { return read.ec == std::errc() && read.ptr == end; };
        to.kind = JsonValue::Kind::Int;
        if (isAll(std::from_chars(start, end, to.integer))) return;
        uint64_t large = 0;
        to.kind = JsonValue::Kind::UInt;
        if (isAll(std::from_chars(start, end, large))) return void(to.integer = int64_t(large));
        double real = 0;
        to.kind = JsonValue::Kind::Float;
        if (isAll(std::from_chars(start, end, real))) return void(to.real = real);
        // 1e400 gives infinity here and is refused, while 1e-400 is accepted as a value at or near
        // zero.
        real = std::strtod(std::string(text).c_str(), nullptr);  // too small or too large for a double
        if (!std::isfinite(real)) throw JsonError("the number " + std::string(text) + " is too large", stream_.line);
        to.real = real;
    }

    // Values are made where they stay: moving them took most of the time.
    JsonValue& Add(JsonValue::Kind kind) {
        JsonValue* value = &root;
        // In an object the value belongs to the member that Key has just appended; in a list it
        // gets a new item.
        if (!open_.empty()) value = open_.back()->IsArray() ? &open_.back()->items.emplace_back() : &open_.back()->members.back().value;
        value->kind = kind;
        value->line = stream_.line;
        return *value;
    }
    // An open list or object doesn't move: its parent gets no further entry before it is closed.
    bool Open(JsonValue::Kind kind) {
        if (open_.size() == deepest) throw JsonError("too many lists and objects in each other", stream_.line);
        open_.push_back(&Add(kind));
        return true;
    }
    bool Close() {
        // Skips the search as long as nothing was repeated. Find returns the first member of a
        // name, so a later one has another address and is erased. Going backwards keeps the
        // indices still to be visited valid: of a, b, a the last goes first, then b and the first
        // a stay.
        if (repeated_ && !repeated_->empty()) {
            std::vector<JsonValue::Member>& members = open_.back()->members;
            for (size_t i = members.size(); i-- > 0;)
                if (open_.back()->Find(members[i].name) != &members[i].value) members.erase(members.begin() + std::ptrdiff_t(i));
        }
        open_.pop_back();
        return true;
    }

    LineStream& stream_;
    bool uniqueNames_;
    std::vector<JsonError>* repeated_;
    std::vector<JsonValue*> open_;
};

using Buffer = rapidjson::StringBuffer;

void Write(rapidjson::Writer<Buffer>& writer, const JsonValue& value) {
    switch (value.kind) {
        case JsonValue::Kind::Null: writer.Null(); break;
        case JsonValue::Kind::Bool: writer.Bool(value.integer != 0); break;
        case JsonValue::Kind::Int: writer.Int64(value.integer); break;
        case JsonValue::Kind::UInt: writer.Uint64(uint64_t(value.integer)); break;
        case JsonValue::Kind::Float: {
            // JSON has no notation for infinity or NaN.
            if (!std::isfinite(value.real)) {
                writer.Null();
                break;
            }
            char digits[32];
            // The shortest digits that read back as the same double. A whole one loses its point:
            // 5.0 is written as 5 and comes back as Int.
            const char* end = std::to_chars(digits, digits + sizeof digits, value.real).ptr;
            writer.RawValue(digits, size_t(end - digits), rapidjson::kNumberType);
            break;
        }
        case JsonValue::Kind::String: writer.String(value.text.data(), unsigned(value.text.size())); break;
        case JsonValue::Kind::Array:
            writer.StartArray();
            for (const JsonValue& item : value.items) Write(writer, item);
            writer.EndArray();
            break;
        case JsonValue::Kind::Object:
            writer.StartObject();
            for (const JsonValue::Member& member : value.members) {
                writer.Key(member.name.data(), unsigned(member.name.size()));
                Write(writer, member.value);
            }
            writer.EndObject();
            break;
    }
}

}  // namespace

JsonValue::JsonValue(float value) : kind(Kind::Float) {
    real = value;
    if (!std::isfinite(value)) return;
    // Going through the text gives the double that a person would expect: 0.1f becomes 0.1 instead
    // of 0.10000000149011612, and Write then prints it briefly.
    char digits[32];
    const char* end = std::to_chars(digits, digits + sizeof digits, value).ptr;
    std::from_chars(digits, end, real);
}

JsonValue JsonValue::Array() {
    JsonValue value;
    value.kind = Kind::Array;
    return value;
}

JsonValue JsonValue::Object() {
    JsonValue value;
    value.kind = Kind::Object;
    return value;
}

double JsonValue::AsDouble() const {
    switch (kind) {
        case Kind::Bool:
        case Kind::Int: return double(integer);
        case Kind::UInt: return double(uint64_t(integer));
        case Kind::Float: return real;
        default: return 0;
    }
}

int64_t JsonValue::AsInt() const {
    switch (kind) {
        case Kind::Bool:
        case Kind::Int: return integer;
        // ReadNumber and the constructor choose UInt only for values above the largest int64_t, so
        // the limit is the nearest answer.
        case Kind::UInt: return std::numeric_limits<int64_t>::max();
        case Kind::Float: return TruncToLong(real);
        default: return 0;
    }
}

const JsonValue* JsonValue::Find(std::string_view name) const {
    for (const Member& member : members)
        if (member.name == name) return &member.value;
    return nullptr;
}

// Doesn't change the kind: on a value that isn't an object, Write would ignore the new member. The
// reference holds until members grows or shrinks. A replaced member keeps its place and its own
// line.
JsonValue& JsonValue::Set(std::string_view name, JsonValue value) {
    for (Member& member : members)
        if (member.name == name) return member.value = std::move(value);
    // Braces evaluate from left to right, so the line is read before the value is moved away.
    members.push_back({std::string(name), value.line, std::move(value)});
    return members.back().value;
}

std::string JsonValue::Describe() const {
    if (IsArray()) return "a list";
    if (IsObject()) return "an object";
    return WriteJson(*this);
}

JsonValue ParseJson(std::string_view text, JsonForm form, std::vector<JsonError>* repeated) {
    using namespace rapidjson;
    // Skips the UTF-8 byte order mark, which is not part of the JSON grammar.
    if (text.starts_with("\xEF\xBB\xBF")) text.remove_prefix(3);
    LineStream stream(text);
    TreeBuilder builder(stream, form == JsonForm::Commented, repeated);
    Reader reader;
    // Numbers arrive as text so that ReadNumber can keep all 64 bits. Iterative parsing keeps the
    // library off the call stack, so deep nesting reaches the limit in Open instead of exhausting
    // it.
    constexpr unsigned common = kParseNumbersAsStringsFlag | kParseIterativeFlag;
    const ParseResult result =
        form == JsonForm::Commented ? reader.Parse<common | kParseCommentsFlag | kParseTrailingCommasFlag>(stream, builder) : reader.Parse<common>(stream, builder);
    // Covers the library's own syntax errors, an empty text among them; a JsonError from the
    // builder passes straight through. The line is the one where reading stopped.
    if (!result) throw JsonError(GetParseError_En(result.Code()), stream.line);
    // A member isn't moved by a plain return, which would copy the whole tree.
    return std::move(builder.root);
}

std::string WriteJson(const JsonValue& value) {
    Buffer buffer;
    rapidjson::Writer<Buffer> writer(buffer);
    Write(writer, value);
    return {buffer.GetString(), buffer.GetSize()};
}

}  // namespace Engine
