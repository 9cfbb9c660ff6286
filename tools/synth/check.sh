#!/usr/bin/env bash
# Measures with sox what synth made of one recipe: check.sh SOUNDS_FOLDER RECIPE OUTPUT_FOLDER
set -eu
export LC_ALL=C # where people write 0,5, awk takes 0.5 for 0
class=$(basename "$(dirname "$2")") name=$(basename "$2" .sound)
read -r loudness window < <(awk -v class="$class" '$1 == class { print $3, $4 }' "$1/classes.txt")
loudness=$((loudness + $(awk '$1 == "level" { print $2; exit }' "$2" | grep . || echo 0)))
shortest=0.03 longest=2
case $class in moments) longest=4 ;; music) shortest=90 longest=120 ;; esac

Measure() { statistics=$(sox "$1" -n "${@:2}" stats $([ "$window" = 0 ] || echo -w "$window") 2>&1); }

failed=0
Expect() { # WHAT, as sox calls it, FROM TO
    awk -v what="$1" -v low="$2" -v high="$3" -v file="$file" '
        index($0, what) == 1 { sub(what, ""); value = $1 == "-inf" ? -200 : $1 }
        END {
            if (value != "" && value + 0 >= low && value + 0 <= high) exit
            printf "%s: %s is %s, not between %s and %s\n", file, what, value, low, high
            exit 1
        }' <<<"$statistics" || failed=1
}

for file in "$3/$name".ogg "$3/$name"-*.ogg; do
    [ -f "$file" ] || continue
    Measure "$file"
    Expect 'Pk lev dB' -20 -1
    Expect 'DC offset' -0.002 0.002
    Expect 'Length s' $shortest $longest
    # The same ear as in Master.cpp. The silence in front gives the running mean time to begin.
    ear=(remix - highpass 250 0.707q treble 4 2000 0.707q)
    if [ "$window" = 0 ]; then
        Measure "$file" "${ear[@]}"
        Expect 'RMS lev dB' "$((loudness - 1))" "$((loudness + 1))"
        continue
    fi
    Measure "$file" "${ear[@]}" pad 4
    Expect 'RMS Pk dB' "$((loudness - 1))" "$((loudness + 1))"
    Measure "$file" reverse trim 0 0.002
    Expect 'Pk lev dB' -200 -45 # or it ends with a click
done
exit $failed
