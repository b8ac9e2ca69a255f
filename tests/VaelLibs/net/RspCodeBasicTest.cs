public class RspCodeBasicTest : BundleFolder
{
    [TestCase(7, "Sign in again")]
    [TestCase(-10503, "The service is down(503)")]
    [TestCase(12345, "Unknown error(12345)")]
    public void CodesHaveATextForPlayers(int code, string text)
    {
        Write("Data/Lang/List.txt", "English,English,English,EN,en,Default");
        Write("Data/Lang/English/Common.xml", """
            <Lang><RspCodeMsg>
              <i7>Sign in again</i7> <i-10000>The service is down</i-10000> <Unknown>Unknown error</Unknown>
            </RspCodeMsg></Lang>
            """);
        VaelLocalization.InitEnv();
        VaelLocalization.LoadFromResources();
        Assert.That(RspCodeBasic.GetMsg(code), Is.EqualTo(text));
    }

    [Test]
    public void BeforeALanguageIsLoadedTheKeyIsShown() => Assert.That(RspCodeBasic.GetMsg(-3), Is.EqualTo("%Common.RspCodeMsg.Unknown%(-3)"));
}
