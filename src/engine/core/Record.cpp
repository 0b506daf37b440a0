#include "engine/core/Record.hpp"

#include <cstring>
#include <limits>

#include "engine/core/Find.hpp"
#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"
#include "engine/core/Numbers.hpp"

namespace Engine {

namespace {

std::vector<std::string_view> SplitNames(std::string_view names) {
    std::vector<std::string_view> result;
    const auto isSpace = [](char c) { return c == ' ' || c == ',' || c == '\n' || c == '\t'; };
    size_t at = 0;
    while (true) {
        while (at < names.size() && isSpace(names[at])) ++at;
        if (at == names.size()) return result;
        const size_t start = at;
        while (at < names.size() && !isSpace(names[at])) ++at;
        std::string_view name = names.substr(start, at - start);
        name.remove_prefix(name.rfind('.') + 1);  // without a dot, rfind gives -1
        if (name.ends_with('_')) name.remove_suffix(1);
        result.push_back(name);
    }
}

template <class N>
void PutClamped(void* to, int64_t value) {
    const int64_t low = std::numeric_limits<N>::min();
    const int64_t high = sizeof(N) == 8 ? std::numeric_limits<int64_t>::max() : int64_t(std::numeric_limits<N>::max());
    const N number = N(value < low ? low : value > high ? high : value);
    std::memcpy(to, &number, sizeof number);
}

template <class N>
N Get(const void* from) {
    N value;
    std::memcpy(&value, from, sizeof value);
    return value;
}

}  // namespace

void PutInteger(void* to, const Type& type, const JsonValue& from) {
    const int64_t value = from.AsInt();
    const bool isUnsigned = type.kind == Type::Kind::UInt;
    switch (type.size) {
        case 1: return isUnsigned ? PutClamped<uint8_t>(to, value) : PutClamped<int8_t>(to, value);
        case 2: return isUnsigned ? PutClamped<uint16_t>(to, value) : PutClamped<int16_t>(to, value);
        case 4: return isUnsigned ? PutClamped<uint32_t>(to, value) : PutClamped<int32_t>(to, value);
        default: break;
    }
    if (!isUnsigned) return PutClamped<int64_t>(to, value);
    const uint64_t number = from.kind == JsonValue::Kind::UInt ? uint64_t(from.integer) : uint64_t(value < 0 ? 0 : value);
    std::memcpy(to, &number, sizeof number);
}

JsonValue GetInteger(const void* from, const Type& type) {
    const bool isUnsigned = type.kind == Type::Kind::UInt;
    switch (type.size) {
        case 1: return isUnsigned ? int64_t(Get<uint8_t>(from)) : int64_t(Get<int8_t>(from));
        case 2: return isUnsigned ? int64_t(Get<uint16_t>(from)) : int64_t(Get<int16_t>(from));
        case 4: return isUnsigned ? int64_t(Get<uint32_t>(from)) : int64_t(Get<int32_t>(from));
        default: return isUnsigned ? JsonValue(Get<uint64_t>(from)) : JsonValue(Get<int64_t>(from));
    }
}

namespace {

// Reads parsed values into fields; knows the path of the present field, for its messages.
class Reader {
public:
    explicit Reader(std::vector<ReadProblem>& problems) : problems_(problems) {}

    void ReadObject(void* object, const Record& record, const JsonValue& json) {
        if (!json.IsObject()) return Expected("an object", json);
        for (const JsonValue::Member& member : json.members) {
            const Field* field = record.Find(member.name);
            if (!field) continue;
            const size_t length = path_.size();
            if (length) path_ += '.';
            path_ += member.name;
            ReadValue(field->In(object), *field->type, member.value);
            path_.resize(length);
        }
        if (record.afterRead) record.afterRead(object);
    }

    void ReadValue(void* to, const Type& type, const JsonValue& json) {
        using Kind = Type::Kind;
        switch (type.kind) {
            case Kind::Bool:
                if (json.IsBool() || json.IsWhole()) *static_cast<bool*>(to) = json.integer != 0;
                else if (!json.IsNull()) Expected("true or false", json);
                break;
            case Kind::Int:
            case Kind::UInt:
                if (json.IsNumber()) PutInteger(to, type, json);
                else if (!json.IsNull()) Expected("a whole number", json);
                break;
            case Kind::Float:
                if (json.IsNumber()) PutFloat(to, type, json.AsDouble());
                else if (!json.IsNull()) Expected("a number", json);
                break;
            case Kind::Enum: ReadEnum(to, type, json); break;
            case Kind::String:
                if (json.IsString() || json.IsNull()) *static_cast<std::string*>(to) = json.text;
                else Expected("a text", json);
                break;
            case Kind::List: ReadList(to, type, json); break;
            case Kind::Optional:
                type.resize(to, json.IsNull() ? 0 : 1);
                if (!json.IsNull()) ReadValue(type.at(to, 0), *type.element, json);
                break;
            case Kind::Record:
                if (!json.IsNull()) ReadObject(to, type.record(), json);
                break;
            case Kind::Value:
                if (!json.IsNull() && !type.fromJson(to, json)) Expected("another form", json);
                break;
            case Kind::Asset:
                if (json.IsString() && !type.load(to, json.text)) Problem(json, Format("no {0} \"{1}\"", type.typeName(), json.text));
                else if (!json.IsString() && !json.IsNull()) Expected("a name", json);
                break;
            case Kind::Reference:
            case Kind::Event: Problem(json, "only templates can set this"); break;
        }
    }

private:
    static void PutFloat(void* to, const Type& type, double value) {
        if (type.size == 4) *static_cast<float*>(to) = float(value);
        else *static_cast<double*>(to) = value;
    }

