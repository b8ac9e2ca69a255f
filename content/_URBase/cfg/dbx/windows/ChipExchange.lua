-- Turns credits into chips and back, for the same price. Template: GUI/MessageBox/MessageBoxChips.
require "lobby/View"

ChipExchange = {}

local chip = "MoneyToken"

function ChipExchange.Show()
    View.Open("MessageBoxChips", function(view)
        ChipExchange.view, ChipExchange.amount = view, 1
        view:Picture("Box/Icon", "GUI/PlayerItemIcon", chip)
        view:OnTap("Box/Less", function() ChipExchange.Choose(-1) end)
        view:OnTap("Box/More", function() ChipExchange.Choose(1) end)
        ChipExchange.Refresh()
    end)
end

function ChipExchange.Choose(more)
    ChipExchange.amount = ChipExchange.amount + more
    ChipExchange.Refresh()
end

function ChipExchange.Credits() return AccountChange.New(AccountType.Money, ChipExchange.amount * ConfigMisc._.MoneyTokenAmount) end

function ChipExchange.Change(request, sound)
    if not request(ChipExchange.Credits(), PlayerItemChange.New(chip, ChipExchange.amount)) then return end
    ZTAudioPlayer.PlayOneShot(sound)
    ChipExchange.view:Swell("Box/Owned", 1.15)
    ChipExchange.Refresh()
end

function ChipExchange.Refresh()
    local view, amount, owned = ChipExchange.view, ChipExchange.amount, ZTWorldData.items:GetAmount(chip)
    local credits = amount * ConfigMisc._.MoneyTokenAmount
    view:Text("Box/Owned", VaelLocalization.FormatUI("Shop", "Yours", Amount(owned)))
    view:Text("Box/Amount", tostring(amount))
    view:Text("Box/Worth", VaelLocalization.FormatUI("Shop", "ChipsWorth", Amount(credits)))
    view:Enable("Box/Less", amount > 1)
    view:Enable("Box/More", amount < ConfigMisc._.MoneyTokenTurnLimit)

    local chips, gain = AmountChange.Create(AmountClazz.PlayerItem, chip, amount), RewardList.New()
    gain:Add(RewardFactory.CreateFromAmountChange(chips))
    local isFull, why = gain:IsAnyOverMaxLimit()
    if not isFull then why = ZTWorldData.account.money < credits and VaelLocalization.GetScene("Msg", "NoEnoughMoney") or nil end
    view:OnTapUnless("Box/Answers/Buy", why, function() ChipExchange.Change(DataAPI.Account_MoneyToToken, "UIGetItem") end)
    view:OnTapUnless("Box/Answers/Sell", owned < amount and chips.balanceNoEnoughMsg or nil, function() ChipExchange.Change(DataAPI.Account_TokenToMoney, "UISell") end)
end
