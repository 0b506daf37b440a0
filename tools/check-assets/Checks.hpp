// The themes of the asset checks; main.cpp runs them all.
#pragma once

namespace Check {

struct Tables;

void CheckItems(const Tables& tables);    // items, drops, chests, shop, daily things
void CheckGrowth(const Tables& tables);   // levels, fighters, equipment, talents, gems
void CheckBattles(const Tables& tables);  // cards, assistants, the values of enemies
void CheckStages(const Tables& tables);   // stages, waves, squads
void CheckMaps(const Tables& tables);     // maps of stages, and places for ground units
void CheckTexts(const Tables& tables);    // the language table, and every text that a table names
void CheckFiles(const Tables& tables);    // pictures and sounds that tables name

void CheckTemplates();                  // templates, scenes, clips, state machines, paths; after the texts that they name
void CheckPatterns();                   // bullet patterns; each ability of theirs is shown by one at least
void CheckRates(const Tables& tables);  // guns, and what makes them fire faster
void CheckSoundNames();                 // sounds that clips, patterns and templates name

void CheckBattleAssets(const Tables& tables);  // templates, patterns and paths that tables name
void CheckAssetSets(const Tables& tables);     // what the battle's pools make ahead

}  // namespace Check
