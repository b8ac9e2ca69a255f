/// <summary>One list of a player's data in the form in which servers keep and send it.</summary>
public interface IPlayerList
{
    /// <summary>Replaces everything. What cannot be read is a format error.</summary>
    void Read(JsonNode json);

    JsonNode ToPull();

    string ToText() => $"{ToPull()}";
}
