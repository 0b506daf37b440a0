// What an answer leaves out, or calls null, stays as it is. Single values of a record are filled in here from this device's own
// record, before the answer is read. Whatever else may be absent is optional in its type, and whoever takes it over leaves it alone:
// whole parts and lists, and items and experience, because what hasn't been reported yet is added to those.
#include <algorithm>
#include <map>

#include "engine/core/Time.hpp"
#include "foundation/framework/TimeUtil.hpp"
#include "playerdata/WireRecord.hpp"
#include "server/UserDataProxy.hpp"
#include "services/AppData.hpp"

namespace Kestrune::Data {

using Tillgrove::Common::TimeUtil;

namespace {

bool IsSingleValue(const Field& field) { return field.type->kind <= Type::Kind::String; }

// Calls visit(record, object, isEntry) for each record within a value; isEntry: it stands in a list.
template <class F>
void VisitRecords(JsonValue& value, const Type& type, bool isEntry, const F& visit) {
    using Kind = Type::Kind;
    if (type.kind == Kind::Optional) return VisitRecords(value, *type.element, isEntry, visit);
    if (type.kind == Kind::List)
        for (JsonValue& entry : value.items) VisitRecords(entry, *type.element, true, visit);
    if (type.kind == Kind::Record && isEntry && value.IsNull()) value = JsonValue::Object();  // lacks its id too
    if (type.kind != Kind::Record || !value.IsObject()) return;
    visit(type.record(), value, isEntry);
    for (const Field& field : type.record().fields)
        if (JsonValue* member = IsSingleValue(field) ? nullptr : value.Find(field.name)) VisitRecords(*member, *field.type, false, visit);
}

// What was opened before today leaves today's openings free.
void ForgetEarlierDays(auto& infos) {
    for (auto& info : infos)
        if (TimeUtil::DiffDays(AppData::LocalNow(), Clock::Current().UtcToLocal(TimeUtil::SecToDateTime(info.last_open_time))) > 0) info.open_count = 0;
}

// An event that has opened again since isn't entered yet.
void ForgetLastOpening(JsonValue& event, const JsonValue& known) {
    const JsonValue* opening = event.Find("last_open_time");
    if (!opening || opening->AsInt() <= known.Find("last_open_time")->AsInt()) return;
    for (const char* count : {"enter_count", "purchased_count"})
        if (!event.Find(count)) event.Set(count, 0);
}

// The device's own records by their type. An entry of a list is known by its first member.
class OwnRecords {
public:
    explicit OwnRecords(UserData& player) {
        RmtUserData::VerifiedData whole = WireRecord(player);
        ForgetEarlierDays(*whole.chest_infos);
        ForgetEarlierDays(*whole.lucky_lottery_infos);
        ForgetEarlierDays(*whole.daily_gift_infos);
        json = ToJsonValue(&whole, RecordOf<RmtUserData::VerifiedData>());
        VisitRecords(json, typeOf<RmtUserData::VerifiedData>, false, [this](const Record& record, const JsonValue& object, bool isEntry) {
            records[{&record, isEntry ? KeyOf(record, object) : ""}] = &object;
        });
    }

    const JsonValue* Find(const Record& record, const JsonValue& object) const {
        auto found = records.find({&record, ""});
        if (found == records.end()) found = records.find({&record, KeyOf(record, object)});
        return found == records.end() ? nullptr : found->second;
    }

private:
    static std::string KeyOf(const Record& record, const JsonValue& object) {
        const JsonValue* key = object.Find(record.fields[0].name);
        return key ? WriteJson(*key) : "none";
    }

    JsonValue json;
    std::map<std::pair<const Record*, std::string>, const JsonValue*> records;
};

}  // namespace

void UserDataProxy::FillIn(JsonValue& answer, const Type& type, std::vector<ReadProblem>& problems) {
    std::optional<OwnRecords> own;  // needed for few answers
    VisitRecords(answer, type, false, [&](const Record& record, JsonValue& object, bool isEntry) {
        std::erase_if(object.members, [](const JsonValue::Member& member) { return member.value.IsNull(); });
        const auto isMissing = [&object](const Field& field) { return IsSingleValue(field) && !object.Find(field.name); };
        if (std::ranges::none_of(record.fields, isMissing)) return;
        if (!own) own.emplace(static_cast<UserData&>(*this));
        const JsonValue* known = own->Find(record, object);
        if (known && &record == &RecordOf<RmtUserData::ActivityInfo>()) ForgetLastOpening(object, *known);
        if (!known && isEntry && isMissing(record.fields[0])) problems.push_back({object.line, std::string(record.fields[0].name), "is missing"});
        for (const Field& field : record.fields)
            if (known && isMissing(field)) object.Set(field.name, *known->Find(field.name));
    });
}

}  // namespace Kestrune::Data
