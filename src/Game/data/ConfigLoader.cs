using System.Collections;

/// <summary>Loads all tables while the game starts, one group a frame so that the picture does not stand still.</summary>
public static class ConfigLoader
{
    /// <summary>All tables are sound. Set back to false, the next <see cref="LoadConfig"/> reads them again.</summary>
    public static bool configLoaded;

    static ConfigLoader() => VaelResourceManager.onContentChange += () => configLoaded = false;

    // Later tables look into earlier ones.
    private static readonly Func<bool>[][] _groups =
    [
        [
            ConfigSystem.Init,
            ConfigInlineIcon.Init,
            ConfigMisc.Init,
            ConfigUserAvatar.Init,
            ConfigCommon.Init,
            ConfigGenericUnit.Init,
            ConfigPartQuality.Init,
            ConfigPartRandom.Init,
            ConfigBlueprintRandom.Init,
        ],
        [
            ConfigPartGrowth.Init,
            ConfigChestList.Init,
            ConfigBattleCore.Init,
            ConfigPartPrice.Init,
            ConfigPrice.Init,
        ],
        [
            ConfigCLevel.Init,
            ConfigDifficulty.Init,
            ConfigQuest.Init,
            ConfigP5v5.Init,
            ConfigPrivilege.Init,
            ConfigTopUp.Init,
        ],
        [
            ConfigPlayerCollectionRandom.Init,
            InfoMission.Init,
        ],
        [
            InfoBullet.Init,
        ],
        [
            SimpleUnitDefine.Init,
        ],
        [
            PartDefine.Init,
        ],
        [
            CustomUnitTemplateDefine.Init,
            PrefabUnitDefine.Init,
            UnitContainerDefine.Init,
            ZTTalentTechDefine.Init,
        ],
        [
            InfoGenericUnitResearch.Init,
            InfoPartSet.Init,
            InfoPartMapping.Init,
            InfoPartStarUpCost.Init,
            InfoStatGain.Init,
            InfoPlayerItem.Init,
            InfoPlayerState.Init,
            InfoPlayerCollection.Init,
            InfoPlayerPermission.Init,
            InfoPlayerVar.Init,
            InfoPlayerRenown.Init,
            InfoAffix.Init,
        ],
        [
            InfoSkill.Init,
        ],
        [
            InfoModel.Init,
        ],
        [
            InfoPartTemplate.Init,
        ],
        [
            InfoBattleReinforce.Init,
            InfoStyle.Init,
            DefineEffectStyle.Init,
            DefineModelStyle.Init,
        ],
        [
            InfoFaction.Init,
            InfoPersonality.Init,
            ConfigDriver.Init,
            InfoDriver.Init,
        ],
    ];

    private static readonly Func<bool>[] _numbers =
    [
        ConfigPartQuality.Init, ConfigPartRandom.Init, ConfigBlueprintRandom.Init, ConfigPartPrice.Init, ConfigPartGrowth.Init, ConfigChestList.Init,
        ConfigBattleCore.Init, ConfigDriver.Init, ConfigCLevel.Init, ConfigQuest.Init, ZTTalentTechDefine.Init,
    ];

    /// <summary>The frames that it takes to load them all.</summary>
    public static int groupCount => _groups.Length;

    public static IEnumerator LoadConfig()
    {
        if (configLoaded)
            yield break;

        var isSound = true;
        foreach (var group in _groups)
        {
            if (group != _groups[0])
                yield return null;
            // Every table is tried, so that one bad table does not hide the mistakes of the others.
            foreach (var init in group)
                isSound &= init();
        }

        VaelLogErrorMask.Init("Data/Info");
        configLoaded = isSound;
    }

    /// <summary>Reads the tables of numbers again, one a frame, and says whether all of them are sound.</summary>
    public static IEnumerator ReloadNumericalValueBasicConfig(Action<bool> result)
    {
        var isSound = true;
        foreach (var init in _numbers)
        {
            isSound &= init();
            yield return null;
        }

        result(isSound);
    }
}
