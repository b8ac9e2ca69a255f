/// <summary>Hides most of a phone number or a mail address: whoever looks over the player's shoulder learns little.</summary>
public static class Masked
{
    /// <summary>138****5678.</summary>
    public static string Phone(string number) => number.Length >= 9 ? Hide(number, number.Length - 8, 4) : Hide(number, 2, number.Length - 4);

    /// <summary>kes***el@mail.com.</summary>
    public static string Mail(string address)
    {
        var at = address.IndexOf('@');
        var name = at < 0 ? address : address[..at];
        return (name.Length >= 7 ? Hide(name, 3, name.Length - 5) : Hide(name, 1, name.Length - 2)) + address[name.Length..];
    }

    private static string Hide(string text, int from, int count) => count <= 0 ? text : text[..from] + new string('*', count) + text[(from + count)..];
}
