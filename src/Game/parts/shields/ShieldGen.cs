/// <summary>Raises the shield.</summary>
public class ShieldGen : PartImp;
