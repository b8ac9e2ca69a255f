-- A new ship comes in, and can be looked at in the yard. Template: GUI/MessageBox/MessageBoxShipArrival.
require "lobby/View"

ShipArrival = {}

-- The ship that a reward has just brought; nil for anything else.
function ShipArrival.Of(reward)
    if reward.clazz ~= RewardClazz.CustomUnit or not LobbyScreenController then return nil end
    local hull, newest = CustomUnitTemplateDefine.GetMainFrameName(reward.name), nil
    for _, ship in pairs(ZTWorldData.player.sourceList.customUnits) do
        if ship.genericName == hull and (not newest or ship.id > newest.id) then newest = ship end
    end
    return newest
end

-- Calls done() when the player stays where he is.
function ShipArrival.Show(ship, done)
    return View.Open("MessageBoxShipArrival", function(view, box)
        box:SetExitCallback(ModalDialogExitCode.Ok, function() GoTo("UnitEditor", "", ship.id) end)
        box:SetExitCallback(ModalDialogExitCode.Close, done)
        view:Get("", "ZT2GenericInfoMainPanel"):Show(ship, nil)
        ZTAudioPlayer.PlayOneShot("FleetArrive", 0.33)     -- one ship is no fleet
    end)
end
