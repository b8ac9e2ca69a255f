public class AgreementTest : GameUiTest
{
    [Test]
    public void AnotherLanguageComesWithItsOwnFont()
    {
        var other = new Font("Other", File.ReadAllBytes(ContentFolder.PathOf("Fonts/wqy-gb2312.ttf")));
        var style = new SceneObject(nameof(VaelFontLocalizeStyle)).Add<VaelFontLocalizeStyle>();
        style.langName = "English";
        style.font = [other];
        ZTOption.languageChoice.Set("English");
        GameLoader.LoadTexts("English");
        ZTMsgBoxUserAgreement.ShowWindow(showOrAgree: false);
        Run(seconds: 0.4f); // windows take no touch sooner
        var old = manager.Find("MessageBoxPrivacyAndAgreement")!;
        Assert.That(Title(old), Is.EqualTo(("Before you start", other)));

        Tap(old.GetBelow<AgreementLanguageButton>()!.transform);
        Assert.That(Title(manager.Find("MessageBoxPrivacyAndAgreement")!), Is.EqualTo(("开始之前", Font.standard)));
    }

    private static (string, Font) Title(VaelModalDialog page)
    {
        var title = page.transform.Find("Box/Title/Text")!.Get<Text>()!;
        return (title.text, title.font);
    }
}
