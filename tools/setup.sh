# What a machine needs for ./play and ./test, which both source this file. It says nothing when all is there.

if ! command -v dotnet >/dev/null; then
    echo "The .NET 10 SDK is missing. Its installer and packages are at https://dot.net" >&2
    exit 1
fi
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_CLI_UI_LANGUAGE=en DOTNET_SKIP_WORKLOAD_INTEGRITY_CHECK=1
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1 # or the SDK would need a system package of languages

# An account without a home folder keeps its game here, and the SDK what it needs.
if ! { mkdir -p "$HOME" && [ -w "$HOME" ]; } 2>/dev/null; then
    export HOME=$PWD/build/home
    mkdir -p "$HOME" 2>/dev/null || true
fi

# need PACKAGE FILE "WHAT FOR": notes a Debian package whose file is not there.
# Looking for the file takes no time; asking the package manager would delay each start.
missing=()
need() {
    compgen -G "$2" >/dev/null && return
    echo "Missing system package: $1 ($3)" >&2
    missing+=("$1")
}

install_missing() {
    [ ${#missing[@]} -gt 0 ] || return 0
    local run=env
    if [ "$(id -u)" != 0 ]; then
        if ! sudo -n true 2>/dev/null; then
            echo "Please install what is missing:  sudo apt-get install ${missing[*]@Q}" >&2
            exit 1
        fi
        run="sudo -n"
    fi
    echo "Installing ${missing[*]}" >&2
    if ! { $run apt-get update -qq &&
        $run DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}"; } >/dev/null; then
        echo "That failed. Please install by hand:  apt-get install ${missing[*]@Q}" >&2
        exit 1
    fi
}

# need_packages play|test: on Debian and its relatives, installs what the game or its tests lack.
need_packages() {
    [ -f /etc/debian_version ] || return 0
    need libssl3 "/usr/lib/*/libssl.so.3" "the SDK loads libraries with it"
    need ca-certificates /etc/ssl/certs/ca-certificates.crt "tells the SDK whom to trust"
    need libegl1 "/usr/lib/*/libEGL.so.1" "finds the graphics driver"
    need libgl1 "/usr/lib/*/libGL.so.1" "OpenGL"
    need libgl1-mesa-dri "/usr/lib/*/dri/*_dri.so" "draws, also where there is no graphics card"
    if [ "$1" = test ]; then
        need openssl /usr/bin/openssl "tests compare our encryption with it"
        command -v node >/dev/null || need nodejs /usr/bin/node "runs the server that tests talk to"
        command -v npm >/dev/null || need npm /usr/bin/npm "installs that server"
    else
        need libx11-6 "/usr/lib/*/libX11.so.6" "opens the window"
        need libxext6 "/usr/lib/*/libXext.so.6" "opens the window"
        need libxcursor1 "/usr/lib/*/libXcursor.so.1" "shows the pointer"
        need libxi6 "/usr/lib/*/libXi.so.6" "reads mouse and touch screen"
        need libxrandr2 "/usr/lib/*/libXrandr.so.2" "knows the size of the desktop"
        need "^libasound2[t64]*$" "/usr/lib/*/libasound.so.2" "plays sounds; newer systems have another name for it"
    fi
    install_missing
}

# need_own_build: in a folder of your own, what "sudo ./play" has built belongs to root, and only root could build again.
need_own_build() {
    if [ -O . ] && [ -e src/Client/obj ] && [ ! -w src/Client/obj ]; then
        echo "The last build isn't yours, as after \"sudo ./play\". Please make it yours:  sudo chown -R $(id -un) '$PWD'" >&2
        exit 1
    fi
}
