#!/usr/bin/env bash
# Puts what a player sees in a season on one page, as a shop would show it:
#
#     tools/season.sh halloween page.png [LANGUAGE]
set -euo pipefail
[ $# -ge 2 ] || { sed -n '2,4s/^#//p' "$0" >&2; exit 2; }
season=$1 page=$(realpath -m "$2") language=${3:-English}

source "$(dirname "$0")/build.sh"
Build dev tileblast assets >&2
folder=$(mktemp -d)
trap 'rm -rf "$folder"' EXIT
Play() { build/dev/tileblast --offscreen --data "$folder/$1" --drive - 2>&1 | sed '/^info: /d' >&2; }

Play start <<END
season $season
language $language
open LoadScene
wait 2
shot $folder/1.png
END
# After eight levels nothing opens by itself in front of the map, and later ones have no lessons.
Play game <<END
seed 4
season $season
language $language
win 8
coins 1250
open MapScene
wait 14
shot $folder/2.png
win 47
open LevelPreviewWindow
wait 1.5
shot $folder/3.png
open GameScene
wait 9
play 3
wait 1
shot $folder/4.png
goals
play 1
wait 17
shot $folder/5.png
END
for picture in "$folder"/?.png; do
    convert "$picture" \( +clone -alpha extract -fill black -colorize 100 -fill white -draw 'roundrectangle 0,0 719,1279 48,48' \) \
        -alpha off -compose CopyOpacity -composite "$picture"
done
montage "$folder"/?.png -background "$(convert "$folder/1.png" -alpha off -crop 720x200+0+0 -resize 1x1 txt:- | grep -o '#[0-9A-F]\{6\}' | head -1)" \
    -tile 5x1 -geometry 480x+20+40 "$page"
