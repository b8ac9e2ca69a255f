-- The base earns money while the player is away: so much for each step of time, up to some hours.
Income = {}

function Income.Step() return ConfigMisc._.SettlementMoney * ZTWorldData.playerBase.level end

-- Since the last time that something was collected.
local function minutes()
    local since = tonumber(VaelDateTime.DateTimeToTimestamp(ZTWorldData.scStates:GetTime("SettlementTime")))
    return math.max(0, (tonumber(VaelNetworkTime.timeTS) - since) // 60000)
end

-- For whoever finds nothing to collect.
function Income.Note()
    local hours, step = ConfigMisc._.SettlementMaxHoursAccumulate.value, ConfigMisc._.SettlementNextMinuts.value
    local money = Amount(Income.Step() * (hours * 60 // step))
    return VaelLocalization.FormatUI("Lobby", "IncomeNote", money, ("%g"):format(hours), Income.Step(), math.ceil(step - minutes() % step))
end

function Income.Waiting()
    local most = ConfigMisc._.SettlementMaxHoursAccumulate.value * 60
    local steps = math.min(minutes(), most) // ConfigMisc._.SettlementNextMinuts.value
    return math.floor(steps) * Income.Step()
end

-- True when there was something to collect.
function Income.Collect()
    -- The server tells only with its answer that the income begins anew.
    if Income.request and not Income.request.isRsp then return end
    local money = Income.Waiting()
    if money == 0 then return end
    Income.request = DataAPI.Settlement_Collect(AccountChange.New(AccountType.Money, money), false)
    if Income.request.isError then return end
    ZTAudioPlayer.PlayOneShot("Coins")
    return true
end
