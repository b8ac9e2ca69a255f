-- A script that never ends would hold the game for ever, and one that never stops filling its tables the whole computer.
-- Gives back the function that looks at a long call: whoever counts steps runs at half the speed, so C# lets it begin late.

local call, sethook, getinfo, error, memory = _call, debug.sethook, debug.getinfo, error, collectgarbage
local create, resume, close = coroutine.create, coroutine.resume, coroutine.close
_call = nil

-- So many steps take about a second. Memory counts in kilobytes.
local mostSteps, room = 200000000, 512 * 1024
local mostMemory = room

-- Steps until the next look. In a call that lasts, each of them may take long itself.
local many, few = 1000, 100

local current, steps, fault
local function look()
    local id, time = call()
    if id ~= current then current, steps, fault = id, 0, nil end
    local pace = time < 0.1 and many or few
    steps = steps + pace
    if steps > mostSteps or time > 1 then
        -- From here on each step fails, and tells the same, or a pcall in the loop would catch it and go on.
        sethook(look, "", 1)
        local at = getinfo(2, "Sl")
        fault = fault or at.short_src .. ":" .. at.currentline .. ": the script does not end"
        error(fault, 0)
    end
    sethook(look, "", pace)
    if memory("count") > mostMemory then
        mostMemory = memory("count") + room
        error("the script fills the memory", 2)
    end
end

-- Nobody outside can tell which coroutine runs, so each counts from its beginning.
function coroutine.create(body)
    local thread = create(body)
    sethook(thread, look, "", few)
    return thread
end

local function pass(thread, ok, ...)
    if ok then return ... end
    close(thread)
    error((...), 0)
end

function coroutine.wrap(body)
    local thread = coroutine.create(body)
    return function(...) return pass(thread, resume(thread, ...)) end
end

-- A profiler that goes leaves this in its place.
function debug.sethook(hook, ...)
    if hook then sethook(hook, ...) else sethook(look, "", 0) end
end

sethook(look, "", many)
