/// <summary>One page of several that fade into each other.</summary>
public class VaelMultiPageSub : EngineComponent
{
    private bool _isDue;

    /// <summary>Seconds of one fade; 0 changes pages at once.</summary>
    public float time = 0.1f;

    [System.Xml.Serialization.XmlIgnore] public Action? onShow, onHide;

    /// <summary>Hides this page, then shows the other one.</summary>
    public void ChangeTo(VaelMultiPageSub newSub, bool fade = true)
    {
        if (newSub == this)
        {
            if (!sceneObject.isActive && !_isDue)
                Show(fade);
            return;
        }

        newSub._isDue = true;
        Hide(fade, () =>
        {
            // Somebody may have gone on to a third page meanwhile.
            if (newSub._isDue)
                newSub.Show(fade);
        });
    }

    public virtual void Show(bool fade)
    {
        _isDue = false;
        sceneObject.isActive = true;
        Fade(0, 1, fade, () => { });
        OnShow();
    }

    public virtual void Hide(bool fade, Action? action)
    {
        _isDue = false;
        Fade(1, 0, fade && sceneObject.isActive, () =>
        {
            sceneObject.isActive = false;
            try
            {
                OnHide();
            }
            finally
            {
                // The next page comes, whatever this one could not finish.
                action?.Invoke();
            }
        });
    }

    public virtual void OnShow() => onShow?.Invoke();

    public virtual void OnHide() => onHide?.Invoke();

    private void Fade(float from, float to, bool fade, Action then)
    {
        Tween.Stop(this);
        var group = Get<CanvasGroup>();
        if (group is not null && fade && time > 0)
        {
            Tween.Fade(group, to, time).From(from).For(this).Unscaled().Then(then);
            return;
        }

        if (group is not null)
            group.alpha = to;
        then();
    }
}
