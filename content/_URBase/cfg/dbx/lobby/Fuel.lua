-- Battles cost fuel, and it comes back by itself.
Fuel = {}

function Fuel.Price() return math.floor(ConfigMisc._.BattleFuelCost.value) end

-- Minutes until there is so much.
function Fuel.Minutes(amount)
    local info = ZTWorldData.playerInfo
    return math.max(0, amount - info.fuel) * math.floor(ConfigMisc._.FuelIncreaseMinutes.value)
end

function Fuel.Note()
    local minutes = Fuel.Minutes(ZTWorldData.playerInfo.maxFuel)
    if minutes == 0 then return VaelLocalization.GetUI("Lobby", "FuelFull") end
    return VaelLocalization.FormatUI("Lobby", "FuelNote", Fuel.Time(minutes))
end

function Fuel.Time(minutes)
    if minutes < 60 then return VaelLocalization.FormatUI("Lobby", "Minutes", minutes) end
    return VaelLocalization.FormatUI("Lobby", "Hours", minutes // 60, minutes % 60)
end
