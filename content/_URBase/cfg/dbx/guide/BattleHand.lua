-- The cards that the player holds in a battle, for lessons.
BattleHand = {}

function BattleHand.Cards()
    local place, cards = EngineBridge.SceneObject.Find("UI/Pages/Battle/Column/Hand/Cards"), {}
    if not place then return cards end
    for i = 0, place.transform.childCount - 1 do
        local card = place.transform:Child(i)   -- nil when it has just gone
        cards[#cards + 1] = card and card.sceneObject
    end
    return cards
end

-- How many the player has played in this battle. The hand alone doesn't tell: a card that would be of no use makes room for another.
function BattleHand.Played() return BattleFramework.statistics.cardsPlayed end

-- A card that can't be played now, or would do nothing, is veiled.
function BattleHand.CanPlay(card)
    return card.transform:Find("Veil"):GetComponent(EngineBridge.Image).color.a < 0.1
end

-- The card of a skill, if it can be played now.
function BattleHand.Playable(skill)
    for _, card in ipairs(BattleHand.Cards()) do
        if card.name == skill and BattleHand.CanPlay(card) then return card end
    end
end

-- The card to begin with; nil while none can be played.
function BattleHand.Best()
    local best
    for _, card in ipairs(BattleHand.Cards()) do
        if BattleHand.CanPlay(card) and (not best or card.name == "MissileVolley") then best = card end
    end
    return best
end
