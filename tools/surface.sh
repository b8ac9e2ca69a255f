#!/usr/bin/env bash
# Takes the mark "pending" off every type of the script surface that has become complete, and tells what is left.
set -e
cd "$(dirname "$0")/.."
dotnet build src/ScriptSurface -v:quiet -nologo -clp:NoSummary
pending=$(ls -t src/ScriptSurface/obj/*/*/generated/Lua.Generator/LuaGenerator/Pending.g.cs | head -n 1)

for list in src/ScriptSurface/surface/*.txt; do
    # A type lacks something when one of its lines is named in Pending.g.cs.
    awk -v name="$(basename "$list")" '
        FNR == NR { if (match($0, /^\/\/ [^ (]+\([0-9]+\)/)) { split(substr($0, 4, RLENGTH - 4), at, "("); if (at[1] == name) lacks[at[2]] = 1 } next }
        /^[^ #]/ { type = FNR }
        lacks[FNR] { open[type] = 1 }
        { line[FNR] = $0 }
        END { for (i = 1; i <= FNR; i++) { if (!open[i]) sub(/ pending$/, "", line[i]); print line[i] } }
    ' "$pending" "$list" >"$list.new"
    if cmp -s "$list" "$list.new"; then rm "$list.new"; else diff "$list" "$list.new" | sed -n 's/^> /complete: /p'; mv "$list.new" "$list"; fi
done
head -n 1 "$pending"
