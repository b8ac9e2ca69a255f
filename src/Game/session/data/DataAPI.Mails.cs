// The mailbox.
public partial class DataAPI
{
    private static DataMailList mails => ZTWorldData.mails;

    /// <summary>A failure concerns only whoever asked.</summary>
    public static VaelRequest? Mail_Get() => Change(body =>
    {
        body["lang"] = VaelLocalization.languageName;
        body["langFile"] = VaelLocalization.langFileDirName;
        return true;
    }, body => GameClient.RTRequestManager.StartParallel("mails.get", body));

    public static VaelRequest? Mail_Open(DataMail dataMail) => Change("mails.open", body => mails.AS_Open(dataMail, body), Refusal.None);
    public static VaelRequest? Mail_Delete(DataMail dataMail) => Change("mails.delete", body => mails.AS_Delete(dataMail, body), Refusal.None);
    public static VaelRequest? Mail_Claim(DataMail dataMail) => Change("mails.claim", body => mails.AS_Claim(dataMail, body), Refusal.Error);
    public static VaelRequest? Mail_DeleteAll() => Change("mails.deleteAll", mails.AS_DeleteAll, Refusal.None);
    public static VaelRequest? Mail_ClaimAll() => Change("mails.claimAll", mails.AS_ClaimAll, Refusal.None);
}
