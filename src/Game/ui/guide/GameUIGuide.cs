/// <summary>The guide of this game.</summary>
public class GameUIGuide : VaelUIGuide
{
    /// <summary>Once; it outlives all scenes.</summary>
    public static void Create(string path = "GlobalObject", string name = "UIGuide")
    {
        if (instance == null && VaelResourceManager.instance.LoadAsset<SceneObject>(path, name).Live() is { } template)
            template.Copy().name = "UIGuide";
    }

    public override void Show_(string stageName, Action? onComplete)
    {
        base.Show_(stageName, onComplete);
        VaelAppTool.AnalyticsEvent("tutorial_guide_stage_" + stageName, "tutorial", "1");
    }
}
