/// <summary>What a part does. Each kind loads its own values and adds them to the ship's.</summary>
public abstract class PartImp : EngineComponent
{
    /// <summary>Its part has been loaded and sits in its slot.</summary>
    public virtual void NewPart() { }

    /// <summary>From the ship's recalculation, first for the hull and then in the order of the slots.</summary>
    public virtual void MC_CalAttributeAtPart() { }

    /// <summary>For the one part of a simple unit, which has no slots.</summary>
    public virtual void MC_CalAttributeAtUnit() { }

    /// <summary>For screens: its values, or those of the whole ship.</summary>
    public virtual void MC_WriteInfoText(PartShowContentCollector pi) { }
}
