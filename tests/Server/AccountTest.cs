public class AccountTest : ServerTest
{
    private const string Other = "device-2", Secret = "0123456789ABCDEF0123456789ABCDEF", Wrong = "00000000000000000000000000000000";

    [Test]
    public void AGuestRegistersAndComesBackFromAnotherDevice()
    {
        LogIn();
        var id = account;
        Assert.That(Code(Call("user/saveSignIn", Body(id), Other)), Is.EqualTo(RspCode.UserError_DeviceIdUnmatch));
        Assert.That(Code(Call("user/register", Body(id, "a@b.c"))), Is.EqualTo(RspCode.UserError), "anybody could come in without a password");
        Assert.That(Code(Call("user/register", Body(id, "a@b.c"), password: Secret)), Is.Zero);

        Assert.That(Code(Call("user/newRegister", Body("", "A@b.c"), Other, Secret)), Is.EqualTo(RspCode.UserError_EmailUsed));
        Assert.That(Code(Call("user/signIn", Body("", "x@y.z"), Other, Secret)), Is.EqualTo(RspCode.UserError_NoUser));
        Assert.That(Code(Call("user/signIn", Body("", "a@b.c"), Other, Wrong)), Is.EqualTo(RspCode.UserError_WrongAccountPassword));
        var back = Call("user/signIn", Body("", "A@B.c"), Other, Secret);
        Assert.That((Code(back), back["id"]!.asString, back["isRegister"]!.asBool), Is.EqualTo((0, id, true)));

        Assert.That(Call("user/newGuest", new JsonNode())["id"]!.asString, Is.Not.EqualTo(id), "nobody gets a registered account without its password");
        server.Dispose();
        Assert.That(File.ReadAllText(Path.Combine(DataFolder.persistent, "players.db")), Does.Contain("a@b.c").And.Not.Contain(Secret));
    }

    [Test]
    public void AGuestWhoSignsOutLeavesNothing()
    {
        LogIn();
        var (id, old) = (account, role);
        Assert.That(Code(Call("user/removeGuest", Body(id), Other)), Is.EqualTo(RspCode.UserError_DeviceIdUnmatch));
        Assert.That(Code(Call("user/removeGuest", Body(id))), Is.Zero);
        Assert.That(Code(Ask("user.online")), Is.EqualTo(RspCodeBasic.TokenError));
        Assert.That(LogIn()["isNew"]!.asBool);
        Assert.That((account, role), Is.Not.EqualTo((id, old)));
    }

    [Test]
    public void WhoeverDeletesHisFleetBeginsAnewInTheSameAccount()
    {
        LogIn();
        var (id, old) = (account, role);
        Assert.That(Code(Ask("user.remove")), Is.Zero);
        Assert.That(Code(Ask("user.online")), Is.EqualTo(RspCodeBasic.TokenError));
        game.Free();
        Assert.That((LogIn()["isNew"]!.asBool, account), Is.EqualTo((true, id)));
        Assert.That(role, Is.Not.EqualTo(old));
    }

    [Test]
    public void OnlySignedCallsAreHeard()
    {
        var body = new JsonNode { ["deviceId"] = Device, ["password"] = "", ["hello"] = "12345678", ["auth"] = new string('0', 64) };
        var request = Add<VaelStdWebService>().Post($"http://{host}/user/newGuest", body);
        Await(() => request.isRsp);
        Assert.That(Code(request.dataRsp!), Is.EqualTo(RspCode.UserError));
    }

    [Test]
    public void NamesFollowTheRulesAndBelongToOnePlayer()
    {
        LogIn(Other);
        Rename("Taken");
        game.Free();
        LogIn();
        string[] names = ["Ahab the very long", "Ah<b", "Taken", "Ahab"];
        Assert.That(names.Select(Rename),
            Is.EqualTo((int[])[RspCode.GameError_DataModifyFail, RspCode.GameError_DataModifyFail, RspCode.UserError_NickNameUsed, 0]));
    }

    private int Rename(string name)
    {
        var body = NewBody();
        body["nickName"] = name;
        return Code(Ask("user.nickNameModify", body));
    }

    private static JsonNode Body(string id, string email = "") => new() { ["id"] = id, ["email"] = email, ["phoneNumber"] = "" };
}
