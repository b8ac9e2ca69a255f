/// <summary>Says what a part is good for, and explains it when touched.</summary>
public class PartViewCategoryImage : EngineComponent
{
    private const string Folder = "GUI/CommonIcon/PositionCategoryIcon";

    private DataPart? _part;

    // Those of this object where a template names none.
    public Image? imageIcon;
    public Button? buttonClick;

    private string category => PartDefine.GetPositionCategory(_part!.name);

    public override void Awake()
    {
        Find();
        buttonClick.Live()?.onClick += OnClick;
    }

    public void Show(DataPart dataPart)
    {
        Find();
        _part = dataPart;
        if (imageIcon == null)
            return;
        imageIcon.enabled = true;
        imageIcon.sprite = Icons.Get(Folder, category, otherwise: "PositionCategoryIcon/Error");
    }

    public void Hide()
    {
        Find();
        _part = null;
        imageIcon.Live()?.enabled = false;
    }

    private void Find()
    {
        imageIcon = imageIcon.Live() ?? Get<Image>();
        buttonClick = buttonClick.Live() ?? Get<Button>();
    }

    private void OnClick()
    {
        if (_part is not null)
            Explain.Show(rect!, ZT2GenericInfo_CategoryIcon.Describe(category));
    }
}
