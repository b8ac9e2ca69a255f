/// <summary>The scripts draw blueprints of all kinds by chance; this is the object that they hang it on.</summary>
public class GenericBlueprintRandom;
