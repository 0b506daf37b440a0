// Mistakes in the game's text files: templates, clips, materials. Each is logged once, as
// "prefabs/ui/Popup.jsonc:3: unknown "kye"; did you mean key?", and the rest of the file is still read.
#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

struct FilePlace {
    std::string_view file;  // below assets/; the caller keeps the text alive
    int line = 0;
};

void ReportMistake(FilePlace place, std::string_view what);
void ForgetMistakes();  // mistakes that were logged already are logged again when found

std::string Quoted(std::string_view text);  // "text"

// "; did you mean key?" if one of the known words is near, otherwise nothing.
std::string DidYouMean(std::string_view word, const std::vector<std::string_view>& known);

// The same for any list of texts, or of what has a name: DidYouMean(word, record.fields, &Field::name).
template <class List, class Name = std::identity>
std::string DidYouMean(std::string_view word, const List& known, Name name = {}) {
    std::vector<std::string_view> names;
    for (const auto& each : known) names.push_back(std::invoke(name, each));
    return DidYouMean(word, names);
}

}  // namespace Engine
