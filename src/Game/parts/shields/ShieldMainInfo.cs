using System.Xml;

/// <summary>The same for the shield, which a part or a tech may bring.</summary>
public class ShieldMainInfo
{
    public bool shieldEnable;
    public float shieldRadiusX, shieldRadiusY, shieldOffsetX, shieldOffsetY;

    public void LoadMainFrameInfo(XmlElement mainFrameInfo) { }
    public void AdjustInfoFromMainFrameModel(Unit unit) { }
    public void Clear() { }
    public void LoadChar(Part? part) { }
    public void Apply(Shield? shield, Unit unit) { }
}
