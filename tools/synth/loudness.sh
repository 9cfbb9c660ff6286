#!/usr/bin/env bash
# How loud recordings are: loudness.sh FILE…
#
# Prints for each its loudness (LUFS, without the gates), how far its loudest 0.4 seconds lie above that, and its peak.
# A level should lie between -21 and -18, with no moment 8 above the rest, and peaks below -1 dB.
set -eu
export LC_ALL=C # where people write 0,5, awk takes 0.5 for 0
for file; do
    heard=$(sox "$file" -n treble 4 1500 0.7071q highpass 38 0.5q stats -w 0.4 2>&1)
    peak=$(sox "$file" -n stats 2>&1 | awk '/^Pk lev/ { print $4 }')
    awk -v peak="$peak" -v file="$file" '
        /^RMS lev/ { loudness = $4 + 2.3 } # two channels count together
        /^RMS Pk/ { loudest = $4 + 2.3 }
        END { printf "%.1f LUFS  +%.1f  peak %s dB  %s\n", loudness, loudest - loudness, peak, file }' <<<"$heard"
done
