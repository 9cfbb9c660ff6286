#!/usr/bin/env bash
# Puts windows on one page, as the player sees them:
#
#     tools/windows.sh page.png                                      every window, in English
#     tools/windows.sh -l German page.png LogInWindow BuyLiveWindow  some of them in another language
#     tools/windows.sh -l all -s all page.png BuyLiveWindow          one in all languages and shapes of screens
#
# -l and -s also take lists, such as "German Russian" and "720x1600 960x1280". What can't be opened is named and left out,
# and so are texts that are too small to be read or run into a button.
set -euo pipefail
languages=English sizes=720x1280
while getopts l:s: option; do
    case $option in
        l) languages=$OPTARG ;;
        s) sizes=$OPTARG ;;
        *) exit 2 ;;
    esac
done
shift $((OPTIND - 1))
[ $# -gt 0 ] || { sed -n '2,9s/^#//p' "$0" >&2; exit 2; }
page=$(realpath -m "$1")
shift
source "$(dirname "$0")/build.sh"
[ "$languages" != all ] || languages=$(grep -oP '^    \{"[\w-]+", "\K\w+' game/app/texts/LanguageType.h | xargs)
[ "$sizes" != all ] || sizes="720x1280 720x1600 960x1280"
source tools/windowlist.sh
mapfile -t windows < <(if [ $# -gt 0 ]; then printf '%s\n' "$@"; else ListWindows | sort; fi)
Build dev tileblast assets >&2
folder=$(mktemp -d)
trap 'rm -rf "$folder"' EXIT

# Those that need a level may change it, so each gets a board of its own; the others share the map.
Look() {
    local name=$1
    [[ $sizes != *\ * ]] || name+=-$size
    [[ $languages != *\ * ]] || name+=-$language
    echo "look $1 $folder/$name.png"
}
for size in $sizes; do
    for language in $languages; do
        {
            Begin "$size"
            printf 'language %s\nopen MapScene\nwait 8\n' "$language"
            for window in "${windows[@]}"; do
                NeedsLevel "$window" || Look "$window"
            done
            for window in "${windows[@]}"; do
                ! NeedsLevel "$window" || { printf 'open GameScene\nwait 5\n' && Look "$window"; }
            done
        } | build/dev/tileblast --offscreen --data "$folder/$size$language" --drive - 2>&1 | sed '/^info: /d' >&2
    done
done
shopt -s nullglob
pictures=("$folder"/*.png)
[ ${#pictures[@]} -gt 0 ] || Stop "There is nothing to show."
columns=$(awk -v n=${#pictures[@]} 'BEGIN { print int(n < 8 ? n : n < 60 ? 8 : 1 + sqrt(1.75 * n)) }') # about a square
montage -font build/dev/assets/fonts/latin.otf -pointsize 15 -fill white -background '#404040' -label '%t' \
    "${pictures[@]/%/[270x480]}" -tile "${columns}x" -geometry 270x480+6+6 "$page"
