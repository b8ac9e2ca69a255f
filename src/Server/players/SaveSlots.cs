/// <summary>What the game's scripts keep here for themselves, by number. Nobody else reads it.</summary>
internal sealed class SaveSlots
{
    public const int Most = 10;

    public SortedDictionary<int, Slot> slots = [];

    internal sealed class Slot
    {
        public string data = "{}", check = "";
    }
}
