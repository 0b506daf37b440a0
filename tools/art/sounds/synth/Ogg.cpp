#include "Ogg.hpp"

#include <vorbis/vorbisenc.h>
#include <vorbis/vorbisfile.h>

#include <algorithm>
#include <fstream>
#include <stdexcept>

namespace Art {

namespace {

// The encoder's objects, in the order in which they need each other.
class Encoder {
public:
    Encoder(const std::filesystem::path& file, float quality) : out_(file, std::ios::binary) {
        vorbis_info_init(&info_);
        if (vorbis_encode_init_vbr(&info_, 2, kSampleRate, quality)) throw std::runtime_error("can't encode in this quality");
        vorbis_comment_init(&comment_);
        vorbis_analysis_init(&state_, &info_);
        vorbis_block_init(&state_, &block_);
        ogg_stream_init(&stream_, 1);
        WriteHeader();
    }
    ~Encoder() {
        ogg_stream_clear(&stream_);
        vorbis_block_clear(&block_);
        vorbis_dsp_clear(&state_);
        vorbis_comment_clear(&comment_);
        vorbis_info_clear(&info_);
    }
    Encoder(const Encoder&) = delete;

    void Write(const Sound& sound) {
        constexpr size_t kPart = 4096;
        for (size_t start = 0; start < sound.length(); start += kPart) {
            size_t count = std::min(kPart, sound.length() - start);
            float** buffer = vorbis_analysis_buffer(&state_, int(count));
            std::copy_n(&sound.left[start], count, buffer[0]);
            std::copy_n(&sound.right[start], count, buffer[1]);
            vorbis_analysis_wrote(&state_, int(count));
            WriteBlocks();
        }
        vorbis_analysis_wrote(&state_, 0);
        WriteBlocks();
    }

    bool Finish() { return bool(out_.flush()); }

private:
    void WriteHeader() {
        ogg_packet packets[3];
        vorbis_analysis_headerout(&state_, &comment_, &packets[0], &packets[1], &packets[2]);
        for (ogg_packet& packet : packets) ogg_stream_packetin(&stream_, &packet);
        ogg_page page;
        while (ogg_stream_flush(&stream_, &page)) WritePage(page);
    }

    void WriteBlocks() {
        ogg_packet packet;
        ogg_page page;
        while (vorbis_analysis_blockout(&state_, &block_) == 1) {
            vorbis_analysis(&block_, nullptr);
            vorbis_bitrate_addblock(&block_);
            while (vorbis_bitrate_flushpacket(&state_, &packet)) {
                ogg_stream_packetin(&stream_, &packet);
                while (ogg_stream_pageout(&stream_, &page)) WritePage(page);
            }
        }
    }

    void WritePage(const ogg_page& page) {
        out_.write(reinterpret_cast<const char*>(page.header), page.header_len);
        out_.write(reinterpret_cast<const char*>(page.body), page.body_len);
    }

    std::ofstream out_;
    vorbis_info info_;
    vorbis_comment comment_;
    vorbis_dsp_state state_;
    vorbis_block block_;
    ogg_stream_state stream_;
};

}  // namespace

void SaveOgg(const std::filesystem::path& file, const Sound& sound, float quality) {
    Encoder encoder(file, quality);
    encoder.Write(sound);
    if (!encoder.Finish()) throw std::runtime_error("can't write " + file.string());
}

Sound LoadOgg(const std::filesystem::path& file) {
    OggVorbis_File ogg;
    if (ov_fopen(file.c_str(), &ogg)) throw std::runtime_error("can't read " + file.string());
    Sound sound;
    float** part = nullptr;
    int stream = 0;
    for (long count; (count = ov_read_float(&ogg, &part, 4096, &stream)) > 0;) {
        sound.left.insert(sound.left.end(), part[0], part[0] + count);
        sound.right.insert(sound.right.end(), part[1], part[1] + count);
    }
    ov_clear(&ogg);
    return sound;
}

}  // namespace Art
