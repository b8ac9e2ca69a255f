-- Runs first in every machine. Gives back what C# calls: error handler, traceback, one step of collection, member look-up, nothing, a walk.

local getinfo, traceback, type, tostring = debug.getinfo, debug.traceback, type, tostring

-- C# cannot raise a Lua error itself. It leaves the text as a value to be closed, and closing a text raises it.
local text = getmetatable("")
text.__close = error
text.__metatable = "text"

local function onError(value)
    local message = tostring(value)
    if not message:find("^[^\n]-:%d+: ") then
        -- A fault inside a C# function knows no place of its own: name the script line that called it.
        for level = 2, 20 do
            local caller = getinfo(level, "Sl")
            if not caller then break end
            if caller.currentline > 0 then
                message = caller.short_src .. ":" .. caller.currentline .. ": " .. message
                break
            end
        end
    end
    return message .. "\0" .. traceback(nil, 2)
end

-- Modules come from where all scripts come from, never from a folder of this computer.
local find = _find
_find = nil
package.searchers = { package.searchers[1], find }
package.path, package.cpath, package.loadlib = "", "", nil
dofile, loadfile = nil, nil

-- Nor do scripts touch the player's files and programs, or the inner parts that C# relies on.
local function keep(library, names)
    for name in pairs(library) do
        if not names:find(name, 1, true) then library[name] = nil end
    end
end
io, package.loaded.io = nil, nil
keep(os, "time clock date difftime")
keep(debug, "traceback getinfo getlocal getupvalue sethook gethook")

-- What scripts print stands in the game's log.
local write = _print
_print = nil
function print(...)
    local words = table.pack(...)
    for i = 1, words.n do words[i] = tostring(words[i]) end
    write(table.concat(words, "\t"))
end

-- Chance in scripts belongs to the battle: the same seed gives the same one. Lua's own begins somewhere else in every run.
local draw, floor = _draw, math.floor
_draw = nil
function math.random(low, high)
    if not low then return (draw() >> 11) * 2.0 ^ -53 end
    if not high then low, high = 1, low end
    low, high = floor(low), floor(high)
    if low > high then error("math.random: nothing lies between " .. low .. " and " .. high, 2) end
    return low + (draw() >> 1) % (high - low + 1)
end
function math.randomseed() end

-- Text only: the machine trusts precompiled code blindly, and bad code ends the program.
local loadAny = load
function load(code, name, _, ...) return loadAny(code, name, "t", ...) end

-- Names that scripts of older Lua versions use.
unpack = table.unpack
loadstring = load
table.getn = function(t) return #t end
math.pow = function(x, y) return x ^ y end

-- Vectors and colours are tables, so that scripts compute with them at full speed. A $ stands for each field in turn.
local function vector(name, fields)
    local function each(form, joint)
        local parts = {}
        for i, field in ipairs(fields) do parts[i] = form:gsub("%$", field) end
        return table.concat(parts, joint)
    end
    local code = [[
        local class, setmetatable, type, sqrt, abs = {}, setmetatable, type, math.sqrt, math.abs
        class.__index = class
        function class.New(]] .. each("$", ",") .. [[)
            return setmetatable({]] .. each("$=$ or 0", ",") .. [[}, class)
        end
        function class.__add(a, b) return setmetatable({]] .. each("$=a.$+b.$", ",") .. [[}, class) end
        function class.__sub(a, b) return setmetatable({]] .. each("$=a.$-b.$", ",") .. [[}, class) end
        function class.__unm(a) return setmetatable({]] .. each("$=-a.$", ",") .. [[}, class) end
        function class.__mul(a, b)
            if type(a) == "number" then a, b = b, a end
            if type(b) == "number" then return setmetatable({]] .. each("$=a.$*b", ",") .. [[}, class) end
            return setmetatable({]] .. each("$=a.$*b.$", ",") .. [[}, class)
        end
        function class.__div(a, b) return setmetatable({]] .. each("$=a.$/b", ",") .. [[}, class) end
        function class.__eq(a, b) return ]] .. each("abs(a.$-b.$)<0.00001", " and ") .. [[ end
        function class.__tostring(a) return "(" .. ]] .. each("a.$", " .. ', ' .. ") .. [[ .. ")" end
        function class:Clone() return setmetatable({]] .. each("$=self.$", ",") .. [[}, class) end
        function class.Lerp(a, b, t) return setmetatable({]] .. each("$=a.$+(b.$-a.$)*t", ",") .. [[}, class) end
        function class.Dot(a, b) return ]] .. each("a.$*b.$", "+") .. [[ end
        function class.Distance(a, b) return (a - b):Length() end
        function class:Length() return sqrt(]] .. each("self.$*self.$", "+") .. [[) end
        function class:Normalized()
            local length = self:Length()
            return length > 0 and self / length or class.New()
        end
        return setmetatable(class, { __call = function(_, ...) return class.New(...) end })
    ]]
    _G[name] = load(code, "=" .. name)()
end

vector("Vector2", { "x", "y" })
vector("Vector3", { "x", "y", "z" })
vector("Vector4", { "x", "y", "z", "w" })
vector("Color", { "r", "g", "b", "a" })
local newColor = Color.New
function Color.New(r, g, b, a) return newColor(r, g, b, a or 1) end

return onError,
    function() return traceback(nil, 2) end,
    function() collectgarbage("step", 0) end,
    function(owner, name) return owner[name] end,
    function() end,
    function(pairs, length)
        -- Over a copy, so that a loop over all ships may destroy some of them.
        local i = -1
        return function()
            i = i + 2
            if i < length then return pairs[i], pairs[i + 1] end
        end
    end
