using System.Security.Cryptography;
using System.Text;

/// <summary>Somebody who plays, on whatever game server. A guest is known by the device alone.</summary>
internal sealed class Account
{
    private const int Rounds = 200_000;

    /// <summary>Digits only, for the game names a folder after it.</summary>
    public string gid = "";

    /// <summary>Where the account was last signed in.</summary>
    public string deviceId = "";

    public string phoneNumber = "", email = "";
    public bool isRegister, rnPass, isDebug;

    /// <summary>1 to 3 for minors, the highest for the youngest.</summary>
    public int ageLimit;

    /// <summary>The role on this game server; empty for none.</summary>
    public string role = "";

    public string lastEntry = "";
    public string salt = "", passwordHash = "", tokenHash = "";

    public bool isGuest => !isRegister;

    /// <summary>Slow on purpose: whoever steals the file should not find out the passwords.</summary>
    public void SetPassword(string password)
    {
        var bytes = RandomNumberGenerator.GetBytes(16);
        salt = Convert.ToHexString(bytes);
        passwordHash = Hash(password, bytes);
    }

    public bool HasPassword(string password) => salt != "" && Sessions.AreSame(passwordHash, Hash(password, Convert.FromHexString(salt)));

    /// <summary>The proof of this sign-in. It holds until the next one.</summary>
    public string NewToken()
    {
        var token = Sessions.NewToken();
        tokenHash = Hash(token);
        return token;
    }

    public bool HasToken(string token) => tokenHash != "" && Sessions.AreSame(tokenHash, Hash(token));

    private static string Hash(string password, byte[] salt) =>
        Convert.ToHexString(Rfc2898DeriveBytes.Pbkdf2(password, salt, Rounds, HashAlgorithmName.SHA256, 32));

    // A token is long and random: nobody can try them all.
    private static string Hash(string token) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token)));
}
