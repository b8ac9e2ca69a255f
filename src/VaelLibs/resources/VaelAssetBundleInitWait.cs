/// <summary>How far the bundles are that the game loads at its start.</summary>
public class VaelAssetBundleInitWait : VaelAsyncResourceWait
{
    public bool isDoneImp, isErrorImp;
    public int bundleCount, curCount;
    public string messageImp = "";

    public override bool isDone => isDoneImp;
    public override bool isError => isErrorImp;
    public override float progress => bundleCount == 0 ? 0 : (float)curCount / bundleCount;
    public override string textProgress => $"{curCount}/{bundleCount}";
    public override string messsage => messageImp;
}
