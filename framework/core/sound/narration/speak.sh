#!/bin/bash
# Makes the clips of a pack that are missing or whose words have changed:
#   speak.sh bakery_english            all lines of bakery_english/lines.txt, "key|voice|words"
#   speak.sh bakery_english KEY...     these lines anew
# Needs the Debian packages praat sox ffmpeg vorbis-tools and the voices, for English: rhvoice rhvoice-english;
# Portuguese: rhvoice rhvoice-brazilian-portuguese; German, Spanish: libttspico-utils; Japanese: open-jtalk open-jtalk-mecab-naist-jdic
# hts-voice-nitech-jp-atr503-m001. The voices lie in the sections contrib and non-free.
set -eu
[ $# -gt 0 ] || { sed -n '2,4s/^# *//p' "$0" >&2; exit 1; }
case $1 in *_german | *_spanish) speaks=pico2wave ;; *_japanese) speaks=open_jtalk ;; *) speaks=RHVoice-test ;; esac
for tool in $speaks praat sox ffmpeg oggenc; do
    command -v $tool >/dev/null || { echo "$tool is missing:" >&2; sed -n '5,7s/^# *//p' "$0" >&2; exit 1; }
done
cd "$(dirname "$0")"
pack=$1; shift
shape=$PWD/voice-shape.praat

rh()    { echo "$words" | RHVoice-test -q max -p "$1" -t "$2" -r "$3" -o a.wav; }
pico()  { pico2wave -l "$1" -w a.wav "<speed level='92'>$words</speed>"; }
jtalk() { echo "$words" | open_jtalk -x /var/lib/mecab/dic/open-jtalk/naist-jdic -r 0.92 -fm 4 -ow 48k.wav \
          -m /usr/share/hts-voice/nitech-jp-atr503-m001/nitech_jp_atr503_m001.htsvoice; sox 48k.wav -r 24000 a.wav; }

# throat: above 1 is a smaller body; melody: stretch of the pitch range; tone: the usual pitch in hertz, 0 as it comes. Then decibels, so that a small loudspeaker carries the words and not a hum:
# chest around 190 Hz, mouth around 1.2 kHz, air above 2 kHz, hiss around 6.3 kHz.
voice() {
    mouth=0 hiss=0 tone=0
    case ${1%-*} in        # voice pitch rate   throat      melody      chest     mouth   air    hiss
        narrator) rh clb  110 86;           throat=1    melody=1.5  chest=-20 mouth=4 air=0  hiss=-8 ;;
        nuva)     rh slt  125 86;           throat=1    melody=1.45 chest=-18         air=2  hiss=-8 ;;
        diro)     rh bdl  120 82;           throat=1.05 melody=1.4  chest=-1          air=-4 ;;
        bimo)     rh bdl  165 84;           throat=1.15 melody=1.3  chest=-6          air=-4 ;;
        tovu)     rh alan 100 90;           throat=1    melody=1.4  chest=-3  mouth=2 air=3 ;;
        wumwum)   rh clb  116 86;           throat=1.08 melody=1.5  chest=-20 mouth=4 air=2  hiss=-6 ;;
        brunk)    rh alan 88 88;            throat=0.95 melody=1.5  chest=-3  mouth=3 air=1 ;;
        marro)    rh bdl  88 86;            throat=0.94 melody=1.5  chest=-6          air=-3 ;;
        grib)     rh alan 118 92;           throat=0.98 melody=1.7  chest=-6  mouth=2 air=1 ;;
        qern)     rh clb  86 84;            throat=0.97 melody=1.4  chest=-14 mouth=3 air=2  hiss=-6 ;;
        pt)       rh Leticia-F123 100 95;   throat=1    melody=1    chest=-4          air=8 ;;
        de)       pico de-DE;               throat=1.04 melody=1.3  chest=-4          air=10 tone=195 ;;
        es)       pico es-ES;               throat=1    melody=1.2  chest=-4          air=10 ;;
        ja)       jtalk;                    throat=1.16 melody=1.2  chest=0           air=11 tone=205 ;;
        *) echo "no such voice: $1" >&2; exit 1 ;;
    esac
    case $1 in        # a friend who speaks another language, such as "de-diro"
        *-diro)   body 0.88 140 ;;
        *-bimo)   body 1.1  250 ;;
        *-tovu)   body 0.92 155 ;;
        *-wumwum) body 1.05 225 ;;
        *-brunk)  body 0.84 120 ;;
        *-marro)  body 0.86 112 ;;
        *-grib)   body 0.9  165 ;;
        *-qern)   body 0.96 170 ;;
    esac
}
body() { throat=$(awk "BEGIN { print $throat * $1 }") tone=$2; }

# Sharp s and sh are pressed down; the rest of the voice stays as it is.
soft_s='acrossover=split=4200:order=4th[low][high];[high]acompressor=threshold=0.02:ratio=6:attack=1:release=40[soft];[low][soft]amix=inputs=2:normalize=0'

loudness() { ffmpeg -nostdin -nostats -i "$1" -af ebur128 -f null - 2>&1 | awk '/I:/ { x = $2 } END { print x }'; }

speak() { # KEY VOICE WORDS
    local words=$3 out=$PWD/$pack/$1.ogg room
    room=$(mktemp -d)
    ( cd "$room"
      voice "$2"
      praat --run "$shape" "$room/a.wav" "$room/b.wav" $throat $melody $tone
      sox b.wav c.wav gain -9 highpass 80 equalizer 190 1o $chest equalizer 1200 3o $mouth treble $air 2000 equalizer 6300 0.8o $hiss \
          silence 1 0.005 0.1% reverse silence 1 0.005 0.1% reverse silence -l 1 0.005 0.1% -1 0.32 0.4% pad 0.02 0.15    # no pause is longer than 0.32 s
      gain=0 from=c.wav
      for round in 1 2; do    # the limiter takes some loudness away again
          gain=$(awk "BEGIN { print $gain - 16 - ($(loudness $from)) }") from=d.wav
          ffmpeg -nostdin -v error -y -i c.wav -filter_complex "$soft_s,volume=${gain}dB,alimiter=limit=0.7:level=0:attack=2:release=60" d.wav
      done
      oggenc -Q -q 3 -c "WORDS=$2|$words" -o "$out" d.wav )
    rm -r "$room"
    echo "$1"
}

said() { vorbiscomment -l "$pack/$1.ogg" 2>/dev/null | sed -n 's/^WORDS=//p'; }

grep -v -e '^//' -e '^$' "$pack/lines.txt" | while IFS='|' read -r key who words; do
    if [ $# -gt 0 ]; then [[ " $* " == *" $key "* ]] || continue
    elif [ "$(said "$key")" = "$who|$words" ]; then continue; fi
    speak "$key" "$who" "$words" </dev/null
done
