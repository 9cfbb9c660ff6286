#!/usr/bin/env bash
# Films how windows open, close and hand over to the next, tick by tick, and puts it all on one page:
#
#     tools/films.sh page.png                    every window
#     tools/films.sh page.png LogInWindow        one of them
#
# Above each name a window opens, or one of its buttons is pressed and leads away from it; a button that doesn't is left
# out. What brightens between two windows, or from one tick to the next, is named.
set -euo pipefail
[ $# -gt 0 ] || { sed -n '2,8s/^#//p' "$0" >&2; exit 2; }
page=$(realpath -m "$1")
shift
source "$(dirname "$0")/build.sh"
source tools/windowlist.sh
mapfile -t windows < <(if [ $# -gt 0 ]; then printf '%s\n' "$@"; else ListWindows | sort; fi)
Build dev tileblast assets >&2
folder=$(mktemp -d)
trap 'rm -rf "$folder"' EXIT

Film() { # each window in a game of its own, since buttons change it
    local scene=MapScene
    ! NeedsLevel "$1" || scene=GameScene
    { Begin 135x240 && printf 'open %s\nwait 8\nways %s %s\n' "$scene" "$1" "$folder"; } |
        nice build/dev/tileblast --offscreen --data "$folder/$1" --drive - 2>&1 | sed '/^info: /d' >&2
}
export folder
export -f Film NeedsLevel Begin
printf '%s\n' "${windows[@]}" | xargs -P "${JOBS:-4}" -I{} bash -c 'Film {}'
shopt -s nullglob
films=("$folder"/*.png)
[ ${#films[@]} -gt 0 ] || Stop "There is nothing to show."

# As large as one page allows: montage makes none of more than a hundred million pixels.
count=${#films[@]} columns=1
while
    width=$((9500 / columns < 2700 ? 9500 / columns : 2700))
    [ $(((count + columns - 1) / columns * (width / 4 + 40))) -gt 9500 ]
do
    columns=$((columns + 1))
done
montage -font build/dev/assets/fonts/latin.otf -pointsize 20 -fill white -background '#404040' -label '%t' \
    "${films[@]/%/[${width}x]}" -tile "${columns}x" -geometry +6+6 -gravity NorthWest "$page"
