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

    /// <summary>Those that have not expired.</summary>
    public IEnumerable<Mail> Shown(DateTime now) => mails.Where(mail => !mail.IsExpired(now));

    /// <summary>Gives those that there were.</summary>
    public List<Mail> Remove(List<string> ids)
    {
        var removed = mails.FindAll(mail => ids.Contains($"{mail.id}"));
        mails.RemoveAll(removed.Contains);
        return removed;
    }

    /// <summary>A machine's clock may be a month ahead for a day: what still holds a gift is only hidden meanwhile.</summary>
    public void RemoveExpired(DateTime now) => mails.RemoveAll(mail => !mail.canClaim && mail.IsExpired(now));
}

internal sealed class Mail
{
    public int id;
    public string text = "", sent = "", expires = "";
    public bool isOpen, isClaimed;
    public List<RewardRecord> attachments = [];

    public bool canClaim => !isClaimed && attachments.Count > 0;

    public bool IsExpired(DateTime now) => ServerClock.Read(expires) < now;
}
