/// <summary>What is new for the player, as the server tells along with the time.</summary>
public class DataHeartUpdate
{
    public int newMailCount;
    public int pvpDefenceNoticeCount;

    public void OnHeart(IVaelRequest require)
    {
        // Nothing came: whoever asked for the time sees to it.
        if (require.dataRsp is not { } reply || !require.isRspOK)
            return;
        DataPull.Whole(() =>
        {
            newMailCount = reply.NeedInt("newMailCount");
            pvpDefenceNoticeCount = reply.NeedInt("pvpDefenceNoticeCount");
        }, "DataHeartUpdate.FillDataFromRsp", reply);
    }
}
