public class IdentityTest : EngineTest
{
    [TestCase("13812345678", "138****5678")]
    [TestCase("123456789", "1****6789")]
    [TestCase("12345678", "12****78")]
    [TestCase("", "")]
    public void PhoneNumbersAreHalfHidden(string number, string shown) => Assert.That(Masked.Phone(number), Is.EqualTo(shown));

    [TestCase("kestrel@mail.com", "kes**el@mail.com")]
    [TestCase("merle@mail.com", "m***e@mail.com")]
    [TestCase("me@mail.com", "me@mail.com")]
    [TestCase("old name", "old***me")]
    public void SoAreMailAddresses(string address, string shown) => Assert.That(Masked.Mail(address), Is.EqualTo(shown));

    [TestCase("11010519491231002X", true)]
    [TestCase("11010519491231002x", true)]
    [TestCase("110105194912310021", false, TestName = "Wrong check sign")]
    [TestCase("11010519491331002X", false, TestName = "No such month")]
    [TestCase("99010519491231002X", false, TestName = "No such region")]
    [TestCase("110105491231002", true, TestName = "Old form")]
    [TestCase("1101054912310021", false, TestName = "Neither form")]
    public void NumbersOfIdentityCardsAreChecked(string number, bool isRight) => Assert.That(IDCardUtils.CheckIDCard(number), Is.EqualTo(isRight));

    /// <summary>Where the law asks for it. That another one did before him says nothing.</summary>
    [Test]
    public void EachPlayerProvesWhoHeIs()
    {
        GameLoader.AppSystemConfigSetup();
        VaelAppTool.InitChlCfg();
        VaelAppTool.cfg!.LoadAppConfigJson(JsonNode.Parse("""{"SimpleAntiAddiction":true}"""));
        foreach (var isKnown in new[] { true, false })
        {
            DataUser.instance.rnPass = isKnown;
            SimpleAntiAddictionTool.Login();
            Assert.That(SimpleAntiAddictionTool.isRealnameAuthenticateSucc, Is.EqualTo(isKnown));
        }
    }

    [TestCase("""{"debugEnable":false,"apiLog":true,"logLevel":"Warning"}""", false, false, true, VaelLogLevel.Warning)]
    [TestCase("""{"debugEnable":true}""", false, true, false, VaelLogLevel.Info)]
    [TestCase("""{"debugEnable":false,"apiLog":true}""", true, true, false, VaelLogLevel.Info, TestName = "The device's own choice stays")]
    [TestCase(null, true, true, false, VaelLogLevel.Info, TestName = "So does its mark")]
    public void TheAccountServiceSaysWhoMayDebug(string? told, bool isMarked, bool debugs, bool sendsLog, VaelLogLevel level)
    {
        GameLoader.AppSystemConfigSetup();
        if (isMarked)
            File.WriteAllText(Path.Combine(VaelPersistentFile.dataPath, "com.veldanoth.debug"), "");
        ClientDebugManager.AppConfigureInit();
        ClientDebugManager.Load(told is null ? null : JsonNode.Parse(told));
        Assert.That((ClientDebugManager.debugEnable, ClientDebugManager.apiLog, VaelLog.level), Is.EqualTo((debugs, sendsLog, level)));
    }
}
