/// <summary>Tells how it all began while the first battle is made ready.</summary>
public class ZTTutorialBoot : EngineComponent
{
    public override void Start()
    {
        GlobalPlayer.InitDefault();
        ZTAudioPlayer.StopBGM();
        var battle = VaelResourceManager.instance.LoadSceneAsync("ZTBattle", LoadSceneMode.Single);
        battle.allowActivation = false;

        if (VaelModalDialogManager.ShowWindow("MessageBoxBegin").Live() is not { } story)
        {
            battle.allowActivation = true;
            return;
        }

        // A refused request or a lost line closes all windows.
        story.SetCloseCallback(_ => battle.allowActivation = true);
        story.Get<ZTMsgBoxStory>()!.Init("S0");
    }
}
