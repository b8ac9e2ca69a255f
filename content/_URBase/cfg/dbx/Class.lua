-- Classes for scripts:
--     Patrol = Class("Patrol")
--     function Patrol:Init(speed) self.speed = speed end
--     local ship = Patrol:New(12)
-- A class built on another one calls the other's functions as Base.Name(self, ...).

function Class(name, base)
    local class = setmetatable({ className = name, base = base }, base)
    class.__index = class
    function class:New(...)
        local object = setmetatable({}, self)
        if object.Init then object:Init(...) end
        return object
    end
    return class
end

-- The value at a dotted global path, such as "Code2Lua.Panel", or nil.
function FindGlobal(path)
    local at = _G
    for name in path:gmatch("[^.]+") do
        at = type(at) == "table" and rawget(at, name) or nil
    end
    return at
end

-- Whether an object is of the class with this name, or of one built on it.
function IsInstanceOfTypeWithTypeName(name, object)
    local class = getmetatable(object)
    while class do
        if class.className == name then return true end
        class = class.base
    end
    return false
end
