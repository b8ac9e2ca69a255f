/// <summary>People who speak during a battle, one at a time, each on a panel of his own.</summary>
public class BattleDialog : EngineComponent
{
    internal const float HideTime = 0.2f, ShowTime = 0.5f;

    // By panel.
    public CanvasGroup[] avatarPanelGroup;
    public TextKeyboardEffect[] textEffect;
    public Image[] avatar;

    /// <param name="showTime">Seconds until the line is written.</param>
    /// <param name="isfadeHideBefore">Whoever spoke before fades.</param>
    /// <param name="isChangePanel">Else the same one goes on.</param>
    public void PlayDialog(int avatarPanelID, int avatarId, string key, float showTime, bool isfadeHideBefore, bool isChangePanel)
    {
        sceneObject.isActive = true;
        if (isChangePanel)
        {
            foreach (var panel in avatarPanelGroup)
                Hide(panel, isfadeHideBefore);
            Show(avatarPanelGroup[avatarPanelID]);
        }

        Write(textEffect[avatarPanelID], key, showTime);
    }

    public void HideAll(bool fadeHide)
    {
        foreach (var panel in avatarPanelGroup)
            Hide(panel, fadeHide)?.Then(() => sceneObject.isActive = false);
        if (!fadeHide)
            sceneObject.isActive = false;
    }

    /// <summary>Somebody has said all.</summary>
    public bool IsComplete()
    {
        for (var i = 0; i < avatarPanelGroup.Length; i++)
            if (avatarPanelGroup[i].alpha > 0 && textEffect[i].isComplete)
                return true;
        return false;
    }

    internal static void Write(TextKeyboardEffect effect, string key, float seconds)
    {
        effect.key = key;
        effect.RefreshFromLang();
        effect.ShowWithMaxTime(seconds);
    }

    internal static void Show(CanvasGroup panel) => Tween.Fade(panel, 1, ShowTime).Unscaled();

    /// <summary>The way there, if it takes a while.</summary>
    internal static Tween? Hide(CanvasGroup panel, bool fade)
    {
        // It may just have begun to appear.
        Tween.Stop(panel);
        if (panel.alpha <= 0)
            return null;
        if (fade)
            return Tween.Fade(panel, 0, HideTime).Unscaled();
        panel.alpha = 0;
        return null;
    }
}
