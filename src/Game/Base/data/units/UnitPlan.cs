using System.Xml;

/// <summary>A ship that comes ready-made: its hull, what sits in its slots, its escorts.</summary>
public class UnitPlan
{
    // Parts of ready-made ships are made as for the hardest missions.
    private const int ChallengeLevel = 100;

    [StandsIn("Chest", "name"), RefersTo(typeof(ConfigChest))] public string chest = "";

    /// <summary>The hull first.</summary>
    public readonly Place[] places;

    public readonly List<DataSubUnit> subUnits;

    public UnitPlan(XmlDocument document)
    {
        DocumentFields.Read(document.DocumentElement!, this);
        places = [.. document.SelectNodes("//Root | //Slot")!.Cast<XmlElement>().Select(e => DocumentFields.Read(e, new Place(isRoot: e.Name == "Root")))];
        subUnits = [.. document.SelectNodes("//SubUnit")!.Cast<XmlElement>().Select(e => DocumentFields.Read(e, new DataSubUnit()))];
    }

    public Place? root => Array.Find(places, p => p.isRoot);
    public string mainFrameName => root?.name ?? "";

    /// <summary>The hull or a slot, and the part in it.</summary>
    public class Place(bool isRoot)
    {
        public readonly bool isRoot = isRoot;

        [StandsIn]
        [RefersTo(typeof(PartDefine), when = nameof(fromTemplate), value = false)]
        [RefersTo(typeof(InfoPartTemplate), when = nameof(fromTemplate), value = true)]
        public string name = "";

        [StandsIn] public string slotName = "";

        /// <summary>The name is that of a certain part among the part templates.</summary>
        [StandsIn] public bool fromTemplate;

        /// <summary>For parts that get their quality when they are made.</summary>
        [StandsIn] public int quality;

        /// <summary>Null when there is no such part.</summary>
        public DataPart? CreatePart() => fromTemplate ? InfoPartTemplate.CreatePartData(name) : PartCreate.CreatePart_Auto(name, quality, ChallengeLevel);

        /// <summary>Puts a new part here, and into the list of the unit's owner.</summary>
        public void Install(DataPart part, DataAssembleUnit unit, int unitId)
        {
            unit.parts.AddInList(part);
            part.installOn = unitId;
            if (isRoot)
                unit.rootId = part.id;
            else
                unit.slots.Add(new DataAssembleUnit.SSlot(slotName, part.id));
        }
    }
}
