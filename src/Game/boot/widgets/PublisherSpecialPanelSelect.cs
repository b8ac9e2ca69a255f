using System.Collections;

/// <summary>Shows what only some publishers have to show: the child with the publisher's name, or else the first one.</summary>
public class PublisherSpecialPanelSelect : EngineComponent
{
    /// <summary>The switch of the channel that turns it on at all.</summary>
    public string appConfigName = "ChHealthGameAdvice";

    public override void Start() => StartTask(Select());

    private IEnumerator Select()
    {
        while (VaelAppTool.cfg is null)
            yield return null;
        if (!VaelAppTool.cfg.GetAppConfigBool(appConfigName))
        {
            sceneObject.isActive = false;
            yield break;
        }

        var panels = transform.GetChildren().Select(child => child.sceneObject).ToList();
        var shown = panels.Find(panel => panel.name == LegalTexts.publisher).Live() ?? panels.FirstOrDefault();
        panels.ForEach(panel => panel.isActive = panel == shown);
    }
}
