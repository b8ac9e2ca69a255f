-- Which of the commander's ships leads: it flies in the middle. Template: GUI/Pieces/Flagship.
require "lobby/View"
require "lobby/Fleets"

Flagship = Class("Flagship")

function Flagship:Awake(object) self.view = View:New(object) end

function Flagship:OnEnable() self:Refresh() end

function Flagship:Refresh()
    local places = {}
    for place, id in ipairs(Fleets.Get()) do
        if id > 0 then places[#places + 1] = { place = place, ship = ZTWorldData.customUnits:Get(id) } end
    end
    self.view:List("Ships", places, function(tile, at)
        tile.object.name = at.ship:GetMainFrameName()
        tile:Picture("Icon", "GUI/UnitIcon", at.ship:GetMainFrameName())
        tile:Text("Text", ZTWorldData.player.sourceList:GetCustomUnitSource(at.ship.id).unitAgentNameText)
        tile:Show("On", at.place == 1)
        tile:OnTap("", function() self:Choose(at) end)
    end)
end

-- Changes places with the ship that led before.
function Flagship:Choose(at)
    if at.place == 1 or not GameClient.allowDataAPI then return end
    local ships, body = Fleets.Get(), GameClient.GenReqJson()
    ships[1], ships[at.place] = ships[at.place], ships[1]
    DtrlPlayerStateFirstCustomUnit.New():AS_SetState(at.ship:GetMainFrameName(), body)
    ZTWorldData.states:AS_Set(Fleets.Order(Fleets.State("Main", 1), ships), body)
    GameClient.ANRequestManager:Add("playerStates.set", body)
    ZTAudioPlayer.PlayOneShot("UIConfirm")
    self:Refresh()
end
