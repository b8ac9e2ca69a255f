public class SignInTest : ServerTest
{
    [Test]
    public void AGuestGetsARoleOnceAndFindsItAgain()
    {
        Assert.That(LogIn()["isNew"]!.asBool);
        var (first, money) = (role, Pull()["account"]!["moneyStr"]!.asString);
        Restart();

        Assert.That(LogIn()["isNew"]!.asBool, Is.False);
        Assert.That((role, Pull()["account"]!["moneyStr"]!.asString), Is.EqualTo((first, money)));
    }
}
