using System.Xml.Serialization;

/// <summary>How the program itself keeps house.</summary>
[XmlRoot("System")]
public class ConfigSystem : ConfigTable<ConfigSystem>
{
    /// <summary>Seconds until the clock asks the server again.</summary>
    public VaelXmlField<float> NetworkTimeUpdateCircle;

    public VaelXmlField<float> RecycleRemoveTime;
    public VaelXmlField<int> MaxAudioSourceCount;

    /// <summary>For scripts that ask before the table is there.</summary>
    public static float recycleRemoveTime = 900;

    protected override void OnLoaded() => recycleRemoveTime = RecycleRemoveTime;
}
