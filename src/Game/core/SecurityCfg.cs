using System.Globalization;

/// <summary>How the game and the account service know each other: both have the same key and text in their settings.</summary>
public static class SecurityCfg
{
    private static byte[]? _mainKey;

    static SecurityCfg() => GameLoop.onReset += () => _mainKey = null;

    private static byte[] mainKey => _mainKey ??=
        VaelSecurity.Decrypt(VaelSecurity.HexStringToBytes(VaelKeys.Get("Account.MainKeyCipher")),
            VaelSecurity.HexStringToBytes(VaelKeys.Get("Account.MainKey")));

    public static void Init() => _ = mainKey;

    /// <summary>The signature of a request.</summary>
    /// <param name="hello">Eight digits that went into it, new each time.</param>
    public static string MakeAuth(string deviceId, string password, out string hello)
    {
        hello = VaelRandom.Range(0, 100_000_000).ToString("D8", CultureInfo.InvariantCulture);
        return Sign(deviceId, password, hello);
    }

    /// <summary>What the signature with these digits must be.</summary>
    public static string Sign(string deviceId, string password, string hello) =>
        EncryptMainKey(deviceId + password + hello + VaelKeys.Get("Account.AuthText"));

    public static string EncryptMainKey(string text) => VaelSecurity.Encrypt(mainKey, text);
    public static string DecryptMainKey(string text) => VaelSecurity.Decrypt(mainKey, text);
}
