#!/usr/bin/env bash
# Makes folders that can be handed out, one for each system: tools/release.sh [linux-x64 win-x64 osx-arm64 ...]
# With KEY=file.pem the tables, texts and scripts come in signed bundles, which a web server can bring up to date later: docs/release.md.
# "KEY=file.pem tools/release.sh update" makes such an update alone.
# Each holds a single program that needs nothing installed, its native libraries, the content, and the licences of what is in it.
set -e
cd "$(dirname "$0")/.."
source tools/setup.sh
[ $# -gt 0 ] || set -- linux-x64 win-x64 osx-arm64 osx-x64

if [ "$1" = update ] && [ ! -f "$KEY" ]; then
    echo "KEY has to name the key of the release: games take nothing that another one has signed." >&2
    exit 1
fi

if [ -n "$KEY" ]; then
    pack() { dotnet run -c Release --project tools/ContentBuild -- bundles "$1" "$KEY"; }

    # New scripts and tables don't fit an older program or its templates. So each release has updates of its own, in a folder with its name.
    if ! release=$(git describe --tags --abbrev=0 --match 'release-*'); then
        echo "This release needs a name: git tag release-1" >&2
        exit 1
    fi
    same=(src content ':!*.md')
    [ "$1" != update ] || same+=(':!content/'{_URBase,art,bundles.txt,Data,loading,sounds})
    changed=$(git diff --name-only "$release" -- "${same[@]}" && git ls-files -o --exclude-standard -- "${same[@]}")
    if [ -n "$changed" ]; then
        echo "$changed" >&2
        echo "This has changed since $release. Another release needs another name, and an update begins with what was handed out: docs/release.md" >&2
        exit 1
    fi

    pack "build/update/$release/android" >/dev/null
    if [ "$1" = update ]; then
        echo "build/update/$release"
        exit
    fi

    # Nobody can change it once the games are out.
    url=$(grep '^URDownload.URL' content/Data/Net/Server.ini | cut -d = -f 2- | tr -d '"[:space:]')
    if [ -z "$url" ] && grep -q '^Entry.URL *= *local' content/Data/Net/Server.ini; then
        echo "These games would never look for updates: URDownload.URL in content/Data/Net/Server.ini is empty." >&2
        exit 1
    fi

    # The same for the game itself, which the index sees to, but without what is older there.
    bundles=build/bundles
    rm -rf $bundles
    mkdir -p $bundles
    cp "build/update/$release/android/index.list" $bundles
    public=$(pack $bundles | grep '^URData.PublicKey')
fi

# With a mistake in a table the game may not start.
dotnet run -c Release --project tools/Content -- check

for system; do
    folder=build/release/VaelFleet-$system
    # Compiled anew: what an earlier release packed in another way does not run in this one.
    rm -rf "$folder" src/Client/obj/Release/*/"$system"/R2R
    # Composite, the parts of .NET that the game never uses would be in its memory too.
    dotnet publish src/Client -c Release -r "$system" --self-contained true -v:quiet \
        -p:PublishSingleFile=true -p:PublishReadyToRunComposite=false -p:DebugType=none -p:DebugSymbols=false -p:AllowedReferenceRelatedFileExtensions=none \
        "-p:PublishDir=../../$folder/"
    find "$folder" \( -name '*.md' -o -name '*.pdb' -o -name aspnetcorev2_inprocess.dll \) -delete

    if [ -n "$KEY" ]; then
        mkdir -p "$folder/build/content/Android"
        cp -r $bundles "$folder/build/content/Android/URData"
        sed -i.old "s|^URData.PublicKey.*|$public|" "$folder/content/Data/Config/Keys.ini"
        sed -i.old "s|^URDownload.URL.*|URDownload.URL = ${url:+${url%/}/$release/}|" "$folder/content/Data/Net/Server.ini"
        rm "$folder"/content/Data/{Config/Keys,Net/Server}.ini.old
    fi

    mkdir "$folder/licences"
    cp tools/licences/* "$(dirname "$(readlink -f "$(command -v dotnet)")")"/{LICENSE,ThirdPartyNotices}.txt "$folder/licences/"
    echo "$folder  $(du -sh "$folder" | cut -f1)"
done
