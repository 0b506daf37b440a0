// A JSON text as a tree, for the few places that need one: templates, and records whose shape depends on a member.
// Every value and member knows the line it stands in. Whole numbers keep all 64 bits; members keep their order.
#pragma once
#include <cstdint>
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Engine {

struct JsonError : std::runtime_error {
    JsonError(const std::string& what, int line) : std::runtime_error(what), line(line) {}
    int line;
};

class JsonValue {
public:
    enum class Kind : uint8_t { Null, Bool, Int, UInt, Float, String, Array, Object };
    struct Member;

    JsonValue();
    JsonValue(bool value);
    JsonValue(int value);
    JsonValue(int64_t value);
    JsonValue(uint64_t value);
    JsonValue(double value);
    JsonValue(float value);  // keeps the shortest text that reads back as this float
    JsonValue(std::string_view value);
    JsonValue(const char* value);
    JsonValue(const std::string& value);
    static JsonValue Array();
    static JsonValue Object();

    bool IsNull() const { return kind == Kind::Null; }
    bool IsBool() const { return kind == Kind::Bool; }
    bool IsNumber() const { return kind == Kind::Int || kind == Kind::UInt || kind == Kind::Float; }
    bool IsWhole() const { return kind == Kind::Int || kind == Kind::UInt; }
    bool IsString() const { return kind == Kind::String; }
    bool IsArray() const { return kind == Kind::Array; }
    bool IsObject() const { return kind == Kind::Object; }

    double AsDouble() const;                             // 0 for what is no number
    int64_t AsInt() const;                               // saturates; fractions are cut off
    const JsonValue* Find(std::string_view name) const;  // null unless an object has this member
    JsonValue* Find(std::string_view name) { return const_cast<JsonValue*>(std::as_const(*this).Find(name)); }
    JsonValue& Set(std::string_view name, JsonValue value);  // replaces or appends
    std::string Describe() const;                            // for messages: 1, "text", a list, an object

    Kind kind = Kind::Null;
    int line = 0;
    union {
        int64_t integer = 0;
        double real;
    };
    std::string text;
    std::vector<JsonValue> items;
    std::vector<Member> members;
};

struct JsonValue::Member {
    std::string name;
    int line = 0;
    JsonValue value;
};

inline JsonValue::JsonValue() = default;
inline JsonValue::JsonValue(bool value) : kind(Kind::Bool) { integer = value; }
inline JsonValue::JsonValue(int value) : JsonValue(int64_t(value)) {}
inline JsonValue::JsonValue(int64_t value) : kind(Kind::Int) { integer = value; }
inline JsonValue::JsonValue(uint64_t value) : kind(value <= uint64_t(INT64_MAX) ? Kind::Int : Kind::UInt) { integer = int64_t(value); }
inline JsonValue::JsonValue(double value) : kind(Kind::Float) { real = value; }
inline JsonValue::JsonValue(std::string_view value) : kind(Kind::String), text(value) {}
inline JsonValue::JsonValue(const char* value) : JsonValue(std::string_view(value)) {}
inline JsonValue::JsonValue(const std::string& value) : JsonValue(std::string_view(value)) {}

enum class JsonForm {
    Strict,     // tables, the player's record, answers of a server
    Commented,  // templates: with comments and trailing commas; a name twice in an object is an error
};

// Throws JsonError with the line. If `repeated` is given, a name that stands twice in an object isn't thrown but added to
// this list, and its first value counts.
JsonValue ParseJson(std::string_view text, JsonForm form = JsonForm::Strict, std::vector<JsonError>* repeated = nullptr);
std::string WriteJson(const JsonValue& value);

}  // namespace Engine
