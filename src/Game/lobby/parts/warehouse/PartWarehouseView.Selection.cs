// Choosing one part or several.
public partial class PartWarehouseView
{
    public Text? textSelectCount;
    public SceneObject? tipsSingleSelect, tipsLongPress;
    public Button? buttonYes, buttonNo, buttonSelectAutoAll, buttonSelectNo;

    private bool isMulti => _clickMode == PartGridButtonClickMode.MultiSelect;
    private bool isSingle => _clickMode == PartGridButtonClickMode.Select;

    /// <summary>Only the marks of the choice.</summary>
    public void RefreshSelect()
    {
        ForEach(static (_, frame) => frame.Get<PartGridButton>()!.RefreshSelect());
        ShowSelection();
    }

    public void OnClickSelectNo()
    {
        selectList.Clear();
        RefreshSelect();
    }

    /// <summary>As many as may be chosen: the least parts first, and shows where they are.</summary>
    public void OnClickSelectAutoAll()
    {
        var last = -1;
        for (var i = _parts.Count - 1; i >= 0 && !selectList.IsFull(); i--)
            if (selectList.list.Add(_parts[i]))
                last = i;
        if (selectList.maxCount > 0 && last > 0)
            SelectPage(last / itemCountPerPage);
        RefreshSelect();
    }

    private void InitSelection()
    {
        Bind(buttonSelectNo, OnClickSelectNo);
        Bind(buttonSelectAutoAll, OnClickSelectAutoAll);

        // The box that chooses does this each time it opens.
        static void Bind(Button? button, Action click)
        {
            button.Live()?.RemoveAllListeners();
            button.Live()?.onClick += click;
        }
    }

    private void ShowSelection()
    {
        var count = selectList.CurCount();
        if (textSelectCount != null)
        {
            var addition = _addition == SelectAdditionMsg.SellPrice ? $"{VaelLocalization.GetUI("SellPrice")} {selectList.price}" : "";
            var ofMost = selectList.maxCount > 0 ? $"{count}/{selectList.maxCount}" : $"{count}";
            textSelectCount.text = isMulti
                ? $"{VaelLocalization.FormatUIType("PartWarhouse", "SelectCountTextFormat", ofMost)}  {addition}"
                : addition;
        }

        buttonYes.Live()?.sceneObject.isActive = isMulti;
        buttonNo.Live()?.sceneObject.isActive = isSingle;
        buttonSelectAutoAll.Live()?.sceneObject.isActive = isMulti && count == 0;
        buttonSelectNo.Live()?.sceneObject.isActive = isMulti && count > 0;
        tipsLongPress.Live()?.isActive = isMulti || isSingle;
        tipsSingleSelect.Live()?.isActive = isSingle;
    }
}
