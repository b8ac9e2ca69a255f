using System.Collections;
using static ZTFirstLoadingState;

// The first question to the first server, and the files that it wants us to have.
public partial class ZTFirstLoading
{
    private const int MostTries = 10;
    private const int TimeOut = 5;
    private const int FilesForADot = 6;

    /// <summary>Whether this game came in bundles; a clone reads its plain folders.</summary>
    private static bool hasBundles => !VaelURConfig.devMode && Directory.Exists(VaelURConfig.urShippedDataRuntimePath);

    /// <summary>The next try leaves the update out: whoever plays at home needs none, and one that has failed twice must not keep him from it.</summary>
    private static bool skipsUpdate => ServerINI.isAtHome && _failedUpdates == 2;

    private IEnumerator AskEntry()
    {
        ClientDebugManager.AppConfigureInit();
        ZTFirstLoadingEntryCtrl.Load(ClientDebugManager.debugEnable);
        ClientDebugManager.EnableDebugModeLockPanel(true);
        var service = sceneObject.Need<EntryServer>();
        var url = ClientDebugManager.entryURL != "" ? ClientDebugManager.entryURL : ServerINI.entryUrl;
        VaelLog.Debug("#OldAwakeInStart# entryUrl=" + url);
        service.Init(url, ZTFirstLoadingEntryCtrl.IsPreview(), ZTFirstLoadingEntryCtrl.IsRegression());
        LiteServer.Create(sceneObject);
        MainServerList.Create(null);
        NoteStep("OldAwakeInStart");
        if (!GameClient.isInstanced)
            LoadingAnalyticsEvent("gameNewBasic");
        GameClient.Create();
        NoteStep("Game_New_Basic_FirstTimeOnly");

        progress = -1;
        stateDesc = Words("Connecting") + "...";
        for (var tries = 1; ; tries++)
        {
            VaelLog.Debug("EntryInfoRequest start");
            _entry = service.GetEntryInfo(TimeOut);
            while (_entry.isWaitingOrNoStart)
                yield return null;
            VaelLog.Debug($"EntryInfoRequest end: rspState={_entry.rspState}, rspCode={_entry.rspCode}");
            TakeSettings(_entry.clientConfig);
            if (_entry.rspCode == RspCodeBasic.Succ)
                break;

            var message = RspCodeBasic.GetMsg(_entry.rspCode);
            switch (_entry.rspCode)
            {
                case RspCodeBasic.ClientVersionExpired or RspCodeBasic.RspDataParseError:
                    isGameStartError = true;
                    stateDesc = "";
                    VaelModalDialogManager.ShowWindow("MessageBoxFirstLoadingDownloadNewVerison");
                    yield break;
                case RspCodeBasic.ClientError:
                    FailWith(message);
                    yield break;
            }

            VaelLog.Warning($"EntryInfoRequest fail,try again,errorCode={_entry.rspCode}");
            if (tries == MostTries)
            {
                // A server that answers says itself why nobody gets in.
                if (_entry.rspCode > 0)
                    FailWith(message);
                else
                    Fail("Connecting", "EntryConnect", detail: $"{message}\n({_entry.rspCode})");
                yield break;
            }

            stateDesc = Words("Connecting") + "....";
            yield return null;
        }

        if (_entry.rescueTime is { } savedAt)
            yield return TellOfRescue(savedAt, _entry.isAllLost);
        UserGlobalServer.Create(_entry.userURL, GameClient.SceneObject);
        state = State_URUpdate;
        stateDesc = "";
    }

    /// <summary>Whoever misses something later should know why.</summary>
    private static IEnumerator TellOfRescue(string savedAt, bool isAllLost)
    {
        stateDesc = "";
        var (isRead, time) = (false, VaelDateTime.TimestampToDateTime(savedAt));
        var ending = isAllLost ? "_AllLost" : savedAt == "" ? "_NoCopy" : "";
        VaelModalDialogManager.ShowWindow_MessageBoxOK()!
            .ShowLabelWithText(VaelLocalization.GetUI("InitUI", "RescueTitle" + ending))
            .ShowMsgWithText(VaelLocalization.FormatUIType("InitUI", "RescueText" + ending, $"{time:yyyy-MM-dd}", $"{time:HH:mm}"))
            .SetExitCallback(ModalDialogExitCode.Ok, _ => isRead = true);
        while (!isRead)
            yield return null;
    }

