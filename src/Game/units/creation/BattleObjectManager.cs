/// <summary>How far behind the battle an object lies.</summary>
public enum BattleObjectLayer
{
    Normal,
    Far,
    VeryFar,
}

/// <summary>Rocks, wrecks and all else on the field that does not fight.</summary>
public class BattleObjectManager : EngineComponent, IBattleManager
{
    public static void CreateObject(BattleObjectLayer objectLayer, string objectName, int faction, string style, Vector3 position, float faceAngle, bool autoDelete = true, Action<SceneObject>? onCreate = null, Action<SceneObject>? onAutoFree = null) { }
    public static void DestroyObject(SceneObject go) { }
    public static SceneObject? CreateObjectDirectly(string modelName, int faction, string style, Vector3 position, float faceAngle) => null;
    public static void DestroyObjectDirectly(SceneObject go) { }
    public static void AddUnitWreckage(Unit unit) { }
    public static void Clear() { }

    public void BattleBegin() { }
    public void BattleEnd() => Clear();
}
