/// <summary>Colours that tell friends and enemies apart in the marks of an AI.</summary>
public static class UnitAIActionIndicatorConst
{
    public static readonly Color EnemyFocusColor = new(1, 0.92f, 0.016f, 0.7f);
    public static readonly Color FriendFocusColor = new(0, 0.7f, 0.7f, 0.7f);
    public static readonly Color FriendHelpColor = new(0, 1, 1, 0.7f);
}
