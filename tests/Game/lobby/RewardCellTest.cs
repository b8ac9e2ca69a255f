/// <summary>What a cell shows and says of a reward.</summary>
public class RewardCellTest : LobbyTest
{
    [Test]
    public void OnlyPartsThatAreCertainShowTheirCards()
    {
        var cell = Resources.Load<SceneObject>("GUI/Pieces/RewardCell")!.Copy(LobbyUI.instance!.rootUI).Get<RewardGridPanel>()!;
        var (byChance, certain) = (new RewardPart().Init_Random(1), new RewardPart().Init_Fix("MF_Maul"));
        cell.Show(byChance);
        cell.OnClickShowButton();
        Assert.That((byChance.dataPart, VaelModalDialogManager.IsWindowInShown("PopupPartInfoWindow")),
            Is.EqualTo(((DataPart?)null, false)), "nobody knows yet what it will be");
        cell.Show(certain);
        cell.OnClickShowButton();
        var card = VaelModalDialogManager.instance!.Find("PopupPartInfoWindow")!.GetBelow<PartInfoPanel>()!;
        Assert.That((card.partData!.name, card.partData.level), Is.EqualTo(("MF_Maul", 1)));

        Click("PopupPartInfoWindow/Card/Actions/BookMaxPreview");
        Assert.That((card.partData.level, certain.dataPart!.level), Is.EqualTo((ConfigCommon._.PlayerBaseMaxLevel, 1)), "seen at its best, and still given as it is");
    }

    [Test]
    public void WhatHasNoPictureShowsNone()
    {
        var cell = Resources.Load<SceneObject>("GUI/Pieces/RewardCell")!.Copy(LobbyUI.instance!.rootUI).Get<RewardGridPanel>()!;
        cell.Show(new RewardAccount(AccountType.Money, 5) { image = null });
        ExpectError("reward image is null");
        Assert.That(cell.imageIcon!.enabled, Is.False, "it would be a white box");
        cell.Show(new RewardAccount(AccountType.Money, 5));
        Assert.That(cell.imageIcon!.enabled);
    }

    [Test]
    public void AGiftCanSayWhatItIs()
    {
        var gift = Resources.Load<SceneObject>("GUI/Pieces/RewardGift")!.Copy(LobbyUI.instance!.rootUI).Get<RewardGridClaimButton>()!;
        var says = gift.sceneObject.Add<RewardInfoShowHolder>();
        gift.Show(new RewardAccount(AccountType.Money, 5200));
        says.OnPointerClick(new PointerEvent());
        Assert.That(VaelPopupTextWindow.inst!.textMsg.text, Is.EqualTo("5,200 Credits"));

        var part = new RewardPart().Init_Random(1);
        gift.Show(part);
        says.OnPointerClick(new PointerEvent());
        Assert.That(VaelModalDialogManager.IsWindowInShown("PopupPartInfoWindow"), Is.False, "nobody knows yet what it will be");
        part.CreateData();
        says.OnPointerClick(new PointerEvent());
        Assert.That(VaelModalDialogManager.instance!.Find("PopupPartInfoWindow")!.GetBelow<PartInfoPanel>()!.partData!.name, Is.EqualTo(part.dataPart!.name));
    }
}
