public class ReleasedGameTest : TableTest
{
    [Test]
    public void TablesTextsAndScriptsAreTheSameFromBundles()
    {
        DataFolder.shipped = Path.Combine(DataFolder.persistent, "shipped");
        VaelURConfig.SetTargetPlatfrom("Android");
        VaelURConfig.updateMode = false;
        var key = BundleBuild.Run(ContentFolder.roots[^1], VaelURConfig.urShippedDataRuntimePath, Path.Combine(DataFolder.persistent, "key.pem"), time: 1);
        Given("Data/Config/Keys.ini", "URData.PublicKey = " + key);

        WaitFor(VaelURFileUpdater.instance.InitAsync("", "", 1));
        WaitFor(VaelAssetBundleManager.instance.InitAsync());
        var resources = VaelResourceManager.Create_Updatable();

        for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();) { }
        Assert.That(ConfigLoader.configLoaded);
        Assert.That(resources.LoadText("Data/Config", "Keys"), Is.Null, "keys are not for servers");
        Assert.That(new VaelLuaLoader().HasFile("Main.lua"));
        Assert.That(VaelAssetBundleManager.instance.LoadAssetSync("cfg/dbx/boot", "Patrol", typeof(TextAsset)),
            Is.Not.Null, "each folder of scripts has its bundle");

        VaelLocalization.InitEnv("ChineseSimplified");
        VaelLocalization.LoadFromResources();
        Assert.That(VaelLocalization.LoadFromURAssetBundle(), Is.Not.Null);
        Assert.That(VaelLocalization.GetUI("Button", "OK"), Is.EqualTo("确定"));
    }

    private static void WaitFor(VaelAsyncResourceWait wait)
    {
        for (var i = 0; !wait.isDone; i++)
        {
            Assert.That(i, Is.LessThan(120_000), "it never came");
            Thread.Sleep(1);
            RunFrames();
        }

        Assert.That(wait.isError, Is.False, wait.messsage);
    }
}
