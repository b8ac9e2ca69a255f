using System.Collections;
using System.Diagnostics;

/// <summary>What the start of the game needs of the game itself: settings, texts, sounds, tables.</summary>
public static class GameLoader
{
    /// <summary>What tables may take of a frame, in seconds.</summary>
    private const double TablesTime = 0.012;

    private static string voiceFolder => "Audio/Voice/" + VaelLocalization.langResPathName;

    /// <summary>Each start begins in silence, whatever ran before.</summary>
    public static void LoadingEnter()
    {
        GameState.LoadingInit();
        ZTAudioPlayer.StopBGM();
        TimerUpdater.Clear();
        Tween.StopUnowned();
        GlobalTutorial.Reset();
        GlobalMisc.registerTipsShown = false;
        VaelNetworkTime.disableVersionCheck = false;
    }

    /// <summary>Once in a process, before anything is logged or shown.</summary>
    public static void AppSystemConfigSetup()
    {
        VaelPersistentFile.defaultMode = VaelFile.EncryptionMode.Normal;
        VaelLog.Init();
        ZTOption.Load();
        SystemOptionHelper.Init();
        TextUtils.Setup();
        LoadTexts(ZTOption.languageChoice);
    }

    /// <summary>All texts of the game in a language of its list; any other choice means that of the device.</summary>
    public static void LoadTexts(string languageChoice)
    {
        VaelLocalization.InitEnv(languageChoice, ["Story"], new Dictionary<int, string[]>
        {
            [VaelLocalization.UI] = ["UI-Start", "UI-Yard", "UI-Pages", "UI-Lobby"],
            [VaelLocalization.Core] = ["Core-Yard", "Core-Shop", "Core-Forge", "Core-SIM"],
            [VaelLocalization.Scene] = ["Scene-Yard", "Scene-GenericEventDialog", "Scene-SIM"],
        });
        VaelLocalization.LoadFromResources();
    }

    /// <summary>While the game runs. Screens that are open keep the old words.</summary>
    public static void ChangeLanguage()
    {
        var oldVoices = voiceFolder;
        LoadTexts(ZTOption.languageChoice);
        if (LoadWords() is { } problem)
            VaelLog.Error("GameLoader.ChangeLanguage: " + problem);
        if (oldVoices != voiceFolder && ZTAudioPlayer.instance.Live()?.clipManager is { } sounds)
        {
            sounds.Unload(oldVoices);
            sounds.LoadFromResourceManager(voiceFolder);
        }

        SetupVaelLocalizationLua();
    }

    /// <summary>Has the letters of the language drawn in the sizes of most texts, so that no dialog waits for them.</summary>
    public static void WarmUpLetters()
    {
        var letters = new HashSet<char>(VaelLocalization.allDicts.Values.SelectMany(texts => texts.Values).SelectMany(text => text));
        foreach (var size in new[] { 32, 28 })
            Font.standard.WarmUp(letters, (int)MathF.Round(size * Screen.width / 1080f));
    }

    /// <summary>Once, when scripts can run.</summary>
    public static void New()
    {
        var sounds = VaelAudioClipManager.CreateManager();
        sounds.LoadFromResourceManager("Audio/Game");
        sounds.LoadFromResourceManager(voiceFolder);
        VaelUISoundPlayer.Create(sounds);
        ZTAudioPlayer.Create(sounds);
        VaelUISoundId.Click = "UIButtonClick";
        VaelUISoundId.Yes = "UIButtonClick";
        VaelUISoundId.No = "UICancel";
        VaelUISoundId.Error = "UIError";
        VaelUISoundId.Close = "UIClose";
        VaelLuaClient.instance.Call("GameLoaderLua.New");
    }

    /// <summary>At each start, before anybody signs in.</summary>
    public static void Init(EntryInfo data)
    {
        VaelTimeScaleManager.Clear(1);
        VaelLuaClient.instance.Call("GameLoaderLua.Init", data.publicServiceJSON);
    }

