-- What the player owns has changed: the game calls the function of that name here. Screens that show it put themselves on the list:
--     ZTWorldData2.listeners[self] = function(event, ...) if event == "OnAccountAdd" then self:ShowMoney() end end
-- and take themselves off it, with nil, when they close. A fault of theirs breaks off no change.
ZTWorldData2 = { listeners = {} }

for _, event in ipairs({
    "OnPartAdd", "OnPartCost", "OnPartLevelUp", "OnPartStarUp", "OnCustomUnitChange",
    "OnGenericUnitAdd", "OnGenericUnitChange", "OnGenericUnitLevelUp",
    "OnGenericUnitDriverLevelUp", "OnGenericUnitDriverCreate", "OnGenericUnitDriverRemove",
    "OnAccountAdd", "OnAccountCost", "OnInventoryAdd", "OnInventoryCost", "OnItemAdd", "OnItemCost", "OnPermissionAdd", "OnRenownAdd",
    "OnFuelCost", "OnPlayerBaseLevelUp", "OnNickNameChange", "OnStateChange", "OnScPlayerStateUpdate", "OnScPlayerItemUpdate",
}) do
    ZTWorldData2[event] = function(...)
        for _, listener in pairs(ZTWorldData2.listeners) do Try(event .. " is not heard everywhere", listener, event, ...) end
    end
end
