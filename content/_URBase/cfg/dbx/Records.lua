-- The records of the game's tables, for scripts. One wrong value costs its own record and is told: never the page, the star map, the battle or what that
-- has brought.

-- Calls it, also in a coroutine. Gives whether it went well, and what came of it. what: the words before the fault in the log.
function Try(what, call, ...)
    local fine, result = xpcall(call, debug.traceback, ...)
    if not fine then VaelLog.Error(what .. ": " .. result) end
    return fine, result
end

-- Most records have a name or a number. The game's classes refuse to be asked for what they don't have.
local function nameOf(record)
    for _, key in ipairs({ "name", "id" }) do
        local isThere, value = pcall(function() return record[key] end)
        if isThere and value then return tostring(value) end
    end
    return "a record"
end

-- Screens ask for the same ones again and again.
local told = setmetatable({}, { __mode = "k" })

-- Calls act(record, key) for each that a table of the game holds; nil for one that can't be read.
function Each(list, act)
    for key, record in pairs(list or {}) do
        local fine, problem = xpcall(act, debug.traceback, record, key)
        if not fine and not told[record] then
            told[record] = true
            VaelLog.Error("Without " .. nameOf(record) .. ": " .. problem)
        end
    end
end

-- What the game gives as a list of its own, as a table from 1 on; keep(item) may leave some out.
function TableOf(list, keep)
    local items = {}
    Each(list, function(item)
        if not keep or keep(item) then items[#items + 1] = item end
    end)
    return items
end

-- The same by this value, the lowest first. Those that share one stay in their order.
function SortBy(list, value)
    local places, values = {}, {}
    for place, item in ipairs(list) do places[item], values[item] = place, value(item) end
    table.sort(list, function(a, b)
        if values[a] ~= values[b] then return values[a] < values[b] end
        return places[a] < places[b]
    end)
    return list
end
