/// <summary>Somebody who asks during a battle, and the answers from which the player chooses.</summary>
public class BattleNest : EngineComponent
{
    private const float AnswerTime = 0.2f;

    public CanvasGroup avatarPanelGroup, choosePanelGroup;
    public TextKeyboardEffect avatarTextEffect;
    public Image avatar;

    // By answer.
    public Button[] chooseButtons;
    public TextKeyboardEffect[] chooseTextEffects;

    /// <summary>All that were chosen so far.</summary>
    public readonly List<int> answer = [];

    public override void Awake()
    {
        foreach (var (i, button) in chooseButtons.Index())
            button.onClick += () => OnClickChooseButton(i);
    }

    /// <param name="buttonText">Keys of the answers, at most as many as there are buttons.</param>
    public void PlayDialog(int avatarId, string[] buttonText, string key, float showTime, bool fadeShow)
    {
        sceneObject.isActive = true;
        if (fadeShow)
            foreach (var panel in (CanvasGroup[])[avatarPanelGroup, choosePanelGroup])
            {
                panel.alpha = 0;
                BattleDialog.Show(panel);
            }

        BattleDialog.Write(avatarTextEffect, key, showTime);
        for (var i = 0; i < chooseButtons.Length; i++)
        {
            chooseButtons[i].sceneObject.isActive = i < buttonText.Length;
            if (i < buttonText.Length)
                BattleDialog.Write(chooseTextEffects[i], buttonText[i], AnswerTime);
        }
    }

    public void HideAll(bool fadeShow)
    {
        BattleDialog.Hide(avatarPanelGroup, fadeShow);
        BattleDialog.Hide(choosePanelGroup, fadeShow);
        sceneObject.isActive = false;
    }

    public bool IsComplete() => avatarPanelGroup.alpha > 0 && avatarTextEffect.isComplete;

    public void OnClickChooseButton(int buttonId) => answer.Add(buttonId);
}
