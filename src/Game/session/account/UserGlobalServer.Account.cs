// What a signed-in player does with his account.
public partial class UserGlobalServer
{
    /// <summary>Makes the guest's account a registered one.</summary>
    public static VaelStdWebServiceRequest Register(string phoneNumber, string email, string password)
    {
        // The user's record changes only in the success handler, so after a failure the guest
        // remains a guest. Save comes last to include all four changes.
        var request = Change("register", password, ("phoneNumber", phoneNumber), ("email", email));
        request.AddRspSucc(_ =>
        {
            user.password = password;
            user.phoneNumber = phoneNumber;
            user.email = email;
            user.isRegister = true;
            user.Save();
        });
        return request;
    }

    public static VaelStdWebServiceRequest PasswordModify(string password, string passwordOld)
    {
        // The refusal comes back as a request, not as null or an exception, so callers handle it
        // like any other. The server is not asked.
        if (!user.isRegister)
            return new VaelStdWebServiceRequestDataCheckError("PasswordModify when user is not registered");
        var request = Change("passwordModify", password, ("passwordOld", passwordOld));
        // The new password travels as the common one and the old one as a field. The record takes
        // the new one only on success; until then SaveSignIn keeps sending the one that was valid.
        request.AddRspSucc(_ =>
        {
            user.password = password;
            user.Save();
        });
        return request;
    }

    /// <param name="onServerCheckFail">Gets the reason.</param>
    /// <param name="onServerCheckInPending">There was no answer; the check may still succeed later.</param>
    public static VaelStdWebServiceRequest RealNameAuthenticate(string? realName, string? idNumber,
        Action? onServerCheckSucc, Action<string>? onServerCheckFail, Action? onServerCheckInPending)
    {
        // A null name or number is left out of the body by Change; an empty text would be sent.
        var request = Change("realNameAuthenticate", user.password, ("rnRealName", realName), ("rnIdNumber", idNumber));
        request.AddRspSucc(_ =>
        {
            var answer = request.dataRsp;
            // The present name and number are passed along as the values to fall back on when the
            // answer does not repeat them.
            user.rnRealName = VaelJSONObjectReader.ReadStr(answer, "rnRealName", user.rnRealName) ?? "";
            user.rnIdNumber = VaelJSONObjectReader.ReadStr(answer, "rnIdNumber", user.rnIdNumber) ?? "";
            user.rnPass = VaelJSONObjectReader.ReadBool(answer, "rnPass");
            user.rnAgeLimit = VaelJSONObjectReader.ReadInt(answer, "rnAgeLimit");
            user.Save();
            // A request that succeeds is not yet a check that is passed. With rnPass false the
            // result is saved all the same, and onServerCheckFail gets rnReason, or an empty text
            // if there is none.
            if (user.rnPass)
                onServerCheckSucc?.Invoke();
            else
                onServerCheckFail?.Invoke(VaelJSONObjectReader.ReadStr(answer, "rnReason") ?? "");
        });
        request.AddRspFail(_ => onServerCheckInPending?.Invoke());
        return request;
    }

    /// <summary>Opens a second way into the account.</summary>
    public static VaelStdWebServiceRequest Bind(string socialPlatformType, string socialPlatformId)
    {
        // Type and id are noted before the request goes out, and a failure empties them. The bind
        // flag and socialPlatformBindUserId wait for success.
        user.socialPlatformType = socialPlatformType;
        user.socialPlatformId = socialPlatformId;
        var request = Change("socialPlatformBind", "", ("socialPlatformType", socialPlatformType), ("socialPlatformId", socialPlatformId));
        request.AddRspSucc(_ =>
        {
            user.socialPlatformBindUserId = socialPlatformId;
            user.socialPlatformBind = true;
            // A registered player keeps his way of signing in; for a guest the platform becomes
            // the way.
            if (!user.isRegister)
                user.loginMode = UserLoginMode.SocialPlatform;
            user.Save();
        });
        request.AddRspFail(_ => ForgetSocialPlatform());
        return request;
    }

    /// <summary>
    /// These three send an empty password and no fields of their own. They change nothing in the
    /// user's record; that is left to whoever takes the request.
    /// </summary>
    public static VaelStdWebServiceRequest RemoveGuest() => Change("removeGuest", "");
    public static VaelStdWebServiceRequest DebugModeApply() => Change("debugModeApply", "");
    public static VaelStdWebServiceRequest DebugModeCancel() => Change("debugModeCancel", "");

    /// <param name="fields">Those without a value are left out.</param>
    private static VaelStdWebServiceRequest Change(string command, string password, params (string name, string? value)[] fields)
    {
        // The common values go in first, so a field of the same name would replace one of them. An
        // instance must exist, and command is joined straight to its url.
        var body = GenReqJsonVersionWithoutToken();
        SetCommon(body, password);
        foreach (var (name, value) in fields)
            if (value is not null)
                body[name] = value;
        return instance!.Post(instance.url + command, body);
    }
}
