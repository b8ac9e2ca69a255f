-- Waits for scripts that run as Lua threads. C# waits and calls back; until then the thread stands still.

local error, traceback = error, debug.traceback
local create, resume, yield, running = coroutine.create, coroutine.resume, coroutine.yield, coroutine.running
local stop = StopCoroutine

-- What each thread waits for. A thread that nobody holds any more must not live on in here.
local pending = setmetatable({}, { __mode = "k" })

function _resume(thread)
    if not pending[thread] then return end
    pending[thread] = nil
    local ok, message = resume(thread)
    if not ok then error(traceback(thread, message), 0) end
end

local function waiting(start)
    return function(...)
        local thread, isMain = running()
        if isMain then error("only a coroutine can wait", 2) end
        local arguments = { ... }
        arguments[start.arguments + 1] = function() _resume(thread) end
        pending[thread] = start.begin(table.unpack(arguments, 1, start.arguments + 1))
        return yield()
    end
end

WaitForSeconds = waiting({ begin = WaitForSeconds, arguments = 1 })
WaitForSecondsRealtime = waiting({ begin = WaitForSecondsRealtime, arguments = 1 })
WaitForFixedUpdate = waiting({ begin = WaitForFixedUpdate, arguments = 0 })
WaitForEndOfFrame = waiting({ begin = WaitForEndOfFrame, arguments = 0 })
Yield = waiting({ begin = Yield, arguments = 1 })

function StartCoroutine(body)
    local thread = create(body)
    local ok, message = resume(thread)
    if not ok then error(traceback(thread, message), 0) end
    return thread
end

function StopCoroutine(thread)
    local task = pending[thread]
    if task then
        pending[thread] = nil
        stop(task)
    end
end
