-- The cards that the player holds in a battle, for lessons.
BattleHand = {}

-- Deals the hand of the commanded ship anew, with that card among the others if the ship has one.
function BattleHand.Deal(skill)
    local ship = BattleHumanMainUnitSelect.mainUnit
    if not ship then return end
    ship.aiLogic.cardPlayer:ManualClearHoldCards()
    ship.aiLogic.cardPlayer:ManualDrawSpecify(skill)
end

-- The card of a skill, if the player can play it now: one that can't be played is veiled, and his captains may play for him.
function BattleHand.Playable(skill)
    if BattleHumanMainUnitSelect.MainUnitAIIsInAutoControl() then return nil end
    local card = EngineBridge.SceneObject.Find("UI/Pages/Battle/Column/Hand/Cards/" .. skill)
    return card and card.transform:Find("Veil"):GetComponent(EngineBridge.Image).color.a < 0.1 and card or nil
end

-- How many the player has played in this battle.
function BattleHand.Played() return BattleFramework.statistics.cardsPlayed end
