/// <summary>Whoever presses twice in a moment meant it once, also where the next thing waits in the same place.</summary>
public class SecondTouchTest : PageTest
{
    [TestCase("Craft", "Pilots/Seats/PilotRow/Actions/LevelUp")]
    [TestCase("Stores", "Schools/Skill/Learn")]
    [TestCase("Technology", "Chosen/Actions/Raise")]
    [TestCase("Mail", "Letter/Actions/Delete")]
    public void MeansTheSame(string name, string button)
    {
        Begin();
        const string letter = """ "text": "Quests", "sent": "1", "expires": "32503680000000", "isOpen": true, "isClaimed": true, "attachments": []}""";
        ChangeOnServer(Won(8), ("account", """{"moneyStr": "150000", "billStr": "300", "crystalStr": "0"}"""),
            ("playerBase", """{"level": 12, "exp": 300, "talentTechPoint": 3}"""),
            ("mails", $$"""{"lastId": 2, "mails": [{"id": 1, {{letter}}, {"id": 2, {{letter}}]}"""));
        LogIn();
        VaelLuaClient.instance.lua!.Run("Missions.Load()", "test");
        Open(name);
        var before = Held();
        Click();
        var after = Held();
        Click();
        Assert.That(Held(), Is.EqualTo(after).And.Not.EqualTo(before));
        Settle();
        Run(seconds: 1);
        Click();
        Assert.That(Held(), Is.Not.EqualTo(after), "he goes on");

        void Click()
        {
            page.transform.Find(button)!.Get<Button>()!.OnPointerClick(new PointerEvent());
            RunFrames();
        }
    }

    private static (long, int, int) Held() => (ZTWorldData.account.money, ZTWorldData.talentTech.techPointLeft, ZTWorldData.mails.list.Count);
}
