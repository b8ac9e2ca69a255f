/// <summary>A letter to the player, perhaps with something in it.</summary>
public class DataMail
{
    public const int MailType_System = 9;
    public const int MailType_Normal = 0;

    /// <summary>Empty for a mail that was deleted.</summary>
    public string id;

    public string title, text;
    public int type;
    public DateTime sendTime, expirationTime;
    public string sender, senderId;

    /// <summary>Its attachments were taken.</summary>
    public bool claim;

    public bool open;
    public List<IReward> attachments;

    public DataMail(JsonNode json)
    {
        id = json.NeedText("id");
        title = json.NeedText("title");
        text = json.NeedText("text");
        type = json.NeedInt("type");
        sendTime = json.NeedTime("sendTimeTS");
        expirationTime = json.NeedTime("expirationTimeTS");
        sender = json.NeedText("sender");
        senderId = json.NeedText("senderId");
        claim = json.NeedBool("claim");
        open = json.NeedBool("open");
        attachments = [.. json.ItemsOr("attachments").Select(reward => RewardFactory.CreateFromJson(reward)).OfType<IReward>()];
    }

    /// <summary>The player has no room for what is in it.</summary>
    public bool IsOverMaxLimit(out string err)
    {
        err = "";
        foreach (var reward in attachments)
            if (reward.IsOverMaxLimit(out err))
                return true;
        return false;
    }

    internal bool canDelete => claim || attachments.Count == 0;
    internal bool canClaim => !claim && attachments.Count > 0;
    internal bool isDone => attachments.Count > 0 ? claim : open;
}

/// <summary>The player's mailbox. It is loaded whole, and again with every new mail.</summary>
public class DataMailList
{
    public const string dataTarget = "mails";

    /// <summary>What is still to be read or taken comes first, and of that the latest.</summary>
    public List<DataMail> list = [];

    public bool init;

    // What the player has opened, taken or deleted since the login. A reply that was on its way meanwhile knows nothing of it.
    private readonly Dictionary<string, DataMail> _changed = [];

    public void OnMailAdd(SocketIOEvent ioEvent) => DTRL_MailGet();

    public VaelRequest? DTRL_MailGet()
    {
        var request = SessionLink.getMails();
        request?.AddRspSucc(FilData);
        return request;
    }

    public void FilData(IVaelRequest require)
    {
        if (require.dataRsp?[dataTarget] is not { } json)
            return;
        var mails = new List<DataMail>();
        init |= DataPull.Each(json, dataTarget, mail => mails.Add(AsLeft(new DataMail(mail))), "DataMailList.FillDataFromRsp", require.dataRsp);
        list = [.. mails.Where(mail => mail.id != "").OrderBy(mail => mail.isDone).ThenByDescending(mail => mail.sendTime)];
    }

    public bool HasCanDelete() => list.Exists(mail => mail.canDelete);
    public bool HasCanClaim() => list.Exists(mail => mail.canClaim);

    public bool AS_Open(DataMail mail, JsonNode reqData)
    {
        if (Find(mail) is not { } own)
            return false;
        Set(own, own.claim, open: true);
        reqData["mailId"] = own.id;
        return true;
    }

    public bool AS_Delete(DataMail mail, JsonNode reqData)
    {
        if (Find(mail) is not { } own)
            return false;
        reqData["mailId"] = own.id;
        Remove(own);
        return true;
    }

    /// <summary>Deletes what has nothing in it. False when there was no such mail.</summary>
    public bool AS_DeleteAll(JsonNode reqData)
    {
        var mails = list.FindAll(mail => mail.canDelete);
        mails.Reverse();
        reqData["mailIds"] = Ids(mails);
        mails.ForEach(Remove);
        return mails.Count > 0;
    }

    public bool AS_Claim(DataMail mail, JsonNode reqData)
    {
        if (Find(mail) is not { canClaim: true } own)
        {
            VaelLog.Error("DataMailList.Claim: Exception to data control");
            return false;
        }

        reqData["mailId"] = own.id;
        Claim(own, reqData);
        return true;
    }

    /// <summary>Takes all attachments. False when there were none.</summary>
    public bool AS_ClaimAll(JsonNode reqData)
    {
        var mails = list.FindAll(mail => mail.canClaim);
        mails.Reverse();
        reqData["mailIds"] = Ids(mails);
        mails.ForEach(mail => Claim(mail, reqData));
        return mails.Count > 0;
    }

    /// <summary>What the server says now counts again.</summary>
    internal void BeginSession() => _changed.Clear();

    private static JsonNode Ids(List<DataMail> mails) => JsonNode.Array([.. mails.Select(mail => (JsonNode)mail.id)]);

    private void Claim(DataMail mail, JsonNode reqData)
    {
        Set(mail, claim: true, open: true);
        foreach (var reward in mail.attachments)
            reward.AS_ApplyAdd(reqData);
    }

    private void Set(DataMail mail, bool claim, bool open)
    {
        _changed[mail.id] = mail;
        var old = (mail.claim, mail.open);
        DataChange.OnUndo(() => (mail.claim, mail.open) = old);
        mail.claim = claim;
        mail.open = open;
    }

    private void Remove(DataMail mail)
    {
        var (id, place) = (mail.id, list.IndexOf(mail));
        DataChange.OnUndo(() =>
        {
            mail.id = id;
            list.Insert(place, mail);
        });
        _changed[id] = mail;
        list.Remove(mail);
        mail.id = "";
    }

    // Screens may still hold one of an earlier list. Null for a mail that is gone.
    private DataMail? Find(DataMail mail) => list.Find(own => own.id == mail.id);

    private DataMail AsLeft(DataMail mail)
    {
        if (_changed.TryGetValue(mail.id, out var own))
        {
            mail.id = own.id;
            mail.claim = mail.claim || own.claim;
            mail.open = mail.open || own.open;
        }

        return mail;
    }
}
