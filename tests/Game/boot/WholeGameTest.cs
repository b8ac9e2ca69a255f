using System.Globalization;
using static QuickPlayer;

/// <summary>A newcomer's first evening, played by the real buttons.</summary>
public class WholeGameTest : StartedGameTest
{
    private const string Yard = "UI/Pages/List/UnitEditor/", Silence = "MessageBoxScene/Page/Speech/Skip";

    [Test]
    public void ANewcomerWinsTheFirstMissionsAndGoesOnAfterARestart()
    {
        Preferences.SetString("ZTOption_languageChoice", "English");
        Begin();
        Press("I agree", "Play as a guest");
        Enter();

        Press("MessageBoxBegin/Skip", "MessageBoxBattleWin/Go");
        Await("UIGuide/Main/Speech"); // shows where the new part belongs
        Press("Tabs/Defence");
        Pass(1.5f);
        var hull = Hull();
        Carry(Yard + "Store/Parts/First/UnitEditorPartWarehouseSlot0/Part", Yard + "Ship/Right/ShipSlot");
        Press("UIGuide");
        Until(() => Hull() > hull, "The plate makes the ship no stronger");

        Press("GoBack/Plate");
        PassOverAdvice();
        Press("Frame/Commander", "Avatars/Volley");
        Until(() => ZTWorldData.user.avatar == "Volley", "The server refuses the picture");
        Press("MessageBoxUserInfo/Box/Close", "Star map");
        Win("Bad company");
        Await("UIGuide/Main/Speech"); // shows the way to the first chest
        Press("Ways/Shop");
        Await("Let's see what is in it.");
        Press("Products/PartChest", "MessageBoxChestOpen/Opened/Actions/Done", "GoBack/Plate");
        PassOverAdvice();

        var money = ZTWorldData.account.money;
        ScreenLoading.GotoFirstLoading(false);
        Enter();
        Assert.That(ZTWorldData.account.money, Is.EqualTo(money), "kept by the server");
        Assert.That(ZTWorldData.user.avatar, Is.EqualTo("Volley"));
        PassOverAdvice();
        Press("Star map");
        Press("StarMap/Open", Silence);
        Fight();
    }

    private static void Enter()
    {
        Press("FirstLoadingServerSelectMainPanel/Enter");
        Until(() => Find("StartUI") == null, "The loading screen stays");
    }

    /// <summary>The commander has a new level, or the chest held something better. Or his crew asks for his name.</summary>
    private static void PassOverAdvice()
    {
        Pass(2);
        if (Find("MessageBoxUserNickNameModify/Box/Close") != null)
            Press("MessageBoxUserNickNameModify/Box/Close");
        if (Find("MessageBoxFleetSuggest/Box/Close") != null)
            Press("MessageBoxFleetSuggest/Box/Close");
    }

    private static int Hull() =>
        int.Parse(Find(Yard + "Ship/LeftPanel/Rows/Hp/Value")!.Get<Text>()!.text, NumberStyles.AllowThousands, CultureInfo.InvariantCulture);

    /// <summary>Chance has its part in a battle: who loses tries again.</summary>
    private static void Win(string mission)
    {
        Await(mission);
        Pass(1);
        Press("StarMap/Open", Silence); // what is said before a battle is said once
        for (var tries = 3; !Fight(); tries--)
        {
            Assert.That(tries, Is.Positive, $"{mission} can't be won");
            Press("MessageBoxBattleLose/Again");
        }

        Press("MessageBoxBattleWin/Go");
    }

    private static bool Fight()
    {
        Press("Mission/Start");
        Until(() => Find("MessageBoxBattleWin/Go") != null || Find("MessageBoxBattleLose/Again") != null || Find(Silence) != null, "The battle does not end");
        if (Find(Silence) != null)
            Press(Silence);
        Until(() => Find("MessageBoxBattleWin/Go") != null || Find("MessageBoxBattleLose/Again") != null, "The result does not come");
        return Find("MessageBoxBattleWin/Go") != null;
    }
}
