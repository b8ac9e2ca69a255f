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

    /// <summary>Gives those that there were.</summary>
    public List<Mail> Remove(List<string> ids)
    {
        var removed = mails.FindAll(mail => ids.Contains($"{mail.id}"));
        mails.RemoveAll(removed.Contains);
        return removed;
    }

    /// <summary>What nobody took in time is gone.</summary>
    public void RemoveExpired(DateTime now) => mails.RemoveAll(mail => ServerClock.Read(mail.expires) < now);
}

internal sealed class Mail
{
    public int id;
    public string text = "", sent = "", expires = "";
    public bool isOpen, isClaimed;
    public List<RewardRecord> attachments = [];

    public bool canClaim => !isClaimed && attachments.Count > 0;
}
