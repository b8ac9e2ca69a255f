/// <summary>Ships that wait in the lobby, unseen, until a screen shows them.</summary>
public partial class Unit
{
    protected bool isShown { get; private set; }

    public bool UnitHideFlag_IsShown() => unitHideFlag == UnitHideFlag.Hide && isShown;

    /// <summary>False when it is seen already, or always.</summary>
    protected bool BeginToShow()
    {
        if (unitHideFlag != UnitHideFlag.Hide || isShown || model == null)
            return false;
        isShown = true;
        return true;
    }

    protected bool BeginToHide()
    {
        if (!UnitHideFlag_IsShown())
            return false;
        isShown = false;
        return true;
    }

    protected void ShowLights(bool yes)
    {
        model.Live()?.EnableEffect(yes);
        flameCtrl.EnableEffect(yes);
    }

    /// <summary>With what hangs on it.</summary>
    protected static void SetLayer(SceneObject body, int layer)
    {
        body.layer = layer;
        for (var i = 0; i < body.transform.childCount; i++)
            body.transform.Child(i).sceneObject.layer = layer;
    }
}
