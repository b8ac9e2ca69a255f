# What a fresh machine needs for ./play and ./test. Both source this file; it is silent when all is there.

if ! command -v dotnet >/dev/null; then
    echo "The .NET 10 SDK is missing. Its installer and packages are at https://dot.net" >&2
    exit 1
fi
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_CLI_UI_LANGUAGE=en

# need PACKAGE "WHAT FOR" FILE...: notes a Debian package of which no file is there.
# Files are looked up because that takes no time; asking the package manager would delay each start.
missing=()
need() {
    local package=$1 reason=$2
    shift 2
    compgen -G "$1" >/dev/null && return
    echo "Missing system package: $package ($reason)" >&2
    missing+=("$package")
}

install_missing() {
    [ ${#missing[@]} -gt 0 ] || return 0
    local rights=()
    if [ "$(id -u)" != 0 ]; then
        if ! sudo -n true 2>/dev/null; then
            echo "Please install with:  sudo apt-get install ${missing[*]}" >&2
            exit 1
        fi
        rights=(sudo -n)
    fi
    echo "Installing ${missing[*]} ..." >&2
    if ! { "${rights[@]}" apt-get update -qq &&
        "${rights[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}"; } >/dev/null; then
        echo "That failed; please install by hand:  apt-get install ${missing[*]}" >&2
        exit 1
    fi
}

if [ -f /etc/debian_version ]; then
    need libegl1 "opens OpenGL, also without a display" "/usr/lib/*/libEGL.so.1"
    need libgl1 "OpenGL" "/usr/lib/*/libGL.so.1"
    need libgl1-mesa-dri "draws where there is no graphics card" "/usr/lib/*/dri/*_dri.so"
    install_missing
fi
