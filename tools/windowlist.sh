# Which windows there are, and what they need; see windows.sh and films.sh.
ListWindows() {
    grep -rL '<Templates>' game --include='*Window*.xml' | xargs basename -s .xml
    grep -rhoP ' template="\K\w*Window\w*' game --include='*.xml' | grep -v CollectWindow # only coins fly there
}

NeedsLevel() {
    local -r templates=$(find game -name "$1.xml" -exec cat {} + && grep -rh "template=\"$1\"" game)
    [[ $templates == *'needs="level"'* ]]
}

# A player who has seen most of the game, on a screen of this size.
Begin() { printf 'seed 1\nwin 19\ncoins 1250\nsize %s\n' "${1/x/ }"; }
