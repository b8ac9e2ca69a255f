/// <summary>Stands in the first scene and brings the bindings in, before anything starts the scripts.</summary>
public class LuaWrapBoot : EngineComponent
{
    public override void Awake()
    {
        if (VaelLuaWrapBind.instance is null)
            _ = new LuaWrapBindImplement();
    }
}
