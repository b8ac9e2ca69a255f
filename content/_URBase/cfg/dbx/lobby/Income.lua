-- The base earns money while the player is away: so much for each step of time, up to some hours.
Income = { money = 10 }

function Income.Step() return Income.money * ZTWorldData.playerBase.level end

function Income.Note()
    local hours = ConfigMisc._.SettlementMaxHoursAccumulate.value
    local money = Income.Step() * (hours * 60 // ConfigMisc._.SettlementNextMinuts.value)
    return VaelLocalization.FormatUI("Lobby", "IncomeNote", VaelAmount.FormatThousandSeparated(math.floor(money)), math.floor(hours))
end

function Income.Waiting()
    local since = tonumber(VaelDateTime.DateTimeToTimestamp(ZTWorldData.scStates:GetTime("SettlementTime")))
    local minutes = (tonumber(VaelNetworkTime.timeTS) - since) // 60000
    local most = ConfigMisc._.SettlementMaxHoursAccumulate.value * 60
    local steps = math.max(0, math.min(minutes, most)) // ConfigMisc._.SettlementNextMinuts.value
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
