public class MailTest : PlayerTest
{
    private const string Gift = """
        {"id": "1", "title": "Gift", "text": "", "type": 0, "sendTimeTS": "2", "expirationTimeTS": "", "sender": "", "senderId": "",
         "claim": false, "open": false, "attachments": [{"c": "Account", "n": "Bill", "a": 100}]}
        """;

    private const string News = """
        {"id": "2", "title": "News", "text": "", "type": 0, "sendTimeTS": "1", "expirationTimeTS": "", "sender": "", "senderId": "",
         "claim": false, "open": false}
        """;

    private static DataMailList mails => ZTWorldData.mails;

    /// <summary>The server wrote its answer before it heard what the player did.</summary>
    [Test]
    public void AnOldReplyBringsNothingBack()
    {
        Answer(Ask());
        var (late, gift, news) = (Ask(), mails.list[0], mails.list[1]);
        Assert.That(mails.AS_Claim(gift, new JsonNode()) && mails.AS_Delete(news, new JsonNode()));
        Answer(late);
        Assert.That((mails.list.Count, mails.HasCanClaim(), mails.AS_Delete(news, new JsonNode())), Is.EqualTo((1, false, false)));

        // A screen that was open meanwhile has the mail of the earlier list.
        Assert.That(mails.AS_Delete(gift, new JsonNode()) && mails.list.Count == 0);

        // After a new login the server knows best.
        ZTWorldData.OnDataLoaded("");
        Answer(Ask());
        Assert.That((mails.list.Count, mails.HasCanClaim()), Is.EqualTo((2, true)));
    }

    private static VaelRequest Ask()
    {
        var request = new VaelRequest();
        SessionLink.getMails = () => request;
        return mails.DTRL_MailGet()!;
    }

    private static void Answer(VaelRequest request) => request.OnRsp(JsonNode.Parse($$"""[{"rspCode": 0, "mails": [{{Gift}}, {{News}}]}]"""));
}
