# Installs what is missing and builds; ./play and ./test begin with it.
#     source tools/build.sh; Build PRESET TARGET…
# With STRICT=ON, as .ci/run has it, a warning stops the build: other compilers warn of other things.
set -euo pipefail
cd "$(dirname "$(readlink -f "${BASH_SOURCE[0]}")")/.."

Stop() {
    echo "$*" >&2
    exit 1
}
StopHere() {
    Stop "$1
The game is built on Debian 12 and newer; elsewhere it needs what tools/packages.txt lists."
}

# One line that counts up, where somebody sees it.
Show() { [ ! -t 2 ] || printf '\r\e[K%s' "$1" >&2; }

Install() {
    local sudo=
    if [ "$(id -u)" != 0 ]; then
        command -v sudo >/dev/null || Stop "Ask an administrator to install: $*"
        sudo=sudo
    fi
    $sudo apt-get update -q || true # another one may be at it; what it lacks, the next line tells
    # Where an installation was cut off in its middle, apt refuses to do anything until this has been done.
    $sudo env DEBIAN_FRONTEND=noninteractive dpkg --configure -a || true
    # The progress has a descriptor of its own: apt closes it for the packages' scripts, and they need their output.
    $sudo env DEBIAN_FRONTEND=noninteractive sh -c \
        'exec apt-get install -qy -o DPkg::Lock::Timeout=600 -o APT::Status-Fd=3 "$@" 3>&1' install "$@"
}

InstallPackages() { # those of tools/packages.txt, and others
    command -v apt-get >/dev/null || return 0 # then the build tells what is missing
    local wanted missing log
    wanted=$(sed '/^#/d; /^$/d' tools/packages.txt; printf '%s\n' "$@")
    mapfile -t missing < <(comm -23 <(sort <<<"$wanted") \
        <(dpkg-query -W -f='${db:Status-Status} ${Package}\n' $wanted 2>/dev/null | sed -n 's/^installed //p' | sort -u))
    [ ${#missing[@]} -gt 0 ] || return 0
    echo "installing ${missing[*]} and what they need; the first time this takes some minutes"
    log=$(mktemp)
    # Whoever presses Ctrl-C still waits until apt has finished what it has begun, and sees how far it is.
    trap 'Show "" && rm "$log" && Stop "Stopped. The next start goes on from here."' INT
    Install "${missing[@]}" 2>&1 | tee -i "$log" | {
        trap '' INT
        while IFS=: read -r kind _ percent _; do
            case $kind in
                dlstatus) Show "downloading ${percent%.*} %" ;;
                pmstatus) Show "installing ${percent%.*} %" ;;
            esac
        done
    } || {
        Show ""
        grep -v '^..status:' "$log" | tail -n 5 >&2
        rm "$log"
        StopHere "Some packages could not be installed: the lines above say why."
    }
    trap - INT
    Show ""
    rm "$log"
}

Build() {
    local preset=$1 lock
    shift
    InstallPackages
    mkdir -p "build/$preset" && [ -w "build/$preset" ] ||
        Stop "Nothing can be written to $PWD/build. After a start with sudo, this helps: sudo rm -r '$PWD/build'"
    exec {lock}>"build/$preset/lock" # two at once would take each other's half-written files
    flock -n "$lock" || { echo "waiting for another build" && flock "$lock"; }
    # In a folder that was moved or copied it would build what lay in the old one.
    grep -qsxF "CMAKE_HOME_DIRECTORY:INTERNAL=$PWD" "build/$preset/CMakeCache.txt" ||
        rm -f "build/$preset/"{CMakeCache.txt,build.ninja}
    if [ ! -f "build/$preset/build.ninja" ] || [ -n "${STRICT:-}" ]; then
        cmake --preset "$preset" -D CMAKE_COMPILE_WARNING_AS_ERROR="${STRICT:-OFF}" >/dev/null ||
            StopHere "The build could not be set up."
    fi
    echo "building"
    NINJA_STATUS='@%f of %t@' cmake --build "build/$preset" -j "${JOBS:-$(nproc)}" --target "$@" 2>&1 |
        while IFS= read -r line; do
            case $line in
                @*@*) line=${line#@} && Show "built ${line%%@*}" ;;
                "-- "* | "ninja: no work"*) ;;
                *) Show "" && echo "$line" ;;
            esac
        done || Stop "The game could not be built."
    exec {lock}>&-
    Show ""
}
