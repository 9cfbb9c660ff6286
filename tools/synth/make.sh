#!/usr/bin/env bash
# Makes the sound of a recipe and measures it: make.sh SYNTH SOUNDS_FOLDER RECIPE OUTPUT_FOLDER
# What was made is kept under a name that follows from its sources, for all builds on this machine.
set -eu
tools=$(dirname "$0") cache=${XDG_CACHE_HOME:-$HOME/.cache}/tileblast-sounds
kept=$cache/$(cat "$tools"/*.{cpp,h,sh} "$2/instruments.sound" "$2/classes.txt" "$3" | sha256sum | cut -d ' ' -f 1)
if ! cp "$kept"/*.ogg "$4" 2>/dev/null; then
    mkdir -p "$cache"
    find "$cache" -mindepth 1 -maxdepth 1 -mtime +30 -exec rm -rf {} + 2>/dev/null || true # others come and go meanwhile
    made=$(mktemp -d -p "$cache")
    trap 'rm -rf "$made"' EXIT
    "$1" "$2" "$3" "$made"
    "$tools/check.sh" "$2" "$3" "$made"
    cp "$made"/*.ogg "$4"
    mv -T "$made" "$kept" 2>/dev/null || true # or another build was faster
fi
touch -c "$kept"
