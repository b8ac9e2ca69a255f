/// <summary>A captain in a grid, as a card.</summary>
public class PartGridButton_Hero : PartGridButton
{
    /// <summary>The captain himself, whom the card asks for what he can do.</summary>
    private Part? _part;

    public PartHeroCardPanel? cardPanel;
    public Text? textName;

    /// <summary>What he is known for.</summary>
    public Text? textTitle;

    public override void Refresh()
    {
        base.Refresh();
        Dismiss();
        if (partData is not { isValid: true } captain)
        {
            textName.Live()?.text = "";
            textTitle.Live()?.text = "";
            return;
        }

        _part = Part.CreateSinglePartForData(captain)!;
        cardPanel.Live()?.Show(_part);
        textName.Live()?.text = captain.nameTextWithoutHeroTitle;
        textTitle.Live()?.text = PartDefine.GetHeroTitleText(captain.name);
    }

    public override void OnDisable()
    {
        base.OnDisable();
        Dismiss();
    }

    private void Dismiss()
    {
        _part.Live()?.sceneObject.Destroy();
        _part = null;
    }
}
