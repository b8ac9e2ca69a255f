// What variables are called.
public partial class InfoPlayerVar
{
    public static string GetNameText(string name, float amount = 0) => TextOf("PlayerVar", name, amount);
    public static string GetDescText(string name, float amount = 0) => TextOf("PlayerVarDesc", name, amount);

    private static string TextOf(string type, string name, float amount)
    {
        var info = Get(name);
        return info.isBattleReinforce ? info.ReinforceText(type, name, (int)amount) : info.OrdinaryText(type, name, amount);
    }
}
