-- While scripts are written, one of them may never end, and the game would stand still without a word.

local frame, sethook, error = _frame, debug.sethook, error
local create, resume, close = coroutine.create, coroutine.resume, coroutine.close
_frame = nil

-- So many steps in one frame take more than a second.
local every, most = 1000000, 500
local current, count
local function look()
    if frame() ~= current then current, count = frame(), 0 end
    count = count + 1
    if count > most then
        count = 0
        error("the script does not end", 2)
    end
end

sethook(look, "", every)

-- Each coroutine has a hook of its own.
function coroutine.create(body)
    local thread = create(body)
    sethook(thread, look, "", every)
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
