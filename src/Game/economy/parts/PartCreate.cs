/// <summary>Makes parts from their definitions. They are in no list yet.</summary>
public partial class PartCreate
{
    /// <summary>With chance where the definition leaves room for it.</summary>
    /// <param name="cLevel">The challenge level, which decides about the item level.</param>
    /// <param name="player">For whom it is made; the signed-in player when it is left out.</param>
    public static DataPart? CreatePart_Auto(string name, int quality, int cLevel, IPlayerHoldings? player = null) =>
        !Knows(name, nameof(CreatePart_Auto)) ? null
        : PartDefine.IsRandomDefine(name) && PartTypeHelper.IsNormalPartSub(PartDefine.GetSub(name)) ? CreatePart_Random(name, quality, cLevel, player)
        : CreatePart_Fix(name);

    /// <summary>As it is defined, without affixes.</summary>
    public static DataPart? CreatePart_Fix(string name)
    {
        if (!Knows(name, nameof(CreatePart_Fix)))
            return null;
        var quality = PartDefine.GetQuality(name, out var isRandomDefine);
        if (isRandomDefine)
            VaelLog.Warning("PartCreate.CreatePart_Fix: it's a random part-define, use quality=0 to create");
        return new DataPartRandomCreator { name = name, quality = isRandomDefine ? 0 : quality }.ToDataPart();
    }

    /// <summary>With an item level and affixes by chance.</summary>
    public static DataPart? CreatePart_Random(string name, int quality, int cLevel, IPlayerHoldings? player = null)
    {
        if (!Knows(name, nameof(CreatePart_Random)))
            return null;
        if (!PartDefine.IsRandomDefine(name))
        {
            VaelLog.Warning("PartCreate.CreatePart_Random: it's a fix-gen part-define, use create-fix, name=" + name);
            return CreatePart_Fix(name);
        }

        if (!ConfigPartRandom.HasQuality(quality))
        {
            VaelLog.Warning($"PartCreate.CreatePart_Random: quality={quality} is not in PartRandom, use the nearest one, name={name}");
            quality = Math.Clamp(quality, 0, ConfigPartRandom.bestQuality);
        }

        var part = new DataPartRandomCreator
        {
            player = player ?? SignedInPlayer.inst, name = name, quality = quality, ilvl = ConfigPartRandom.RandomGet_Ilvl(quality, cLevel),
        };
        new AffixDraw(part).Run();
        return part.ToDataPart();
    }

    private static bool Knows(string name, string operation)
    {
        if (PartDefine.Exists(name))
            return true;
        VaelLog.Error($"PartCreate.{operation}: partDefine is not exists: {name}");
        return false;
    }

    /// <summary>Gives one part its affixes. At least one of them is as good as the part itself.</summary>
    private sealed class AffixDraw(DataPartRandomCreator part)
    {
        private readonly int _pre = ConfigPartQuality.Get_AffixCountPre(part.sub, part.quality);
        private readonly int _post = ConfigPartQuality.Get_AffixCountPost(part.sub, part.quality);
        private readonly int _random = ConfigPartQuality.Get_AffixCountRandom(part.sub, part.quality);
        private bool _hasGoodOne;

        public void Run()
        {
            for (var i = 0; i < _post; i++)
                DrawPost("get post-affix fail, use pre instead: ", "get post-affix fail(post->pre): ");
            for (var i = 0; i < _random; i++)
                if (VaelProbabilityFloat.FastNewAndTest(ConfigPartRandom._.AffixPostProb, 100))
                    DrawPost("get random-affix(post) fail, use pre instead:", "get random-affix(post->pre) fail: ");
                else
                    DrawPre("get random-affix(pre) fail: ");
            for (var i = 0; i < _pre; i++)
                DrawPre("get pre-affix fail: ");
        }

        /// <summary>A prefix stands in where no suffix fits.</summary>
        private void DrawPost(string warning, string error)
        {
            if (TryDraw(InfoAffix.Category.Post))
                return;
            VaelLog.Warning(Tell(warning));
            DrawPre(error);
        }

        private void DrawPre(string error)
        {
            if (!TryDraw(InfoAffix.Category.Pre))
                VaelLog.Error(Tell(error));
        }

        private string Tell(string what) => $"PartCreate: {what}{part.name}, q={part.quality}, ilvl={part.ilvl}";

        private bool TryDraw(InfoAffix.Category cate)
        {
            var isLastChance = !_hasGoodOne && part.affixIds.Count == _pre + _post + _random - 1;
            var affix = isLastChance ? InfoAffix.QualityRandom(part, part.quality, cate) : InfoAffix.Random(part, cate);
            if (affix is null)
                return false;
            part.Add(affix);
            _hasGoodOne |= affix.quality >= part.quality;
            return true;
        }
    }
}
