#!/usr/bin/env bash
# Plays the real window with the mouse, one word at a time, without a screen: for evenings as a new player would have them (docs/evenings.md).
#
#   tools/evening.sh FOLDER start|stop|look|log
#   tools/evening.sh FOLDER click X Y [SECONDS] | double X Y | press X Y SECONDS | drag X1 Y1 X2 Y2 [SECONDS]
#   tools/evening.sh FOLDER type TEXT | key NAME | wheel X Y up|down | wait SECONDS
#
# FOLDER keeps the player's data and the pictures: a new one is a newcomer. Each word takes a picture of the whole screen and prints its name;
# positions are pixels of it. Between two words the game stands still. Several players can play at once, each in a folder of his own.
# It takes xvfb, xdotool and imagemagick, which it installs on Debian. The first start builds the game.
[ $# -ge 2 ] || { sed -n '2,11s/^# \{0,1\}//p' "$0"; exit 1; }
top=$(cd "$(dirname "$0")/.." && pwd)
mkdir -p "$1/pictures"
folder=$(cd "$1" && pwd)
word=$2
shift 2
export DISPLAY=":1$(cksum <<<"$folder" | cut -c1-3)" XDG_DATA_HOME="$folder"
process=$(cat "$folder/process" 2>/dev/null)

is_there() { [ -n "$process" ] && kill -0 "$process" 2>/dev/null; }

picture() {
    local file
    file="$folder/pictures/$(printf %04d $(($(ls "$folder/pictures" | wc -l) + 1))).png"
    import -window root "$file"
    echo "$file"
}

hold() { xdotool mousemove "$1" "$2" sleep 0.1 mousedown 1 sleep 0.1; }

if [ "$word" = start ]; then
    ! is_there || { echo "The game is running already."; exit 1; }
    source "$top/tools/setup.sh"
    if [ -f /etc/debian_version ]; then
        need xvfb /usr/bin/Xvfb "a screen that nobody sees"
        need xdotool /usr/bin/xdotool "moves the mouse"
        need imagemagick /usr/bin/import "takes the pictures"
        install_missing
    fi
    pgrep -f "Xvfb $DISPLAY " >/dev/null || { setsid Xvfb "$DISPLAY" -screen 0 607x1080x24 -nolisten tcp >/dev/null 2>&1 </dev/null & sleep 1; }
    setsid "$top/play" >"$folder/output" 2>&1 </dev/null &
    process=$!
    echo "$process" >"$folder/process"
    while is_there && ! xdotool search --name "Vael Fleet" >/dev/null 2>&1; do sleep 0.5; done
    sleep 6
elif [ "$word" = log ]; then
    cat "$folder/VaelFleet/error.log" 2>/dev/null
    exit 0
else
    is_there || { echo "The game is not running."; tail -n 5 "$folder/output" 2>/dev/null; exit 1; }
    kill -CONT "$process"
    case $word in
    stop)
        xdotool search --name "Vael Fleet" windowclose
        sleep 2
        kill "$process" 2>/dev/null
        rm "$folder/process"
        exit 0
        ;;
    look) sleep 0.3 ;;
    click) hold "$1" "$2"; xdotool mouseup 1; sleep "${3:-1.5}" ;;
    double) xdotool mousemove "$1" "$2" click --repeat 2 --delay 120 1; sleep 1.5 ;;
    press) hold "$1" "$2"; sleep "$3"; picture; xdotool mouseup 1; sleep 0.7 ;;
    drag)
        hold "$1" "$2"
        for step in $(seq 12); do xdotool mousemove $(($1 + ($3 - $1) * step / 12)) $(($2 + ($4 - $2) * step / 12)) sleep 0.03; done
        sleep 0.15
        xdotool mouseup 1
        sleep "${5:-1}"
        ;;
    type)
        # Letters that no keyboard has take the place of a key for a moment, and the game must see each of them there.
        xdotool type --delay "$([[ $1 == *[![:ascii:]]* ]] && echo 800 || echo 60)" "$1"
        sleep 0.6
        ;;
    key) xdotool key "$1"; sleep 1 ;;
    wheel) xdotool mousemove "$1" "$2" click --repeat 5 --delay 60 "$([ "$3" = up ] && echo 4 || echo 5)"; sleep 0.8 ;;
    wait) sleep "$1" ;;
    *) echo "There is no word \"$word\"." ;;
    esac
fi
picture
kill -STOP "$process"
