# Installs what is missing and builds; ./play and ./test begin with it.
#     source tools/build.sh; Build PRESET TARGET…
set -euo pipefail
cd "$(dirname "${BASH_SOURCE[0]}")/.."

Stop() {
    echo "$*" >&2
    exit 1
}

InstallPackages() {
    local wanted missing
    wanted=$(sed '/^#/d; /^$/d' tools/packages.txt)
    mapfile -t missing < <(comm -23 <(sort <<<"$wanted") \
        <(dpkg-query -W -f='${db:Status-Status} ${Package}\n' $wanted 2>/dev/null | sed -n 's/^installed //p' | sort -u))
    [ ${#missing[@]} -gt 0 ] || return 0
    echo "installing ${missing[*]}"
    local sudo=
    [ "$(id -u)" = 0 ] || sudo=sudo
    local log
    log=$(mktemp)
    { $sudo apt-get update -q && DEBIAN_FRONTEND=noninteractive $sudo apt-get install -qy "${missing[@]}"; } >"$log" 2>&1 ||
        { tail -n 5 "$log" >&2; Stop "Some packages could not be installed: the lines above say why."; }
}

Build() {
    local preset=$1
    shift
    InstallPackages
    [ -f "build/$preset/build.ninja" ] || cmake --preset "$preset" >/dev/null || Stop "The build could not be set up."
    echo "building"
    cmake --build "build/$preset" -j "${JOBS:-$(nproc)}" --target "$@" -- --quiet 2>&1 | sed '/^-- /d; /^ninja: no work/d' ||
        Stop "The game could not be built."
}
