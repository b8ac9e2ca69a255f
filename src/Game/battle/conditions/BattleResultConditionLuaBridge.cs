public partial class BattleResultConditionLuaBridge
{
    public BattleResultConditionLuaBridge(string className, string param) => Create(className, param);
}
