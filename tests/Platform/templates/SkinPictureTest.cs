public class SkinPictureTest : PictureTest
{
    protected override (int width, int height) size => (360, 320);

    /// <summary>Panel, shade, buttons and text styles together, as dialogs use them.</summary>
    [Test]
    public void ADialogIsMadeOfSkins()
    {
        File.WriteAllText(Path.Combine(DataFolder.persistent, "Leave.xml"), """
            <Object rect="fill">
              <Canvas /> <CanvasScaler />
              <Image name="Back" rect="fill" color="#30506a" />
              <Use template="GUI/Skin/Shade" />
              <Use template="GUI/Skin/Panel">
                <Text name="Title" rect="top 0,-40 *-100x70" style="title">Leave the battle?</Text>
                <Text name="Message" rect="fill 70,130,70,170" style="body">Your ships return to the hangar with all their damage. 你的舰队将返回机库。</Text>
                <Use template="GUI/Skin/MainButton" rect="bottom -200,60 360x110" text="Leave" />
                <Use template="GUI/Skin/Button" rect="bottom 200,60 360x110" text="Stay" />
              </Use>
            </Object>
            """);
        Resources.source = new FolderSource([DataFolder.persistent, .. ContentFolder.roots]);
        Resources.Load<SceneObject>("Leave")!.Copy();
        ExpectPicture("skins");
    }
}
