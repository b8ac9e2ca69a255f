public class LoginTest : SessionTest
{
    [Test]
    public void ANewcomerGetsARoleAndItsShips()
    {
        LogIn();
        Assert.That(GameClient.loginState, Is.EqualTo(LoginState.OK), GameClient.stateDebugMsg);
        Assert.That(DataUser.instance.id, Is.Not.EqualTo("__new__"));
        Assert.That((ZTWorldData.isDataOK, GameClient.allowDataAPI), Is.EqualTo((true, true)));
    }
}
