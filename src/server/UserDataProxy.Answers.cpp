// What an answer leaves out, or calls null, stays as it is. Single values of a record are filled in here from this device's own
// record, before the answer is read. Whatever else may be absent is optional in its type, and whoever takes it over leaves it alone:
// whole parts and lists, and items and experience, because what hasn't been reported yet is added to those.
#include <map>

#include "playerdata/WireRecord.hpp"
#include "server/UserDataProxy.hpp"

namespace Kestrune::Data {

namespace {

// Calls visit(record, object, isEntry) for each record within a value. An entry of a list is known by its first member.
template <class F>
void VisitRecords(JsonValue& value, const Type& type, bool isEntry, const F& visit) {
    using Kind = Type::Kind;
    if (type.kind == Kind::Optional) return VisitRecords(value, *type.element, isEntry, visit);
    if (type.kind == Kind::List)
        for (JsonValue& entry : value.items) VisitRecords(entry, *type.element, true, visit);
    if (type.kind != Kind::Record || !value.IsObject()) return;
    visit(type.record(), value, isEntry);
    for (const Field& field : type.record().all)
        if (JsonValue* member = value.Find(field.name)) VisitRecords(*member, *field.type, false, visit);
}

bool IsSingleValue(const Type& type) { return type.kind <= Type::Kind::String; }

}  // namespace

void UserDataProxy::FillIn(JsonValue& answer, const Type& type, std::vector<ReadProblem>& problems) {
    const auto keyOf = [](const Record& record, const JsonValue& object) {
        const JsonValue* key = object.Find(record.all[0].name);
        return std::pair(&record, key ? WriteJson(*key) : std::string());
    };
    const RmtUserData::VerifiedData mine = WireRecord(*this);
    JsonValue own = ToJsonValue(&mine, RecordOf<RmtUserData::VerifiedData>());
    std::map<std::pair<const Record*, std::string>, const JsonValue*> known;
    VisitRecords(own, typeOf<RmtUserData::VerifiedData>, false, [&](const Record& record, const JsonValue& object, bool isEntry) {
        known[isEntry ? keyOf(record, object) : std::pair(&record, std::string())] = &object;
    });
    VisitRecords(answer, type, false, [&](const Record& record, JsonValue& object, bool isEntry) {
        std::erase_if(object.members, [](const JsonValue::Member& member) { return member.value.IsNull(); });
        auto found = known.find({&record, ""});
        if (found == known.end()) found = known.find(keyOf(record, object));
        if (found == known.end()) {
            if (isEntry && !object.Find(record.all[0].name)) problems.push_back({object.line, std::string(record.all[0].name), "is missing"});
            return;
        }
        for (const Field& field : record.all)
            if (IsSingleValue(*field.type) && !object.Find(field.name)) object.Set(field.name, *found->second->Find(field.name));
    });
}

}  // namespace Kestrune::Data
