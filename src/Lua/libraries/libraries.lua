-- Libraries that scripts ask for by these names.

-- Bit operations on 32 bits; results are signed.
local function signed(n)
    n = n & 0xffffffff
    return n < 0x80000000 and n or n - 0x100000000
end
local function bits(n) return math.tointeger(n) or math.floor(n) end
local function fold(operation)
    return function(first, ...)
        local result = bits(first)
        for _, n in ipairs({ ... }) do result = operation(result, bits(n)) end
        return signed(result)
    end
end

bit = {
    tobit = function(n) return signed(bits(n)) end,
    bnot = function(n) return signed(~bits(n)) end,
    band = fold(function(a, b) return a & b end),
    bor = fold(function(a, b) return a | b end),
    bxor = fold(function(a, b) return a ~ b end),
    lshift = function(n, by) return signed(bits(n) << (by & 31)) end,
    rshift = function(n, by) return signed((bits(n) & 0xffffffff) >> (by & 31)) end,
    arshift = function(n, by) return signed(signed(bits(n)) // (1 << (by & 31))) end,
    rol = function(n, by)
        n, by = bits(n) & 0xffffffff, by & 31
        return signed((n << by) | (n >> (32 - by)))
    end,
    ror = function(n, by) return bit.rol(n, -by & 31) end,
    tohex = function(n) return ("%08x"):format(bits(n) & 0xffffffff) end,
}
package.loaded.bit = bit

-- These have no functions yet: none of our scripts needs one.
for _, library in ipairs({ "pb", "lpeg", "socket.core" }) do
    package.loaded[library] = setmetatable({}, {
        __index = function(_, name) error(library .. "." .. tostring(name) .. " is not supported", 2) end,
    })
end
