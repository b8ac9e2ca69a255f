/// <summary>What is shown around one unit. Units and AIs know only this much of it; tests run without any.</summary>
public abstract class UnitView : VaelView
{
    /// <summary>Lines and circles that tell the player what a ship has in mind.</summary>
    public UnitAIActionIndicatorSet indicatorSet { get; protected set; } = null!;

    /// <summary>The crew says something.</summary>
    public abstract void HeroWord(string wordName, Module? hero = null);

    public abstract void HeroWordSkill(Skill skill, string wordName, Module? hero = null);
}
