using System.Xml.Serialization;

/// <summary>One kind of shot, beam or blast: a file in Data/Info/Bullet, known by its file name.</summary>
[XmlRoot("Bullet")]
public class InfoBullet
{
    private static Dictionary<string, InfoBullet> _bullets = [];

    /// <summary>The names of all bullets, in the order of loading.</summary>
    public static List<string> types = [];

    [XmlIgnore] public string name = "";
    [XmlElement("ModelRef")] public InfoModelRef? modelRef;

    /// <summary>Where no model is given.</summary>
    [XmlElement("ModelStyleRef")] public InfoModelStyleRef? modelStyleRef;

    [XmlElement("Controller")] public InfoController infoController = new();
    [XmlElement("EffectList")] public InfoEffectList infoEffectList = [];

    /// <summary>Damage type, speed, sounds and whatever else the controller takes.</summary>
    [XmlElement("Param")] public Param param = [];

    public static bool Init()
    {
        (_bullets, types) = ([], []);
        return Tables.LoadAll<InfoBullet>("Data/Info/Bullet", (name, bullet) =>
        {
            if (bullet is null)
                throw new FormatException(name + " cannot be read");
            bullet.name = name;
            types.Add(name);
            _bullets.Add(name, bullet);
        });
    }

    public static InfoBullet? Get(string name) => Tables.Find(_bullets, name, "Get bullet info fail: ");

    public static string GetFireAudio(string name) => Get(name)?.param.GetStr("fireAudio") ?? "";
}
