-- The seats of a type of craft, and who sits in them: a row for each, GUI/Pieces/PilotRow.
PilotSeats = {}

local grey, dark = VaelColor.HexStrToColor("8fa0b8ff"), VaelColor.HexStrToColor("36435aff")

local function word(key, ...) return VaelLocalization.FormatUI("Craft", key, ...) end

-- A seat that the table no longer offers stays while somebody sits there.
function PilotSeats.Show(view, path, unit)
    local seats = {}
    for seat = 0, #unit.slotLevel - 1 do
        if seat < unit.offeredSeats or unit:GetDriverSlotInstall(seat) then seats[#seats + 1] = seat end
    end
    view:List(path, seats, function(row, seat) PilotSeats.ShowSeat(row, unit, seat) end)
end

function PilotSeats.ShowSeat(row, unit, seat)
    local pilot = unit:GetDriverSlotInstall(seat)
    row:Show("Actions/More", pilot ~= nil)
    if pilot then return PilotSeats.ShowPilot(row, unit, seat, pilot) end

    local config, needed = ConfigDriver._, ConfigDriver.OpensAt(seat)
    local isOpen, isLocked = ZTWorldData.playerBase.level >= needed, not unit:IsDriverSlotUnLock(seat)
    row:Text("Text", word("Seat", seat + 1))
    local hasPrice = isLocked and config.SlotUnlockCost[seat].amount > 0
    row:Text("Info", not isOpen and word("OpensAt", needed) or hasPrice and word("SeatCloses") or word("Brings", PilotSeats.Usual(unit)))
    row:Picture("Icon", "icons", isOpen and "pilot" or "lock")
    PilotSeats.Paint(row, isOpen and Colors.gold or dark, isOpen and Colors.white or grey)
    row:Show("Actions/LevelUp", isOpen)
    if not isOpen then return end
    if hasPrice then
        PilotSeats.Offer(row, "OpenSeat", config.SlotUnlockCost[seat]:BindType(unit.name), function(cost) DataAPI.GenericUnits_DriverSlotUnlock(unit.name, seat, cost) end)
        return
    end
    PilotSeats.Offer(row, "Hire", config.CreateRandomCost:BindType(unit.name), function(cost)
        if isLocked then DataAPI.GenericUnits_DriverSlotUnlock(unit.name, seat, config.SlotUnlockCost[seat]) end
        DataAPI.GenericUnits_DriverAddAndInstall(unit.name, seat, PilotSeats.Draw(unit), cost)
    end)
end

function PilotSeats.ShowPilot(row, unit, seat, pilot)
    local color = ConstCommon.driverQualityColors[pilot.quality]
    local name = word("Pilot", VaelLocalization.GetCore("Driver", pilot.name), pilot.level)
    row:Text("Text", VaelLocalization.FormatDefault("Labelled", word("Seat", seat + 1), name))
    row:Text("Info", pilot.desc)
    row:Picture("Icon", "GUI/DriverIcon", pilot.info.icon)
    PilotSeats.Paint(row, color, Colors.white, color)

    -- No pilot rises above the commander's level.
    row:Show("Actions/LevelUp", pilot.level < ZTWorldData.playerBase.level)
    PilotSeats.Offer(row, "LevelUp", ConfigDriver._.LevelUpCost:Get(pilot.level, pilot.star):BindType(unit.name), function(cost)
        DataAPI.GenericUnits_DriverLevelUp(unit.name, pilot, 1, cost)
    end)
    row:OnTap("Actions/More", function() PilotSeats.ShowMenu(row:At("Actions/More"), unit, seat, pilot) end)
end

function PilotSeats.Paint(row, frame, icon, info)
    row:Color("", frame)
    row:Color("Frame", frame)
    row:Color("Icon", icon)
    row:TextColor("Text", frame == dark and grey or frame)
    row:TextColor("Info", info or Colors.white)
end

local sounds = { OpenSeat = "UIUnlock", Hire = "UIDriverCreate", Redraw = "UIDriverCreate", LevelUp = "LevelUp", Dismiss = "UIDriverUninstall" }

-- The button says what it does and what it takes.
function PilotSeats.Offer(row, key, cost, act)
    row:Text("Actions/LevelUp/Text", word(key))
    row:Text("Actions/LevelUp/Tips", cost:ToString(VaelAmount.Format.ThousandSeparated))
    row:OnTap("Actions/LevelUp", function() PilotSeats.Pay(key, cost, act) end)
end

function PilotSeats.Pay(key, cost, act)
    if Page.IsTwice(PilotSeats, key) then return end
    local canPay, why = cost:CheckBalance("")
    if not canPay then return VaelMsgScrollManager.ShowMsg(why) end
    act(cost)
    ZTAudioPlayer.PlayOneShot(sounds[key])
end

-- What the plainest pilots bring, those who come most often.
function PilotSeats.Usual(unit)
    local kinds, most, words = {}, 0, {}
    for i, name in ipairs(TableOf(InfoDriver.GetComing(unit.research.genericType, unit.name))) do
        kinds[i] = InfoDriver.Get(name)
        most = math.max(most, kinds[i].prob)
    end
    for _, kind in ipairs(kinds) do
        if kind.prob == most then words[#words + 1] = PilotSeats.New(kind.name, 0).desc end
    end
    return table.concat(words, " / ")
end

function PilotSeats.New(name, quality)
    local pilot = DataDriver.New()
    pilot.name, pilot.quality, pilot.level, pilot.star = name, quality, 1, 0
    return pilot
end

-- A pilot by chance. With the id of another one he takes that one's place.
function PilotSeats.Draw(unit, id)
    local pilot = PilotSeats.New(InfoDriver.RandomDriver(unit.research.genericType, unit.name).name, ConfigDriver.RandomGet_Quality())
    pilot.id = id or 0
    return pilot
end

function PilotSeats.ShowMenu(button, unit, seat, pilot)
    -- Blueprints among the prices are those of this type.
    local name = VaelLocalization.GetCore("Driver", pilot.name)
    local redraw, dismissal = ConfigDriver._.CreateRandomCost:BindType(unit.name), ConfigDriver._.UninstallCost:BindType(unit.name)
    local function entry(list, key, cost, price, act)
        list:AddButton(key):InitNormal(word(key), function()
            VaelUI.PopupMenu.VaelPopupMenu.HideAllPopup()
            Page.Ask(word("Ask" .. key, name, price), function() PilotSeats.Pay(key, cost, act) end)
        end)
    end
    VaelUI.PopupMenu.VaelPopupMenu.ShowPopupMenu(VaelPopupWindowHelper.GetPopupScreenPoint(button.rect, Vector2(-1, 0)), function(list)
        if InfoDriver.GetComing(unit.research.genericType, unit.name).Count > 0 then
            entry(list, "Redraw", redraw, Page.Prices(redraw), function()
                DataAPI.GenericUnits_DriverRecreate(unit.name, PilotSeats.Draw(unit, pilot.id), redraw)
            end)
        end
        entry(list, "Dismiss", dismissal, Page.Price(dismissal), function(cost)
            DataAPI.GenericUnits_DriverUninstallAndRemove(unit.name, seat, pilot, cost)
        end)
    end)
end