    private static void TakeSettings(JsonNode? settings)
    {
        if (settings is null)
            return;
        if (settings["appConfig"] is { isObject: true } switches)
            VaelAppTool.cfg!.LoadAppConfigJson(switches);
        GlobalSystem.Load(settings);
        GlobalVariable.Load(settings);
    }

    /// <summary>Brings the game's files up to date.</summary>
    private IEnumerator URUpdate()
    {
        LoadingAnalyticsEvent("urupdate");
        if (_isUpdated || !hasBundles)
            yield break;

        ResetTempWatch();
        VaelLog.Debug($"#URUpdate# Start : {_entry.urindexURL} | {_entry.urdataURL}");

        // Where there is no address, there are no updates.
        VaelURConfig.updateMode = _entry.urindexURL != "" && !skipsUpdate;
        var updater = VaelURFileUpdater.instance;
        VaelFacade.instance.AddManager("URFileUpdater", updater);
        updater.SetTest(ZTFirstLoadingEntryCtrl.IsPreview() || GameMainCfg.urUseTestIndex);
        updater.isOptional = ServerINI.isAtHome;
        updater.isGameBroken = _isContentBroken;
        var downloader = ChosenDownloader();
        updater.SetDownloader(downloader);
        var concurrency = _entry.urDownloadConcurrency > 0 ? _entry.urDownloadConcurrency : ServerINI.instance.GetInt("URDownload.Concurrency", 1);
        var update = updater.InitAsync(_entry.urindexURL, _entry.urdataURL, concurrency, OnDownloadConfirm);
        update.stateChangeNotify = to => LoadingAnalyticsEvent("urupdate_" + $"{to}".ToLowerInvariant());

        var keepOpen = ZTFirstLoadingUIPanel.instance!.textDoNotQuitTips.sceneObject;
        while (!update.isDone && !update.isError)
        {
            ShowUpdate(update);
            keepOpen.isActive = update.state == VaelURFileUpdateWait.State.Download;
            yield return null;
        }

        keepOpen.isActive = false;
        progress = -1;
        stateDesc = "";
        if (update.isError)
        {
            // What came with the game must be unpacked all the same.
            if (update.state != VaelURFileUpdateWait.State.Extract)
                _failedUpdates++;
            gameStartErrorType = update.errorType;
            gameStartErrorDetail = $"{update.errorFile}\n{update.errorReason}";
            VaelLog.Error("FirstLoad.VaelURFileUpdater error: " + update.messsage);
            if (update.errorType == VaelURFileUpdateWait.ErrorType_Download)
                Fail("URUpdate_DownloadError", "Download", detail: gameStartErrorDetail);
            else if (update.isGameDamaged)
                FailWith(VaelLocalization.FormatType("InitError", "URUpdate_GameDamaged", update.errorFile), "Init");
            else
                Fail("URUpdate_FileError", "Init");
            yield break;
        }

        GameClient.urListMD5 = VaelSecurity.MD5File(VaelURConfig.updatableResourceIndexPath, false);
        GameClient.urdataTime = updater.urdataTime;
        VaelLogReport.Report("Update", $"{updater.urdataTime}, {update.totalSize} bytes came by {downloader}");
        VaelLog.Debug($"#URUpdate# OK,urListMD5={GameClient.urListMD5} | {elapsedTime}");
        _failedUpdates = 0;
        _isContentBroken = false;
        LoadingAnalyticsEvent("urupdate_complete");
    }

