public enum UnitInfo { Name, Kind, Level, LevelAdd, Star, LevelUpCost, Score, Aboard, About, EnemyStory }

/// <summary>A text that cells and cards write about the unit that they show.</summary>
public class UnitInfoText : EngineComponent
{
    private ZT2GenericSource? _source;

    public UnitInfo what;

    public void MC_Show(ZT2GenericSource? source)
    {
        // An empty place keeps what the template tells.
        if (what == UnitInfo.EnemyStory && source is null or { isEmpty: true })
            return;
        var (text, words, isSame) = (Get<Text>()!, Tell(source), source == _source);
        _source = source;
        if (isSame && words != text.text && Get<DippingNumber>() is { } number)
            number.Change(() => text.text = Tell(_source));
        else
            text.text = words;
    }

    private string Tell(ZT2GenericSource? source) => source is null or { isEmpty: true } ? "" : what switch
    {
        UnitInfo.Name => source.unitAgentNameText,
        UnitInfo.Kind => VaelLocalization.FormatUI("Lobby", "KindAndLevel", source.unitNameText, source.levelBase)
            + (source.starBase > 0 ? " " + TextUtils.Stars(source.starBase) : ""),
        UnitInfo.Level when source.type == GenericType.SimpleUnit && source.player.playerType == PlayerType.Computer => "",
        UnitInfo.Level when source.srcPart != null => VaelLocalization.FormatUI("Lobby", "Level", source.level), // as its hangar launches it
        UnitInfo.Level when source.genericUnitData is { isUnlock: false } unknown =>
            $"{VaelLocalization.GetUI("Craft", "Blueprints")} {unknown.researchProgress}",
        UnitInfo.Level => VaelLocalization.FormatUI("Lobby", "Level", source.levelBase),
        UnitInfo.LevelAdd => AttributeValueFmt.IntAddOnly(source.levelAdd),
        UnitInfo.Star => source.type == GenericType.CustomUnit ? NumberTexts.Added(source.starBase) : "",
        UnitInfo.LevelUpCost when source.research is null || source.levelBase >= ConfigCommon._.GenericUnitMaxLevel => "",
        UnitInfo.LevelUpCost => AmountChange.Create(AmountClazz.Account, "Money", source.levelUpMoneyCost).ToString(VaelAmount.Format.ThousandSeparated),
        UnitInfo.Score when source.score == 0 => "",
        UnitInfo.Score => new VaelAmount(source.score).ThousandSeparate().ToString(),
        UnitInfo.Aboard => PrefabUnitDefine.GetChestType(source.name, out var chest)
            && RewardFactory.CreateFromAmountChange(AmountChange.Create(AmountClazz.PlayerItem, chest, 1)) is { isValid: true } reward
            ? VaelLocalization.FormatUI("Lobby", "Aboard", reward.nameText) : "",
        UnitInfo.EnemyStory when source.type == GenericType.PrefabUnit => PartDefine.GetPrefabUnitDescText(source.name) is not "" and var story
            ? story : ZT2GenericSource.AssembleUnitDesc(source.genericName), // that of its hull
        UnitInfo.EnemyStory => SimpleUnitDefine.GetDescText(source.name),
        _ => ZT2GenericInfo_CategoryIcon.Describe(source.positionCategory, ZT2GenericInfo_CategoryIcon.OfUnits)
            + $"\n\n{SimpleUnitDefine.GetDescText(source.name)}".TrimEnd(),
    };
}

/// <summary>An image in the colour of the unit that a cell or card shows. Craft of the enemy have one of their own.</summary>
public class ZT2GenericInfo_TypeColor : EngineComponent
{
    private static readonly Color _enemyCraft = VaelColor.HexStrToColor("47D945FF");

    public void MC_Show(ZT2GenericSource? source)
    {
        var image = Get<Image>()!;
        image.enabled = source is { isEmpty: false };
        if (image.enabled)
            image.color = source is { type: GenericType.SimpleUnit, player.playerType: PlayerType.Computer } ? _enemyCraft : ConstCommon.unitQualityColors[1];
    }
}

/// <summary>The small picture of the unit that a cell or card shows.</summary>
public class UnitIcon : EngineComponent
{
    public void MC_Show(ZT2GenericSource? source)
    {
        var image = Get<Image>()!;
        image.enabled = source is { isEmpty: false };
        if (image.enabled)
            image.sprite = Icons.OfUnit(source!.player, source.genericName);
    }
}
