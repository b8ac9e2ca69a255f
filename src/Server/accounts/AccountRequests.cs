/// <summary>Who is playing: guests, registered players and their passwords.</summary>
internal static class AccountRequests
{
    /// <summary>
    /// The guest of this device. The game that this server belongs to may have lost its number, or the players' data came from another machine:
    /// then their only guest is meant.
    /// </summary>
    [Answers("user/newGuest", needsGame = true)]
    public static void NewGuest(Request request)
    {
        var device = Device(request);
        List<Account> guests = [.. request.accounts.all.Where(a => a.isGuest)];
        var guest = guests.Find(a => a.deviceId == device)
            ?? (guests.Count == 1 && device == global::Device.id ? guests[0] : request.accounts.Add(device));
        guest.deviceId = device;
        SignIn(request, guest);
    }

    [Answers("user/newRegister")]
    public static void NewRegister(Request request)
    {
        var account = request.accounts.Add(Device(request));
        Register(request, account);
        SignIn(request, account);
    }

    /// <summary>A guest becomes a registered player and keeps all ships.</summary>
    [Answers("user/register")]
    public static void Register(Request request)
    {
        var account = Own(request);
        Request.Need(account.isGuest, RspCode.UserError_StateError);
        Register(request, account);
    }

    [Answers("user/signIn")]
    public static void SignIn(Request request)
    {
        var device = Device(request);
        var (phone, email) = (request.Text("phoneNumber"), request.Text("email"));
        var account = request.accounts.all.FirstOrDefault(a => a.isRegister && (phone != "" ? a.phoneNumber == phone : IsSame(a.email, email)));
        Request.Need(account is not null, RspCode.UserError_NoUser);
        Request.Need(account!.HasPassword(request.Text("password")), RspCode.UserError_WrongAccountPassword);
        account.deviceId = device;
        SignIn(request, account);
    }

    /// <summary>A guest whose device has lost its number shows the proof of his last sign-in.</summary>
    [Answers("user/saveSignIn")]
    public static void SaveSignIn(Request request)
    {
        var device = Device(request);
        var account = request.accounts.Find(request.Text("id")) ?? throw new Refusal(RspCode.UserError_NoUser);
        if (account.isGuest)
            Request.Need(account.deviceId == device || account.HasToken(request.body["loginToken"]?.asString ?? ""), RspCode.UserError_DeviceIdUnmatch);
        else
            Request.Need(account.HasPassword(request.Text("password")), RspCode.UserError_WrongAccountPassword);
        account.deviceId = device;
        SignIn(request, account);
    }

    [Answers("user/passwordModify")]
    public static void ModifyPassword(Request request)
    {
        var account = Own(request);
        Request.Need(account.HasPassword(request.Text("passwordOld")), RspCode.UserError_WrongAccountPassword);
        account.SetPassword(NewPassword(request));
    }

    [Answers("user/socialPlatformSignIn"), Answers("user/socialPlatformBind")]
    public static void UseSocialPlatform(Request request) => throw new Refusal(RspCode.UserError_SocialPlatformError);

    [Answers("user/userAgentSignIn")]
    public static void SignInByAgent(Request request) => throw new Refusal(RspCode.UserError_UserAgentLoginCheckFail);

    /// <summary>Nobody checks names here, so none is kept either. The number tells the age, and with it how long the player may play.</summary>
    [Answers("user/realNameAuthenticate")]
    public static void AuthenticateRealName(Request request)
    {
        var account = Own(request);
        account.rnPass = true;
        account.ageLimit = request.body["rnIdNumber"]?.asString is { } number && IDCardUtils.CheckIDCard(number)
            ? IDCardUtils.GetAge(number) switch { < 8 => 3, < 16 => 2, < 18 => 1, _ => 0 }
            : 0;
        request.answer["rnPass"] = true;
        request.answer["rnAgeLimit"] = account.ageLimit;
    }

    [Answers("user/removeGuest")]
    public static void RemoveGuest(Request request)
    {
        var account = Own(request);
        Request.Need(account.isGuest, RspCode.UserError_StateError);
        request.sessions.End(account.role);
        request.accounts.Remove(account);
    }

    [Answers("user/debugModeApply")]
    public static void ApplyDebugMode(Request request) => Own(request).isDebug = true;

    [Answers("user/debugModeCancel")]
    public static void CancelDebugMode(Request request) => Own(request).isDebug = false;

    /// <summary>The device that asks, if the request is signed as the game does it.</summary>
    private static string Device(Request request)
    {
        var device = request.Text("deviceId");
        var sign = SecurityCfg.Sign(device, request.Text("password"), request.Text("hello"));
        Request.Need(Sessions.AreSame(request.Text("auth"), sign), RspCode.UserError);
        return device;
    }

    /// <summary>The account that is signed in on this device.</summary>
    private static Account Own(Request request)
    {
        var device = Device(request);
        var account = request.accounts.Find(request.Text("id")) ?? throw new Refusal(RspCode.UserError_NoUser);
        Request.Need(account.deviceId == device, RspCode.UserError_DeviceIdUnmatch);
        return account;
    }

    private static void Register(Request request, Account account)
    {
        var (phone, email) = (request.Text("phoneNumber"), request.Text("email"));
        Request.Need(phone + email != "", RspCode.UserError);
        Request.Need(email == "" || request.accounts.all.All(a => !IsSame(a.email, email)), RspCode.UserError_EmailUsed);
        Request.Need(phone == "" || request.accounts.all.All(a => a.phoneNumber != phone), RspCode.UserError_PhoneNumberUsed);
        account.phoneNumber = phone;
        account.email = email;
        account.isRegister = true;
        account.SetPassword(NewPassword(request));
    }

    /// <summary>Nobody remembers which letters of his address he wrote large.</summary>
    private static bool IsSame(string email, string other) => string.Equals(email, other, StringComparison.OrdinalIgnoreCase);

    private static string NewPassword(Request request) =>
        request.Text("password") is { Length: > 0 } password ? password : throw new Refusal(RspCode.UserError);

    private static void SignIn(Request request, Account account)
    {
        var answer = request.answer;
        answer["id"] = account.gid;
        answer["loginToken"] = SecurityCfg.EncryptMainKey(account.NewToken());
        answer["isRegister"] = account.isRegister;
        answer["phoneNumber"] = account.phoneNumber;
        answer["email"] = account.email;
        answer["rnPass"] = account.rnPass;
        answer["rnAgeLimit"] = account.ageLimit;
        answer["lastLoginServerEntryId"] = account.lastEntry;
        if (account.isDebug)
            answer["clientDebug"] = new JsonNode { ["debugEnable"] = true };
    }
}
