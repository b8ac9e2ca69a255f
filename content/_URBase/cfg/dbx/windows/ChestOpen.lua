-- Opens a chest that the player has, as often as there are more of its kind: ChestOpen.Show("PartChest").
require "lobby/View"
require "rewards/RewardCells"

ChestOpen = {}

-- "last" is the window of the one before. It stays until the next one opens, or the page would flash up between them.
function ChestOpen.Show(name, last)
    StartCoroutine(function() ChestOpen.Run(name, last) end)
end

-- Opens the half of the store that has no place for what may be in it. False if there is room.
function ChestOpen.MakeRoom(name)
    for _, item in pairs(ConfigChestList.Get(name).items) do
        local isCaptain = item.partSub == tostring(PartSub.ModuleHero)
        local parts, most = ZTWorldData.parts.count, ZTWorldData.totalPartCapacity
        if isCaptain then parts, most = ZTWorldData.parts.heroCount, ZTWorldData.totalHeroCapacity end
        if item.type == "Part" and parts >= most then
            if isCaptain then
                VaelModalDialogManager.ShowWindow("MessageBoxCaptainWarehouse"):Init(PartSub.ModuleHero)
            else
                VaelModalDialogManager.ShowWindow("MessageBoxPartWarehouse"):Init(PartSub._Error)
            end
            return true
        end
    end
    return false
end

function ChestOpen.Color(name)
    return RewardFactory.CreateFromAmountChange(AmountChange.Create(AmountClazz.PlayerItem, name, 1)).qualityIconColor
end

-- How likely the next one is a better one; empty as long as it never is.
function ChestOpen.Luck(name)
    local chest = ConfigChestList.Get(name)
    local luck = ConfigChestList.Get(chest.goodLuckChest) and ConfigChestList.GetGoodLuck(chest.goodLuckUse)
    local chance = luck and luck:GetChance(ZTWorldData.scStates:GetInt(luck.playerState)) or 0
    if chance <= 0 then return "" end
    local better = VaelLocalization.GetCore("PlayerItem", chest.goodLuckChest):lower()
    return VaelLocalization.FormatUI("Shop", "Luck", better, math.floor(chance + 0.5))
end

-- A captain who is there twice pays for a star.
function ChestOpen.IsDouble(reward)
    local owned = 0
    for _, part in pairs(ZTWorldData.parts.all) do
        if part.sub == PartSub.ModuleHero and part.name == reward.name then owned = owned + 1 end
    end
    return owned > 1
end

-- What a part is, what it does or which cards a captain brings, and what its traits add. Its card, behind a touch, says the rest.
function ChestOpen.About(reward)
    if reward.clazz ~= RewardClazz.Part then return "" end
    local traits = {}
    for i, id in ipairs(TableOf(reward.dataPart.affixIds, function(id) return InfoAffix.Get(id).active end)) do
        -- English lines end between them only.
        traits[i] = AffixShowInfo.New(InfoAffix.Get(id)):GetInfoText(false):gsub(" ", "\u{A0}"):gsub("\n", "   ")
    end
    local about = PartDefine.GetSubNameText(reward.name) .. "\n" .. PartDefine.GetDescText(reward.name)
    if PartDefine.GetSub(reward.name) == PartSub.ModuleHero then
        about = about .. "\n" .. VaelLocalization.FormatUI("Shop", "Cards", PartDefine.GetCardsText(reward.name))
    end
    return #traits > 0 and about .. "\n" .. table.concat(traits, "   ") or about
end

function ChestOpen.Run(name, last)
    if ZTWorldData.items:GetAmount(name) < 1 then return end
    if ChestOpen.MakeRoom(name) then return end
    local offer = Offer.Open("Chest", name, function(body) return ZTWorldData.items:AS_Cost(PlayerItemChange.New(name, 1), body) end)
    if not offer then return end
    local rewards = Offer.Claim(offer)

    -- With luck it is a better one, which shows when it opens.
    local opened = offer:get("chest") and offer:get("chest").asString or name
    if last then last:ExitForce(ModalDialogExitCode.Close) end
    View.Open("MessageBoxChestOpen", function(view, box) ChestOpen.Reveal(view, box, name, opened, rewards) end)
end

function ChestOpen.Reveal(view, box, name, opened, rewards)
    view:Text("Title", VaelLocalization.GetCore("PlayerItem", name))
    view:Text("Luck", "")
    view:Color("Closed/Chest", ChestOpen.Color(name))
    view:Color("Opened/Chest", ChestOpen.Color(opened))
    view:Show("Closed", true)
    view:Show("Opened", false)

    -- It shakes before it opens: the sound knows that too.
    local item = InfoPlayerItem.Get(opened)
    ZTAudioPlayer.PlayOneShot(item and item.quality > 2 and "ChestRare" or "ChestOpen")
    local lid = view:At("Closed/Chest").transform
    EngineBridge.Tween.Value(0, 1, 0.4, function(x)
        if not IsGone(lid) then lid.localAngle = math.sin(x * 8 * math.pi) * 4 end
    end):Unscaled()
    WaitForSecondsRealtime(0.4)
    if IsGone(box) then return end
    view:Show("Opened", true)
    view:Text("Title", VaelLocalization.GetCore("PlayerItem", opened))
    view:Text("Luck", opened ~= name and VaelLocalization.GetUI("Shop", "Lucky")
        or ChestOpen.IsDouble(rewards[0]) and VaelLocalization.GetUI("Shop", "Double") or ChestOpen.Luck(name))
    view:List("Opened/Rewards", TableOf(rewards), function(cell, reward)
        RewardCells.Fill(cell, reward)
        cell:Text("Text", reward.nameWithAmount)
    end)
    view:Text("Opened/About", ChestOpen.About(rewards[0]))
    local best = rewards[0].qualityIconColor
    view:Color("Opened/BestGlow", Color(best.r, best.g, best.b, 0.6))
    local group = view:Get("Opened", EngineBridge.CanvasGroup)
    group.alpha = 0
    -- The closed chest stays below the open one until that is there, but the next one may already wait to be opened.
    EngineBridge.Tween.Fade(group, 1, 0.25):Unscaled():Then(function() view:Show("Closed", not view:At("Opened").isActive) end)

    local left = ZTWorldData.items:GetAmount(name)
    view:Show("Opened/Actions/Again", left > 0)
    view:Text("Opened/Actions/Again/Text", VaelLocalization.FormatUI("Shop", "NextOne", left))
    view:OnTap("Opened/Actions/Again", function() ChestOpen.Show(name, box) end)
end
