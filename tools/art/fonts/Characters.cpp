#include "Characters.hpp"

#include <iconv.h>

#include <cstdint>
#include <stdexcept>

namespace Art {

namespace {

struct Block {
    hb_codepoint_t first, last;
};

constexpr Block kBlocks[] = {
    {0x0020, 0x007E},  // Latin
    {0x00A0, 0x024F},  // accented Latin
    {0x0370, 0x045F},  // Greek, Cyrillic
    {0x1E00, 0x1EFF},  // Vietnamese
    {0x2000, 0x206F},  // dashes, quotes, dots
    {0x2070, 0x209F},  // small digits
    {0x20A0, 0x20BF},  // currencies
    {0x2100, 0x218F},  // No., Roman numbers
    {0x2190, 0x21FF},  // arrows
    {0x2200, 0x22FF},  // mathematics
    {0x2460, 0x24FF},  // circled digits
    {0x2500, 0x27BF},  // lines, shapes, stars, hearts, ticks
    {0x3000, 0x303F},  // Chinese punctuation
    {0xFF00, 0xFFEF},  // full-width Latin
};

constexpr char32_t kNameCharacters[] =
    U"喆镕玥堃晞珺婳甯旻昇弢翀赟濛祎曌瑀琤琬瑄玙珅玭璟瓈芃苡菡萱葳蓁薿頔颢飏骉犇羴鱻麤烜焜熠煊燚犨沄浛淏湉滢漪潆澍瀞灏"
    U"彧忻恺惇懿戬抃旸昉昊昕昳晟晗暐暄曦朏杪柠栩桉梓棽楒榀槿橦欤氤氲禕稑竑竫筠筱簃粿紘絜綦纮绂绯缦罡羿翊翮聿胤臻舸艺"
    U"荭莙莜菀萓蔺薇蘅虓衎袆訸诩谞谡豳赑踽轫辏迦逯邈郗郦钰钲铖铠锟锴镒镡闳闿阊隽雱霈霖霄靓鞠韫韬韪颀顼馥骅骐骕骞骢鸢鸾麒黉"
    U"囍嗨咩啵喵嘤呗槑";

// GB 2312 is a table of 94 rows with 94 places; asking for each of them gives the list.
void AddGb2312(hb_set_t* characters) {
    iconv_t converter = iconv_open("UTF-32LE", "GB2312");
    if (converter == iconv_t(-1)) throw std::runtime_error("this system can't convert from GB 2312");
    for (int row = 0xA1; row <= 0xFE; row++) {
        for (int place = 0xA1; place <= 0xFE; place++) {
            char code[] = {char(row), char(place)};
            uint32_t character = 0;
            char *from = code, *to = reinterpret_cast<char*>(&character);
            size_t fromLeft = sizeof code, toLeft = sizeof character;
            if (iconv(converter, &from, &fromLeft, &to, &toLeft) != size_t(-1)) hb_set_add(characters, character);
            iconv(converter, nullptr, nullptr, nullptr, nullptr);
        }
    }
    iconv_close(converter);
}

}  // namespace

void AddCharacters(hb_set_t* characters) {
    for (Block block : kBlocks) hb_set_add_range(characters, block.first, block.last);
    for (const char32_t* character = kNameCharacters; *character; character++) hb_set_add(characters, *character);
    AddGb2312(characters);
}

}  // namespace Art
