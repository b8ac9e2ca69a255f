/// <summary>Shows on a hull that carries others how many of them are lost.</summary>
public class ContainerHullDamageCtrl(Unit unit, Model? hullModel, string effectName)
{
    private readonly HullScars _scars = new(() => hullModel, effectName);
    private int _subUnitTotal;

    public void OnValid() => _subUnitTotal = unit.subUnits.Count;

    public void OnUpdate()
    {
        if (Battle.isPlaying && hullModel != null && _scars.IsDue())
            _scars.Show(_subUnitTotal == 0 ? 0 : 1 - (float)unit.subUnits.Count / _subUnitTotal);
    }

    public void OnDie(float time) => _scars.ShowWreck(time);

    public float OnWreckage(float time)
    {
        _scars.BurnOut(time);
        return time;
    }
}
