/// <summary>One part: a certain one, or one that chance makes when the player gets it.</summary>
public partial class RewardPart : RewardBase
{
    private const string PartIcons = "GUI/PartIcon";

    /// <summary>The challenge level of a part by chance; below 0 for any.</summary>
    public int cLevel;

    /// <summary>The kind of a part by chance; <see cref="PartSub._Error"/> for any.</summary>
    public PartSub randomSub;

    public SimMode randomSimMode;
    public RewardPartMode mode;

    // By mode.
    public InfoPartTemplate? fromTemplate;
    public InfoPartData? fromData;
    public DataPartUser? fromUserData;
    public string templateName = "";

    // Before chance chose.
    private (string name, int cLevel, PartSub sub) _origin = ("", 0, PartSub._Error);

    public override RewardClazz clazz => RewardClazz.Part;

    // Chance finds a part that there is.
    public override bool isValid => mode == RewardPartMode.Random && name == "" || base.isValid;

    public int star { get; private set; }

    /// <summary>The part itself, once it is made.</summary>
    public DataPart? dataPart { get; set; }

    /// <param name="name">Empty for any.</param>
    public RewardPart Init_Random(int quality, string name = "", int cLevel = -1, PartSub type = PartSub._Error, int star = 0, SimMode simMode = SimMode.Normal)
    {
        randomSub = type;
        randomSimMode = simMode;
        this.cLevel = cLevel;
        _origin = (name, cLevel, type);
        return Be(RewardPartMode.Random, name, quality, star, nameof(Init_Random));
    }

    /// <summary>As the part is defined.</summary>
    public RewardPart Init_Fix(string name, int star = 0)
    {
        var quality = PartDefine.GetQuality(name, out var isRandomDefine);
        if (isRandomDefine)
            VaelLog.Error("RewardPart.Init_Fix: it's a random-gen partDefin ,name=" + name);
        return Be(RewardPartMode.Fix, name, quality, star, nameof(Init_Fix));
    }

    /// <summary>A part that designers put together under a name.</summary>
    public RewardPart Init_Template(string templateName)
    {
        this.templateName = templateName;
        mode = RewardPartMode.Template;
        fromTemplate = InfoPartTemplate.Get(templateName);
        if (fromTemplate is not null)
            return Be(mode, fromTemplate.name, fromTemplate.quality, fromTemplate.star, nameof(Init_Template));
        VaelLog.Error("RewardPart.Init_Template: template not found ,name=" + templateName);
        name = "";
        return GenInfo();
    }

    public RewardPart Init_Data(InfoPartData fromData)
    {
        this.fromData = fromData;
        return Be(RewardPartMode.Data, fromData.name, fromData.quality, fromData.star, nameof(Init_Data));
    }

    /// <summary>Somebody else's part, for show.</summary>
    public RewardPart Init_UserData(DataPartUser fromUserData)
    {
        this.fromUserData = fromUserData;
        return Be(RewardPartMode.UserData, fromUserData.name, fromUserData.quality, fromUserData.star, nameof(Init_UserData));
    }

    /// <summary>Finds the picture.</summary>
    public RewardPart GenInfo()
    {
        image = !isValid ? GoodsKind.unknownIcon
            : name != "" || mode != RewardPartMode.Random ? TableIcons.First(PartIcons, PartDefine.GetIcon(name))
            : randomSub == PartSub._Error ? TableIcons.First("GUI/CommonIcon", "Part")
            : TableIcons.First("GUI/CommonIcon/PartRType", $"{randomSub}");
        return this;
    }

    /// <summary>Makes the part, if it is not there yet. What chance decides is decided now.</summary>
    public RewardPart CreateData()
    {
        if (isValid && dataPart is null)
            dataPart = mode switch
            {
                RewardPartMode.Random => Draw(),
                RewardPartMode.Fix => WithStar(PartCreate.CreatePart_Fix(name)),
                RewardPartMode.Data => fromData!.Create(),
                RewardPartMode.Template => fromTemplate!.Create(),
                RewardPartMode.UserData => fromUserData,
                _ => null,
            };
        return this;
    }

    /// <summary>The next player gets another part.</summary>
    public override void Reset()
    {
        dataPart = null;
        if (mode == RewardPartMode.Random)
            (name, cLevel, randomSub) = _origin;
        GenInfo();
    }

    public override IReward Copy()
    {
        var copy = (RewardPart)MemberwiseClone();
        copy.dataPart = null;
        copy.fromData = fromData?.Clone();
        copy.userNameText = null;
        copy.userOtherInfo = null;
        copy.labelText = null;
        copy.showDouble = false;
        copy.randomIndex = 0;
        return copy.GenInfo();
    }

    /// <summary>A reward that gives to everybody the very part that this one would give now.</summary>
    /// <param name="copyNew">Leaves this reward as it is.</param>
    public IReward ToPreservableMode(bool copyNew = false, bool onlyForRandom = false)
    {
        if (!onlyForRandom || mode == RewardPartMode.Random)
        {
            if (CreateData().dataPart is { } part)
            {
                var target = copyNew ? new RewardPart { player = player } : this;
                var isAsDefined = mode is RewardPartMode.Random or RewardPartMode.Fix && !PartDefine.IsRandomDefine(name);
                return isAsDefined ? target.Init_Fix(name, star) : target.Init_Data(new InfoPartData(part));
            }

            VaelLog.Error($"RewardPart.ToPreservableMode fail, into a valid branch: _isValid={isValid}");
        }

        return copyNew ? Copy() : this;
    }

    private RewardPart Be(RewardPartMode mode, string name, int quality, int star, string operation)
    {
        this.mode = mode;
        this.name = name;
        this.quality = quality;
        this.star = star;
        amount = 1;
        if (!isValid)
            VaelLog.Error($"RewardPart.{operation}: PartDefine not found ,name={name}");
        return GenInfo();
    }

    private DataPart? Draw()
    {
        if (cLevel < 0)
            cLevel = ConfigCLevel.GetRandom();
        if (name == "")
        {
            name = PartCreate.Pick_Auto(quality, cLevel, randomSub, randomSimMode, player);
            image = TableIcons.Find(PartIcons, PartDefine.GetIcon(name)).Live() ?? image;
        }

        return WithStar(PartCreate.CreatePart_Auto(name, quality, cLevel, player));
    }

    private DataPart? WithStar(DataPart? part)
    {
        if (part is not null && star > 0)
            part.star = star;
        return part;
    }
}
