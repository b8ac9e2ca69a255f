using static QuickPlayer;

/// <summary>What somebody sees from the first picture to his first battle.</summary>
public class StartSeenTest : StartedGameTest
{
    private readonly SeenPages _pages = new() { isSpaceTold = false };     // fleets pass by

    [Test]
    public void TheFirstStart()
    {
        Preferences.SetString("ZTOption_languageChoice", "English");
        Begin();
        Look("MessageBoxPrivacyAndAgreement");
        Press("Answers/Agree");
        Look("StartUI");
        Press("Others/SignIn");
        Look("MessageBoxUserSignIn");

        // He has a choice of servers, one of each kind.
        var home = MainServerList.entryList[0];
        foreach (var state in (int[])[0, 1, 2, 101, 102])     // ServerEntryInfo.State_*
            MainServerList.AddServerEntry(new ServerEntryInfo
            {
                entryId = $"1{state}", serverId = home.serverId, name = $"State {state}", state = state, recommond = home.recommond - 1,
            });
        Press("Box/Close", "FirstLoadingUserSignPanel/Guest");
        Await("FirstLoadingServerSelectMainPanel/Enter");
        Look("StartUI");
        Press("FirstLoadingServerSelectMainPanel/Server");
        Look("MessageBoxFirstLoadingServerSelect");
        Press("State 2");
        Look("UI/Messages");
        Press("State 1");
        Look("StartUI");
        Press("FirstLoadingServerSelectMainPanel/Enter");
        Await("MessageBoxBegin");
        Pass(20);     // each letter is typed
        Look("MessageBoxBegin");
        Assert.That(DataUser.loginEntryInfo?.name, Is.EqualTo("State 1"));
        _pages.Expect("start");
    }

    private void Look(string what)
    {
        var shown = Await(what);
        Pass(2);
        _pages.Note(what, shown);
    }
}
