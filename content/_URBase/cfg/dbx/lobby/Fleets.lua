-- The fleets of the player: ships by their places, the first one in the middle. They are kept as a text such as "1,0,3"; 0 is a free place.
Fleets = { places = 3 }

function Fleets.State(kind, id) return "Fleet." .. kind .. "." .. id end

-- The numbers of the ships. Those that are gone leave their place free.
function Fleets.Get(kind, id)
    local ships, text = {}, ZTWorldData.states:GetStr(Fleets.State(kind or "Main", id or 1), true)
    for number in (text or ""):gmatch("%d+") do
        number = math.tointeger(tonumber(number))
        ships[#ships + 1] = number > 0 and ZTWorldData.customUnits:Has(number) and number or 0
    end
    while #ships < Fleets.places do ships[#ships + 1] = 0 end
    return ships
end

function Fleets.Stage(page, name) return page.panel.goWorldObject.transform:Find(name).sceneObject:GetComponent("ShipStage") end

-- Shows the fleet behind a page, and its names on the plates. Template: GUI/Pieces/FleetPlates.
function Fleets.Show(page, path)
    local view, stage, ships = page.view, Fleets.Stage(page, "Fleet"), ZTWorldData.player.sourceList
    for place, id in ipairs(Fleets.Get()) do
        stage:Show(place - 1, id > 0 and ships:GetCustomUnitSource(id) or nil)
        local at = path .. "/Place" .. place
        view:Show(at .. "/Ship", id > 0)
        view:Show(at .. "/Free", id == 0)
        view:OnTap(at .. "/Free", function() GoTo("Fleet", "Main", 1) end)
        if id > 0 then
            view:Text(at .. "/Ship/Text", Ships.Name(id))
            view:Text(at .. "/Ship/Level", Ships.Kind(id))
            view:OnTap(at .. "/Ship", function() ShowUnit(ships:GetCustomUnitSource(id), view:At(at), function() page:Refresh() end) end)
        end
    end
end

-- The card of a ship or a craft beside what was touched.
function ShowUnit(unit, touched, onChange)
    ZTAudioPlayer.PlayOneShot("UIButtonClick")
    local upper = VaelPopupWindowHelper.IsUpperOrLower(touched.transform)
    local point = VaelPopupWindowHelper.GetPopupScreenPoint(touched.rect, Vector2(0, upper and -1 or 1), 0)
    GenericUnitInfoPopupWindowHelper.ShowPopupWindow(unit, point, upper, nil, nil, onChange)
end

-- How ships are called.
Ships = {}

function Ships.Name(id)
    local unit = ZTWorldData.customUnits:Get(id)
    return unit.nickName ~= "" and unit.nickName or PartDefine.GetCustomUnitDefaultAgentNameText(unit:GetMainFrameName())
end

function Ships.Kind(id)
    local unit = ZTWorldData.customUnits:Get(id)
    return VaelLocalization.FormatUI("Lobby", "KindAndLevel", PartDefine.GetAssembleUnitNameText(unit:GetMainFrameName()), unit:GetLevel())
end
