/*
 * Logs each distinct mistake once and finds the nearest known word for a misspelt one.
 * ReportMistake keeps the finished lines in a set that lasts until ForgetMistakes empties it;
 * since place and text are both part of the line, the same mistake on another line is logged too.
 * DidYouMean only returns text, for a caller to add to its message.
 */
#include "engine/core/Mistakes.hpp"

#include <algorithm>
#include <unordered_set>

#include "engine/core/Format.hpp"
#include "engine/core/Log.hpp"

namespace Engine {

namespace {

std::unordered_set<std::string>& Reported() {
    static std::unordered_set<std::string> reported;
    return reported;
}

char ToLower(char c) { return c >= 'A' && c <= 'Z' ? char(c + 32) : c; }

// How many letters have to be added, left out, replaced or swapped with their neighbour.
size_t Distance(std::string_view a, std::string_view b) {
    // Three rows of the table are enough, as a swap looks two rows back: "kye" is one swap from
    // "key" instead of two replacements.
    std::vector<size_t> before(b.size() + 1), row(b.size() + 1), next(b.size() + 1);
    for (size_t j = 0; j <= b.size(); ++j) row[j] = j;
    for (size_t i = 1; i <= a.size(); ++i) {
        next[0] = i;
        for (size_t j = 1; j <= b.size(); ++j) {
            const bool same = ToLower(a[i - 1]) == ToLower(b[j - 1]);
            next[j] = std::min({row[j] + 1, next[j - 1] + 1, row[j - 1] + !same});
            if (i > 1 && j > 1 && a[i - 1] == b[j - 2] && a[i - 2] == b[j - 1]) next[j] = std::min(next[j], before[j - 2] + 1);
        }
        before = std::exchange(row, next);
    }
    return row[b.size()];
}

}  // namespace

void ReportMistake(FilePlace place, std::string_view what) {
    const std::string line = Format("{0}:{1}: {2}", place.file, place.line, what);
    if (Reported().insert(line).second) Log::Error(line);
}

void ForgetMistakes() { Reported().clear(); }

std::string Quoted(std::string_view text) { return '"' + std::string(text) + '"'; }

std::string DidYouMean(std::string_view word, const std::vector<std::string_view>& known) {
    std::string_view nearest;
    size_t shortest = word.size() / 3 + 1;  // a word of three letters may have one wrong
    for (const std::string_view candidate : known) {
        const size_t distance = Distance(word, candidate);
        // Once a word is found, a later one must be strictly nearer, so the first of equals wins.
        // The last test drops short names that would match by replacing all their letters.
        if (distance > shortest || (distance == shortest && !nearest.empty()) || distance >= candidate.size()) continue;
        shortest = distance;
        nearest = candidate;
    }
    return nearest.empty() ? std::string() : "; did you mean " + std::string(nearest) + '?';
}

}  // namespace Engine
