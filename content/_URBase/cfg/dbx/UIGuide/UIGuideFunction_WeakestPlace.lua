-- Leads another ship to the place of the fleet that gains most by it: a free one, or that of the weakest ship.
UIGuideFunction_WeakestPlace = Class("UIGuideFunction_WeakestPlace")

function UIGuideFunction_WeakestPlace:OnFocusCheck(focus)
    local ships = Fleets.Get()
    local place = SortBy({ 1, 2, 3 }, function(place) return ships[place] > 0 and ZTWorldData.customUnits:Get(ships[place]):GetScore() or 0 end)[1]
    focus[1]:SetTarget(EngineBridge.SceneObject.Find("UI/Pages/List/Fleet/Editor/Lanes/Lane" .. place))
    focus[1]:UpdatePosition()
end
