/// <summary>One list of a player's data in the form in which servers keep and send it.</summary>
public interface IPlayerList
{
    /// <summary>Replaces everything. A record that cannot be read is a format error; a list only does without the element, and keeps it.</summary>
    void Read(JsonNode json);

    JsonNode ToPull();

    string ToText() => $"{ToPull()}";
}
