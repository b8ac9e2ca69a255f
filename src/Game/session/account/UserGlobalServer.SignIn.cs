// The ways into an account. Whatever way was taken before is forgotten.
public partial class UserGlobalServer
{
    /// <summary>
    /// Sends no fields: the account comes with the answer and is taken over in the success handler
    /// of the private SignIn.
    /// </summary>
    public static VaelStdWebServiceRequest NewGuest() => SignIn("newGuest", "", UserLoginMode.Normal);

    /// <summary>
    /// Adds no failure handler, so a refused registration leaves the user's record as it was.
    /// </summary>
    public static VaelStdWebServiceRequest NewRegister(string phoneNumber, string email, string password) =>
        SignIn("newRegister", password, UserLoginMode.Normal, fields: [("phoneNumber", phoneNumber), ("email", email)]);

    public static VaelStdWebServiceRequest SignIn(string phoneNumber, string email, string password)
    {
        user.loginMode = UserLoginMode.Normal;
        var request = SignIn("signIn", password, UserLoginMode.Normal, fields: [("phoneNumber", phoneNumber), ("email", email)]);
        // A failed attempt also drops the stored password, whichever one it was.
        request.AddRspFail(_ => (user.loginMode, user.password) = (UserLoginMode.Normal, ""));
        return request;
    }

    /// <summary>With what this device still knows from the last time.</summary>
    public static VaelStdWebServiceRequest SaveSignIn()
    {
        user.loginMode = UserLoginMode.Normal;
        // Takes gid, token and password from the user's record and passes a try count of 3. A
        // failure empties password and id, while gid and loginToken stay.
        var request = SignIn("saveSignIn", user.password, UserLoginMode.Normal, tries: 3, fields: [("id", user.gid), ("loginToken", user.loginToken)]);
        request.AddRspFail(_ => (user.loginMode, user.password, user.id) = (UserLoginMode.Normal, "", ""));
        return request;
    }

    public static VaelStdWebServiceRequest SocialPlatformSignIn(string socialPlatformType, string socialPlatformId)
    {
        // The record is switched to the platform before the request is built. The failure handler
        // takes that back: mode Normal, type and id empty.
        user.password = "";
        user.loginMode = UserLoginMode.SocialPlatform;
        user.socialPlatformType = socialPlatformType;
        user.socialPlatformId = socialPlatformId;
        var request = SignIn("socialPlatformSignIn", "", UserLoginMode.SocialPlatform,
            fields: [("socialPlatformType", socialPlatformType), ("socialPlatformId", socialPlatformId)]);
        request.AddRspFail(_ =>
        {
            user.loginMode = UserLoginMode.Normal;
            ForgetSocialPlatform();
        });
        return request;
    }

    /// <param name="loginData">The channel's proof that this is its user.</param>
    public static VaelStdWebServiceRequest UserAgentSignIn(string userAgentPlatformName, string userAgentId, string loginData)
    {
        // As with a social platform, the record is set first. The request gets a try count of 3
        // with 0.1 seconds between tries.
        user.password = "";
        user.loginMode = UserLoginMode.UserAgent;
        user.userAgentPlatformName = userAgentPlatformName;
        user.userAgentId = userAgentId;
        user.userAgentLoginData = loginData;
        var request = SignIn("userAgentSignIn", "", UserLoginMode.UserAgent, tries: 3, pause: 0.1f,
            fields: [("userAgentId", userAgentId), ("userAgentLoginData", loginData), ("userAgentPlatfromName", userAgentPlatformName)]);
        request.AddRspFail(_ =>
        {
            // Unlike the other ways, a failure here keeps the mode at UserAgent and empties only
            // the channel's data.
            user.loginMode = UserLoginMode.UserAgent;
            ForgetUserAgent();
        });
        return request;
    }

    /// <summary>
    /// All ways in end here. The success handler is added before the request is returned, so it
    /// stands ahead of those that callers add, such as the one in UserAgentTool that reports
    /// LoginOK.
    /// </summary>
    private static SignInRequest SignIn(string command, string password, UserLoginMode mode, int tries = 0, float pause = 0,
        params (string name, string value)[] fields)
    {
        var body = GenReqJsonVersionWithoutIdToken();
        SetCommon(body, password);
        foreach (var (name, value) in fields)
            body[name] = value;

        // SignInRequest, not the plain request, so that an unusable answer is turned into a
        // failure before any handler sees it.
        var request = instance!.PostRetry<SignInRequest>(instance.url + command, body, tryCount: tries, tryWaitSeconds: pause);
        request.AddRspSucc(_ =>
        {
            user.loginMode = mode;
            user.signInSucc = true;
            user.password = password;
            // Keeps only the data of the way just taken. UserAgent clears the social platform,
            // SocialPlatform clears the channel, and Normal clears both.
            if (mode != UserLoginMode.SocialPlatform)
                ForgetSocialPlatform();
            if (mode != UserLoginMode.UserAgent)
                ForgetUserAgent();
            _FillCommomFromRsp(request.dataRsp!);
        });
        return request;
    }

    /// <summary>
    /// Serves two cases: an attempt of this kind that failed, and a sign-in that succeeded by
    /// another way.
    /// </summary>
    private static void ForgetSocialPlatform() => (user.socialPlatformType, user.socialPlatformId) = ("", "");
    private static void ForgetUserAgent() => (user.userAgentId, user.userAgentPlatformName, user.userAgentLoginData) = ("", "", "");

    /// <summary>Asks for a sign-in. An answer that names no account, or without a usable token, is a failure.</summary>
    private sealed class SignInRequest : VaelStdWebServiceRequest
    {
        /// <summary>
        /// An unusable answer is replaced as a whole by one that holds nothing but the parse error
        /// code, so base.Settle never gets its other values.
        /// </summary>
        protected override void Settle(JsonNode? answer, bool wantsAppCode = false)
        {
            base.Settle(IsUsable(answer) ? answer : new JsonNode { ["rspCode"] = RspCodeBasic.RspDataParseError }, wantsAppCode);
        }

        private static bool IsUsable(JsonNode? answer)
        {
            // Only an answer that claims success is examined. No answer, or one with another code,
            // passes unchanged, so that base.Settle deals with it and the real reason is not
            // replaced by a parse error.
            if (answer?["rspCode"] is not { isNumber: true, asInt: RspCodeBasic.Succ })
                return true;
            // The token is decrypted only as a test and the result is thrown away. The exceptions
            // listed below mean that it cannot be read, which counts as unusable; others go on to
            // the caller.
            try
            {
                return answer["id"]?.asString is { Length: > 0 } && SecurityCfg.DecryptMainKey(answer["loginToken"]?.asString ?? "") != "";
            }
            catch (Exception e) when (e is FormatException or System.Security.Cryptography.CryptographicException or ArgumentException)
            {
                return false;
            }
        }
    }
}
