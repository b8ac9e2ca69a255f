/// <summary>Level, stars and score of a part.</summary>
public class PartMainAttrListPanel : EngineComponent
{
    private Part? _part;

    public Button? buttonLevel, buttonStar, buttonScore;
    public Text textLevelValue, textStarValue, textScoreValue;
    public Text? textLevelLabel, textStarLabel, textScoreLabel;

    public override void Awake()
    {
        buttonLevel.Live()?.onClick += () => Tell(buttonLevel!, "Level", r => r.level);
        buttonStar.Live()?.onClick += () => Tell(buttonStar!, "Star", r => r.star);
        buttonScore.Live()?.onClick += () => Tell(buttonScore!, "Score", r => r.score);
    }

    public void Show(Part part)
    {
        _part = part;
        foreach (var (label, key) in (ReadOnlySpan<(Text?, string)>)[(textLevelLabel, "Level"), (textStarLabel, "Star"), (textScoreLabel, "Score")])
            label.Live()?.text = VaelLocalization.Get(key);
        // The hull's own, without what it carries.
        if (part.dataPart!.sub == PartSub.MainFrame)
            textScoreLabel.Live()?.text = VaelLocalization.Get("HullScore");
        textLevelValue.text = part.levelAdd == 0 ? $"{part.level}" : AttributeValueFmt.Apart(AttributeValueFmt.Int(part.level, part.levelAdd));
        textStarValue.text = part.star > 0 ? $"+{part.star}" : "0";
        textScoreValue.text = $"{part.dataPart!.score:N0}";
    }

    private void Tell(Button touched, string key, Func<DataPart, int> value)
    {
        if (_part != null)
            Explain.ShowAttribute(touched.rect!, key, value(_part.dataPart!));
    }
}
