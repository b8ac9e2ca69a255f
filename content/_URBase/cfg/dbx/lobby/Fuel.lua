-- Battles cost fuel, and it comes back by itself.
Fuel = {}

local function now() return tonumber(VaelNetworkTime.timeTS) end
-- In whole milliseconds; a little too long rather than too short for the server.
local function period() return math.ceil(ConfigMisc._.FuelIncreaseMinutes.value * 60000) end
local function last() return tonumber(VaelDateTime.DateTimeToTimestamp(ZTWorldData.playerInfo.fuelRefreshTime)) or now() end

function Fuel.Price() return math.floor(ConfigMisc._.BattleFuelCost.value) end

-- Minutes until there is so much.
function Fuel.Minutes(amount)
    local missing = amount - ZTWorldData.playerInfo.fuel
    if missing <= 0 then return 0 end
    return math.max(1, math.ceil((missing * period() - (now() - last())) / 60000))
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

-- Takes what time has brought: fuel, a new day, a new week. The bar of the lobby asks for it once a minute.
function Fuel.Refresh()
    local info = ZTWorldData.playerInfo
    local steps, room = math.floor((now() - last()) / period()), info.maxFuel - info.fuel
    local gained = math.max(0, math.min(steps, room))
    -- While boxes have filled the tank beyond its size, time brings nothing, and none of it is kept for later.
    if room >= 0 then steps = gained end
    if not GameClient.allowDataAPI or (steps <= 0 and not info.needDailyReset and not info.needWeekReset) then return end

    local body = GameClient.GenReqJson()
    if steps > 0 then
        info:AS_FuelRefresh(gained, VaelDateTime.TimestampToDateTime(("%d"):format(last() + steps * period())), body)
    end
    if info.needDailyReset then info:AS_DailyRefresh(body) end
    if info.needWeekReset then info:AS_WeeklyRefresh(body) end
    GameClient.ANRequestManager:Add("playerInfo.refresh", body)
end