    private static UpdateDownloader ChosenDownloader()
    {
        const string setting = "URDownload.By";
        var name = ServerINI.instance.Get(setting, nameof(UpdateDownloader.Engine));
        if (!Enum.TryParse<UpdateDownloader>(name, out var chosen))
            VaelLog.Warning($"{setting} = {name}: there are only {string.Join(", ", Enum.GetNames<UpdateDownloader>())}. \"{chosen}\" serves instead.");
        return chosen;
    }

    private static void ShowUpdate(VaelURFileUpdateWait update)
    {
        var isDownload = update.state == VaelURFileUpdateWait.State.Download;
        if (VaelURConfig.hideURDataProcessInfo && !isDownload)
        {
            progress = -1;
            stateDesc = "";
            return;
        }

        progress = update.state switch
        {
            VaelURFileUpdateWait.State.Compare => -1,
            VaelURFileUpdateWait.State.Collate => 1,
            _ => update.progress,
        };
        stateDesc = Words($"URUpdate_{update.state}") + update.state switch
        {
            VaelURFileUpdateWait.State.Extract => " ",
            VaelURFileUpdateWait.State.Download => $" {update.textProgress} ",
            _ => Dots(update.current / FilesForADot) + " ",
        };
    }

    /// <summary>The line may cost the player money.</summary>
    private static IEnumerator OnDownloadConfirm(long totalSize, VaelURFileUpdater updater)
    {
        const float kilo = 1024;
        var size = totalSize > kilo * kilo ? $"{totalSize / kilo / kilo:f1}mb" : $"{totalSize / kilo:f1}kb";
        LoadingAnalyticsEvent("download_wait_confirm");
        var isConfirmed = false;
        ((VaelMessageBox)VaelModalDialogManager.ShowWindow("MessageBoxFirstLoadingDownloadDataConfirm")!).Init()
            .ShowLabelWithText(VaelLocalization.GetUI("InitUI", "DownloadConfirmTitle"))
            .ShowMsgWithText(VaelLocalization.FormatUIType("InitUI", "DownloadConfirmText", size))
            .ShowOK("Download")
            .SetExitCallback(ModalDialogExitCode.Ok, _ => isConfirmed = true);
        while (!isConfirmed)
            yield return null;
        LoadingAnalyticsEvent("download_start");
        updater.SetDownloadConfirmResult(true);
    }

    /// <summary>An update may bring another background, for a feast or a new season. It is seen from the next start on.</summary>
    private static void LoadBackground()
    {
        var file = Path.Combine(VaelURConfig.updatableResourcePath, "loading.abm");
        var bundle = hasBundles && File.Exists(file) ? ResourceBundle.FromFile(file) : null;
        var template = bundle?.Load<SceneObject>(Background);
        if (template != null)
        {
            uiRoot.Find(Background)?.sceneObject.Destroy();
            var background = template.Copy(uiRoot);
            background.name = Background;
            background.transform.siblingIndex = 0;
        }
        else
        {
            SendStage("MC_Stage1");
        }

        bundle?.Close();
    }

    /// <summary>From here on all that is loaded comes from the newest bundles.</summary>
    private static IEnumerator LoadAB()
    {
        LoadingAnalyticsEvent("loadAB");
        if (_isUpdated || !hasBundles)
            yield break;
        stateDesc = Words("LoadAssetBundle");
        VaelFacade.instance.AddManager("AssetBundleManager", VaelAssetBundleManager.instance);
        ResetTempWatch();
        var start = VaelAssetBundleManager.instance.InitAsync();
        while (!start.isDone && !start.isError)
            yield return null;
        if (!start.isError)
        {
            var time = elapsedTime;
            VaelLogEvent.Event("Loading", "LoadAssetBundle-Time:" + time);
            NoteStep("ResLoad-LoadAssetBundle", time);
            if (VaelResourceManager.instance.abLoader is null)
                VaelResourceManager.Create_Updatable();
            _isUpdated = true;
            yield break;
        }

        FailContent("LoadAssetBundle", "FirstLoad.VaelAssetBundleManager error: " + start.messsage);
    }
}
