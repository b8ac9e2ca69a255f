/// <summary>The letters to one player.</summary>
internal sealed class MailBox
{
    private static readonly TimeSpan _lifetime = TimeSpan.FromDays(30);

    public int lastId;
    public List<Mail> mails = [];

    /// <param name="text">Which one: its words stand in the texts of the game, "Mail".</param>
    public void Send(string text, DateTime now, IEnumerable<RewardRecord> attachments) => mails.Add(new Mail
    {
        id = ++lastId, text = text, sent = ServerClock.Text(now), expires = ServerClock.Text(now + _lifetime), attachments = [.. attachments],
    });

    public Mail? Find(string id) => mails.Find(mail => $"{mail.id}" == id);

    /// <summary>Those that have not expired. One is hidden as long as the tables lack all of its gifts.</summary>
    public IEnumerable<Mail> Shown(DateTime now) =>
        mails.Where(mail => !mail.IsExpired(now) && (!mail.canClaim || mail.attachments.Exists(gift => gift.isValid)));

    /// <summary>Gives those that there were.</summary>
    public List<Mail> Remove(List<string> ids)
    {
        var removed = mails.FindAll(mail => ids.Contains($"{mail.id}"));
        mails.RemoveAll(removed.Contains);
        return removed;
    }

    public void RemoveExpired(DateTime now) => mails.RemoveAll(mail => mail.IsExpired(now));
}

internal sealed class Mail
{
    private static readonly string _never = ServerClock.Text(new DateTime(3000, 1, 1, 0, 0, 0, DateTimeKind.Utc));

    public int id;
    public string text = "", sent = "", expires = "";
    public bool isOpen, isClaimed;
    public List<RewardRecord> attachments = [];

    public bool canClaim => !isClaimed && attachments.Count > 0;

    /// <summary>A gift waits until it is taken: the clock of the machine may have been wrong on the day when it was sent, or be wrong today.</summary>
    public string shownUntil => canClaim ? _never : expires;

    public bool IsExpired(DateTime now) => ServerClock.Read(shownUntil) < now;
}