    /// <summary>Loads the story and the tables: as many groups a frame as fit, so that a machine that draws slowly doesn't wait for its pictures.</summary>
    /// <param name="progressLength">What this is worth in the whole progress.</param>
    public static IEnumerator New_Load(float progressLength, Action<float> addProgress, Action<string> onError)
    {
        if (LoadWords() is { } problem)
        {
            onError(problem);
            yield break;
        }

#pragma warning disable VF003 // the frame's real length counts: game time stands still within it
        var frame = Stopwatch.StartNew();
#pragma warning restore VF003
        for (var steps = ConfigLoader.LoadConfig(); steps.MoveNext();)
        {
            addProgress(progressLength / ConfigLoader.groupCount);
            if (frame.Elapsed.TotalSeconds < TablesTime)
                continue;
            yield return null;
            frame.Restart();
        }

        if (!ConfigLoader.configLoaded)
        {
            onError("ConfigLoader.LoadConfig  fail");
            yield break;
        }

        addProgress(progressLength / ConfigLoader.groupCount);
        VaelUIGuide.InitCfg();
        CreateManagers();
        SetupVaelLocalizationLua();
        VaelLuaClient.instance.Call("GameLoaderLua.New_Load");
        yield return null;
        VaelLuaClient.instance.Call("GameLoaderLua.OnGlobalLoaded");
    }

    /// <summary>At each start, when all tables are there.</summary>
    public static IEnumerator Init_Load()
    {
        QualityEffectManager.ResObjectLoad();
        yield return null;
        VaelLuaClient.instance.Call("GameLoaderLua.Init_Load");
        VaelLuaClient.instance.Call("GameLoaderLua.OnResLoaded");
    }

    /// <summary>The lobby is there.</summary>
    public static void LobbyInit()
    {
        VaelObjectPool.Init(null);
        VaelPopupWindowHelper.Init();
        GameUIGuide.Create();
    }

    /// <summary>Scripts may want to look up texts by themselves. One that fails costs the others nothing.</summary>
    private static void SetupVaelLocalizationLua()
    {
        Hand("LangIndexNames", "tableLangIndexNames", set =>
        {
            foreach (var (i, name) in VaelLocalization.langIndexNames.Index())
                set.Call(i, name);
        });
        Hand("LangMisc_LangIndexCount", "LangMisc_LangIndexCount", set => set.Call(VaelLocalization.langIndexNames.Count));
        Hand("LangAllDicts", "tableLangAllDicts", set =>
        {
            foreach (var (type, texts) in VaelLocalization.allDicts)
                foreach (var (key, text) in texts)
                    set.Call(type, key, text);
        });
        Hand("LangIndexDicts", "tableLangIndexDicts", set =>
        {
            foreach (var (i, table) in VaelLocalization.langIndexDicts.Index())
                foreach (var (type, texts) in table)
                    foreach (var (key, text) in texts)
                        set.Begin().With(i).With(type).With(key).With(text).Run();
        });

        static void Hand(string what, string table, Action<LuaFunction> give)
        {
            const string who = "GameLoader._SetupVaelLocalizationLua: ";
            using var set = VaelLuaClient.instance.GetFunction("VaelLocalizationLuaInit_Set_" + what);
            if (set is null)
            {
                VaelLog.Error($"{who}VaelLocalization_{what} not found");
                return;
            }

            try
            {
                give(set);
            }
            catch (LuaException e)
            {
                VaelLog.Error($"{who}set {table} fail:", e);
            }
        }
    }

    /// <summary>What is said in the player's language, and all texts that an update has changed. Null when all is there, else what is wrong.</summary>
    private static string? LoadWords()
    {
        bool hasDialogs, hasSpeech;
        if (VaelResourceManager.instance.abLoader is null)
        {
            hasDialogs = ZTDialog.Load(Text("Dialog"));
            hasSpeech = InfoHeroWordLang.Load(Text("HeroWord"));
        }
        else
        {
            if (VaelLocalization.LoadFromURAssetBundle() is not { } bundle)
                return "VaelLocalization.LoadFromURAssetBundle fail";
            hasDialogs = ZTDialog.Load(bundle);
            hasSpeech = InfoHeroWordLang.Load(bundle);
            VaelResourceManager.instance.UnloadAssetBundleManual(bundle);
        }

        return !hasDialogs ? "ZTDialog.Load error" : !hasSpeech ? "InfoHeroWordLang.Load error" : null;

        static TextAsset? Text(string file) => Resources.Load<TextAsset>($"{VaelLocalization.langRootDir}/{VaelLocalization.langFileDirName}/{file}");
    }

    /// <summary>What lives from now on to the end, whatever scene is shown.</summary>
    private static void CreateManagers()
    {
        ConstCommon.Init();
        InlineManager.Init(ConfigInlineIcon.maxId);
        VaelFacade.instance.AddManager<TimerUpdater>("TimerUpdater");
        VaelFacade.instance.AddManager("ResourceManager", VaelResourceManager.instance);
        EffectManager.Create();
        HelperNode.Create();
        QualityEffectManager.Create();
        AnimationCurveCollection.Create();
        ZT2GenericSourceMainPlayerList.Connect();
    }
}
