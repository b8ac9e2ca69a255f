/// <summary>Letters to the player and what is in them.</summary>
internal static class MailRequests
{
    [Answers("mails.get", also = "lang langFile")]
    public static void Show(Request request)
    {
        var box = request.player.mails;
        box.RemoveExpired(request.now);
        var texts = MailTexts.In(request.body["langFile"]?.asString ?? "");
        request.answer["mails"] = JsonNode.Array([.. box.Shown(request.now).Select(mail => ToJson(mail, texts))]);
    }

    // A mail may have expired while the player looked at it: then nothing is left to be done.
    [Answers("mails.open", also = "mailId")]
    public static void Open(Request request)
    {
        if (request.player.mails.Find(request.Text("mailId")) is { } mail)
            mail.isOpen = true;
    }

    [Answers("mails.delete", also = "mailId")]
    public static void Delete(Request request) => request.player.mails.Remove([request.Text("mailId")]);

    [Answers("mails.deleteAll", also = "mailIds")]
    public static void DeleteAll(Request request) => Request.Need(!request.player.mails.Remove(Ids(request)).Exists(mail => mail.canClaim));

    [Answers("mails.claim", Trade.Rewards, also = "mailId")]
    public static void Claim(Request request) => Claim(request, request.Text("mailId"));

    [Answers("mails.claimAll", Trade.Rewards, also = "mailIds")]
    public static void ClaimAll(Request request)
    {
        foreach (var id in Ids(request))
            Claim(request, id);
    }

    private static void Claim(Request request, string id)
    {
        var mail = request.player.mails.Find(id);
        Request.Need(mail is { canClaim: true });
        mail!.isClaimed = mail.isOpen = true;
        request.trade.Reward(mail.attachments);

        // What the tables don't have today waits for them in a letter of its own.
        if (mail.attachments.FindAll(gift => !gift.isValid) is { Count: > 0 } later)
            request.player.mails.Send(mail.text, request.now, later);
    }

    private static List<string> Ids(Request request) => [.. (request.body["mailIds"]?.items ?? []).Select(id => id.asString ?? "")];

    private static JsonNode ToJson(Mail mail, MailTexts texts)
    {
        var json = new JsonNode
        {
            ["id"] = $"{mail.id}", ["title"] = texts.Title(mail.text), ["text"] = texts.Text(mail.text), ["type"] = DataMail.MailType_System,
            ["sendTimeTS"] = mail.sent, ["expirationTimeTS"] = mail.shownUntil, ["sender"] = texts.sender, ["senderId"] = "",
            ["claim"] = mail.isClaimed, ["open"] = mail.isOpen,
        };
        if (mail.attachments.Count > 0)
            json["attachments"] = RewardRecord.ToJson(mail.attachments);
        return json;
    }
}