    void ReadEnum(void* to, const Type& type, const JsonValue& json) {
        if (json.IsNumber()) return PutInteger(to, type, json);
        if (json.IsNull()) return;
        const EnumNames* names = type.names ? type.names() : nullptr;
        const int64_t* value = names && json.IsString() ? names->Find(json.text) : nullptr;
        if (value) PutInteger(to, type, JsonValue(*value));
        else Expected("one of the enumeration's values", json);
    }

    void ReadList(void* to, const Type& type, const JsonValue& json) {
        if (!json.IsArray() && !json.IsNull()) return Expected("a list", json);
        type.resize(to, 0);  // elements start from their defaults, not from what stood there
        type.resize(to, json.items.size());
        const size_t room = type.count(to);
        const size_t length = path_.size();
        for (size_t i = 0; i < json.items.size() && i < room; ++i) {
            path_.append("[").append(std::to_string(i)).append("]");
            ReadValue(type.at(to, i), *type.element, json.items[i]);
            path_.resize(length);
        }
    }

    void Expected(const char* what, const JsonValue& found) { Problem(found, Format("expected {0}, found {1}", what, found.Describe())); }
    void Problem(const JsonValue& at, std::string what) { problems_.push_back({at.line, path_, std::move(what)}); }

    std::vector<ReadProblem>& problems_;
    std::string path_;
};

JsonValue WriteValue(const void* from, const Type& type) {
    using Kind = Type::Kind;
    switch (type.kind) {
        case Kind::Bool: return *static_cast<const bool*>(from);
        case Kind::Int:
        case Kind::UInt:
        case Kind::Enum: return GetInteger(from, type);
        case Kind::Float: return type.size == 4 ? JsonValue(*static_cast<const float*>(from)) : JsonValue(*static_cast<const double*>(from));
        case Kind::String: return *static_cast<const std::string*>(from);
        case Kind::List: {
            JsonValue list = JsonValue::Array();
            const size_t count = type.count(from);
            list.items.reserve(count);
            for (size_t i = 0; i < count; ++i) list.items.push_back(WriteValue(type.at(const_cast<void*>(from), i), *type.element));
            return list;
        }
        case Kind::Optional: return type.count(from) ? WriteValue(type.at(const_cast<void*>(from), 0), *type.element) : JsonValue();
        case Kind::Record: return ToJsonValue(from, type.record());
        case Kind::Value: return type.toJson(from);
        case Kind::Asset:
        case Kind::Reference:
        case Kind::Event: return {};
    }
    return {};
}

}  // namespace

const Field* Record::Find(std::string_view name) const { return FindBy(fields, &Field::name, name); }

std::vector<ReadProblem> ReadRecord(void* object, const Record& record, const JsonValue& json) {
    std::vector<ReadProblem> problems;
    Reader(problems).ReadObject(object, record, json);
    return problems;
}

std::vector<ReadProblem> ReadValue(void* value, const Type& type, const JsonValue& json) {
    std::vector<ReadProblem> problems;
    Reader(problems).ReadValue(value, type, json);
    return problems;
}

JsonValue ToJsonValue(const void* object, const Record& record) {
    if (record.beforeWrite) record.beforeWrite(const_cast<void*>(object));
    JsonValue json = JsonValue::Object();
    json.members.reserve(record.fields.size());
    for (const Field& field : record.fields) json.members.push_back({std::string(field.name), 0, WriteValue(field.In(object), *field.type)});
    return json;
}

namespace Detail {

Record BuildRecord(const void* self, std::string_view names, std::span<const MemberPlace> members, const Record* base, const void* baseAddress, std::string_view optional) {
    Record record;
    const auto offsetOf = [self](const void* address) { return uint32_t(static_cast<const char*>(address) - static_cast<const char*>(self)); };
    const std::vector<std::string_view> optionalNames = SplitNames(optional);
    const std::vector<std::string_view> fieldNames = SplitNames(names);
    if (base) record.fields = base->fields;
    for (Field& field : record.fields) field.offset += offsetOf(baseAddress);
    for (size_t i = 0; i < members.size(); ++i) record.fields.push_back({fieldNames[i], offsetOf(members[i].address), members[i].type});
    for (Field& field : record.fields) field.optional |= Contains(optionalNames, field.name);
    return record;
}

void ReadText(void* object, const Record& record, std::string_view text, std::string_view typeName) {
    for (const ReadProblem& problem : ReadRecord(object, record, ParseJson(text)))
        Log::Error(Format("{0}, line {1}, {2}: {3}", typeName, problem.line, problem.path, problem.what));
}

std::string_view ShortTypeName(std::string_view signature) {
    // "... [T = Kestrune::Obj::BattleUnit]"
    const size_t start = signature.rfind("T = ") + 4;
    std::string_view name = signature.substr(start, signature.rfind(']') - start);
    name = name.substr(0, name.find('<'));  // of a class template, the template
    if (const size_t colon = name.rfind("::"); colon != name.npos) name.remove_prefix(colon + 2);
    return name;
}

MessageList NameMessages(const char* names, std::initializer_list<Message> messages) {
    MessageList list(messages);
    const std::vector<std::string_view> words = SplitNames(names);
    for (size_t i = 0; i < list.size(); ++i) list[i].name = words[i];
    return list;
}

}  // namespace Detail

}  // namespace Engine
