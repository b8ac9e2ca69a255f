-- The shop: ships and boxes for the money of the game. What the player has is opened and used here too. Template: GUI/Page/Shop.
require "lobby/Page"
require "windows/ChestOpen"
require "windows/ChipExchange"

ShopPage = Class("ShopPage", Page)

function ShopPage:Begin()
    self.view:OnTap("Head/Bill", function()
        VaelPopupTextWindow.ShowBeside(VaelLocalization.Get("AccountDesc", "Bill"), self.view:At("Head/Bill").rect)
    end)
    self.view:OnTap("List/Offers/More/Chips", ChipExchange.Show)
    self.view:OnTap("List/Offers/More/Code", function() VaelModalDialogManager.ShowWindow("MessageBoxGiftCode") end)
    self.rewards = {}
    local products = VaelResourceManager.instance:LoadXmlData("Data/Define", "ShopProduct", InfoShopProductList)
    self.products = SortBy(TableOf(products, function(product)
        if not product.enable or not product.gameCost then return false end
        if #Answers.Rewards(product.rewardList) == 0 then error(product.name .. " is nothing") end
        self.rewards[product] = RewardFactory.CreateByArray(product.rewardList)[0]
        return true
    end), function(product) return product.sort end)
end

function ShopPage:Refresh()
    local view, best, cards = self.view, self:NextShip(), {}
    view:Text("Head/Bill/Text", Amount(ZTWorldData.account.bill))
    view:Show("List/Offers/Best", best ~= nil, function() self:ShowBest(best) end)

    local sold = {}
    for _, product in ipairs(self.products) do
        local reward = self.rewards[product]
        if product ~= best and ShopPage.IsOpen(product) then
            local item = reward.clazz == RewardClazz.PlayerItem and ShopPage.IsUsedHere(InfoPlayerItem.Get(reward.name)) and reward.name or nil
            cards[#cards + 1] = { product = product, item = item, reward = reward }
            sold[reward.name] = true
        end
    end

    -- Found or earned. They come last: when they are gone, all others are still where they were.
    local offered = #cards
    local found = TableOf(InfoPlayerItem.itemDict, function(item)
        return ShopPage.IsUsedHere(item) and ZTWorldData.items:GetAmount(item.name) > 0 and not sold[item.name]
    end)
    for _, item in ipairs(SortBy(found, function(item) return item.sort end)) do cards[#cards + 1] = { item = item.name, reward = ShopPage.OneOf(item.name) } end
    view:List("List/Offers/Products", cards, function(card, offer) self:ShowCard(card, offer) end)

    -- A player who has chests comes to open them: the list begins at its end, where they are.
    if not self.isSeen then view:Get("List", "ScrollView").position = Vector2(0, #cards > offered and 0 or 1) end
    self.isSeen = true
end

function ShopPage:Open() self.isSeen = false end

-- Some are sold once the mission in their "openCondition" is won. Nobody pays for what he has for good.
function ShopPage.IsOpen(product)
    return Missions.IsDue(product.openCondition) and Forge.BringsNews(product.rewardList)
end

-- What the player has of these he opens or uses here; all else that is sold is for other pages.
function ShopPage.IsUsedHere(item) return item.category == "Chest" or item.name == "FuelBox" end

-- Ships are called by their own name.
function ShopPage.NameOf(reward)
    if reward.clazz ~= RewardClazz.CustomUnit then return reward.amount > 1 and reward.nameWithAmount or reward.nameText end
    return VaelLocalization.GetCore("MainFrameDefaultUnitAgent", CustomUnitTemplateDefine.GetMainFrameName(reward.name))
end

-- How many ships with the hull of this one the player has.
function ShopPage.ShipsLike(reward)
    local hull = CustomUnitTemplateDefine.GetMainFrameName(reward.name)
    return #TableOf(ZTWorldData.customUnits.all, function(ship) return ship:GetMainFrameName() == hull end)
end

-- The first ship whose hull is not in the fleet yet.
function ShopPage:NextShip()
    for _, product in ipairs(self.products) do
        local reward = self.rewards[product]
        if reward.clazz == RewardClazz.CustomUnit and ShopPage.IsOpen(product) and ShopPage.ShipsLike(reward) == 0 then return product end
    end
end

function ShopPage:ShowBest(product)
    local view, reward = self.view, self.rewards[product]
    view:Get("List/Offers/Best/Ship", ShipPicture):ShowOffer(reward.name)
    view:Text("List/Offers/Best/Text", ShopPage.NameOf(reward))
    view:Text("List/Offers/Best/Note", VaelLocalization.GetCore("MainFrameDesc", CustomUnitTemplateDefine.GetMainFrameName(reward.name)))
    ShopPage.ShowCost(view, "List/Offers/Best/Buy", product.gameCost)
    view:OnTap("List/Offers/Best", function() self:Choose(product) end)
    view:OnTap("List/Offers/Best/Buy", function() self:Choose(product) end)
end

function ShopPage:ShowCard(card, offer)
    local reward, owned = offer.reward, offer.item and ZTWorldData.items:GetAmount(offer.item) or 0
    card.object.name = offer.item or offer.product.name
    local isChest, isShip = ShopPage.IsChest(reward), reward.clazz == RewardClazz.CustomUnit
    card:Text("Text", owned > 0 and reward.nameText or ShopPage.NameOf(reward))
    card:Color("Frame", reward.qualityIconColor)
    card:Show("Sign", isChest)
    card:Show("Icon", not isShip)
    card:Show("Ship", isShip)
    if isShip then
        card:Get("Ship", ShipPicture):ShowOffer(reward.name)
    elseif isChest then
        card:Picture("Icon", "things", "crate")
        card:Color("Icon", reward.qualityIconColor)
        card:Picture("Sign", "icons", string.find(offer.item, "Hero") and "star" or "module")
        card:Color("Sign", reward.qualityIconColor)
    else
        card:Picture("Icon", reward.image)
        card:Color("Icon", Color(1, 1, 1, 1))
    end

    if owned > 0 then
        card:Text("Note", VaelLocalization.FormatUI("Shop", "Yours", Amount(owned)))
        card:Text("Price", VaelLocalization.GetUI("Shop", isChest and "Open" or "Use"))
        card:TextColor("Note", Colors.paleGold)
        card:TextColor("Price", Colors.white)
        card:OnTap("", function()
            if isChest then return ChestOpen.Show(offer.item) end

            -- While the tanks are too full for it, a press may have been meant for another card.
            local fuel, most = ZTWorldData.playerInfo.fuel, ZTWorldData.playerInfo.maxFuel
            local function use() self:Use(offer.item, card.object) end
            if fuel + tonumber(InfoPlayerItem.Get(offer.item).usageParam) <= most then return use() end
            Page.Ask(VaelLocalization.FormatUI("Shop", "AskFuel", fuel, most), use, "Use")
        end)
        return
    end
    local ships = isShip and ShopPage.ShipsLike(reward) or 0
    card:Text("Note", ships > 0 and VaelLocalization.FormatUI("Shop", "Yours", ships) or ShopPage.Note(offer.product, reward))
    card:TextColor("Note", ships > 0 and Colors.paleGold or Colors.quiet)
    card:Text("Price", ShopPage.Price(offer.product))
    card:TextColor("Price", offer.product.gameCost:CheckBalance() and Colors.paleGold or Colors.unpaid)
    card:OnTap("", function() self:Choose(offer.product) end)
end

-- What it is, and of a price that no page shows, how much the player has. Fuel tells for how many battles it is.
function ShopPage.Note(product, reward)
    local fuel = reward.name == "FuelBox" and reward.amount * tonumber(InfoPlayerItem.Get("FuelBox").usageParam) or 0
    return VaelLocalization.FormatUI("Shop", "Note_" .. product.name, Amount(product.gameCost.balance), fuel // math.max(1, Fuel.Price()))
end

function ShopPage.Price(product)
    local cost = product.gameCost
    return (cost.iconPrefix ~= "" and cost.iconPrefix or cost.nameText) .. " " .. Amount(cost.amount)
end

function ShopPage.OneOf(item)
    return RewardFactory.CreateFromAmountChange(AmountChange.Create(AmountClazz.PlayerItem, item, 1))
end

function ShopPage.IsChest(reward)
    return reward.clazz == RewardClazz.PlayerItem and InfoPlayerItem.Get(reward.name).category == "Chest"
end

-- A ship is looked at before anybody asks what it costs.
function ShopPage:Choose(product)
    local cost, reward = product.gameCost, self.rewards[product]
    if reward.clazz == RewardClazz.CustomUnit then return self:ShowShip(product) end
    if not self:CanBuy(product) then return end
    if not product.showConfirmBox then return self:Buy(product) end
    local question = VaelLocalization.FormatUI("Shop", "AskBuy", ShopPage.NameOf(reward), Page.Price(cost))
    if product.name == "HeroChest" then question = question .. "\n" .. VaelLocalization.GetUI("Shop", "HoldsCaptain") end
    Page.Ask(question, function() self:Buy(product) end, "Buy")
end

function ShopPage:CanBuy(product)
    local cost, reward = product.gameCost, self.rewards[product]
    local problem = not cost:CheckBalance() and cost.balanceNoEnoughMsg or reward.isOverMaxLimit and reward.overMaxLimitMsg
    if problem then VaelMsgScrollManager.ShowMsg(problem) end
    return not problem
end

function ShopPage:ShowShip(product)
    View.Open("MessageBoxShipOffer", function(window, box)
        local reward = self.rewards[product]
        local owned = ShopPage.ShipsLike(reward)
        window:Get("Card", ShipOffer):Show(reward.name)
        window:Text("Card/Note", owned > 0 and VaelLocalization.FormatUI("Shop", "OwnedShip", owned) or "")
        ShopPage.ShowCost(window, "Card/Answers/Buy", product.gameCost)
        window:OnTap("Card/Answers/Buy", function()
            if not self:CanBuy(product) then return end
            box:Exit(ModalDialogExitCode.Close)
            self:Buy(product)
        end)
    end)
end

-- On the button money is a dark sign, as its words are; things have their own colours.
local money, sign = { Money = "credits", Bill = "bill", Crystal = "crystal" }, VaelColor.HexStrToColor("6a4712ff")

function ShopPage.ShowCost(view, button, cost)
    local icon = cost.clazz == AmountClazz.Account and money[cost.name]
    view:Picture(button .. "/Icon", icon and "icons" or AmountClazzHelper.GetIcon(cost.clazz, cost.name), icon)
    view:Color(button .. "/Icon", icon and sign or Color(1, 1, 1, 1))
    view:Text(button .. "/Cost", Amount(cost.amount))
    view:TextColor(button .. "/Cost", cost:CheckBalance() and Colors.dark or Colors.darkRed)
end

-- Nobody buys a chest to keep it closed.
function ShopPage:Buy(product)
    local cost, reward = product.gameCost, self.rewards[product]
    StartCoroutine(function()
        local offer = Offer.Open("Product", product.name, function(body) return cost:AS_Cost(body) end)
        if not offer then return end
        ZTAudioPlayer.PlayOneShot(product.audio)
        local rewards = Offer.Claim(offer)
        if ShopPage.IsChest(reward) then return ChestOpen.Show(reward.name) end
        Code2Lua.MessageBoxRewardShow.ShowRewards(rewards)
    end)
end

-- A box of fuel goes into the tanks at once.
function ShopPage:Use(item, card)
    local body = GameClient.GenReqJson()
    local fuel = tonumber(InfoPlayerItem.Get(item).usageParam)
    if not GameClient.allowDataAPI or not ZTWorldData.items:AS_Cost(PlayerItemChange.New(item, 1), body) then return end
    ZTWorldData.playerInfo:AS_FuelAdd(fuel, body)
    GameClient.ANRequestManager:Add("playerItems.use", body)
    self:Refresh()
    VaelPopupTextWindow.ShowBeside(VaelLocalization.FormatUI("Shop", "Fuelled", fuel), card.rect)
end
