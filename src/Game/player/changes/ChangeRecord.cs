/// <summary>One change as a request carries it, for those who repeat it on their own copy of the data: game servers.</summary>
/// <param name="comparesOld">Whether the values before the change must be those of the copy. Requests that overtake others cannot promise it.</param>
/// <param name="request">The whole request, for what it says beside the record.</param>
public readonly struct ChangeRecord(JsonNode json, JsonNode request, bool comparesOld = true)
{
    public readonly JsonNode json = json, request = request;

    public int Int(string name) => json.NeedInt(name);
    public string Text(string name) => json.NeedText(name);

    /// <summary>What is given or taken: 1 or more.</summary>
    public int Amount(string name = "amount") => json.NeedInt(name) is > 0 and var amount ? amount : throw new ChangeRefused($"{name} is below 1");

    public void Old(string name, int now) => Refuse(comparesOld && json.NeedInt(name) != now, $"{name} is not {now}");
    public void Old(string name, string now) => Refuse(comparesOld && json.NeedText(name) != now, $"{name} is not \"{now}\"");
    public void Old(string name, DateTime now) => Old(name, now.ToTimestamp());

    public void Refuse(bool isWrong, string why)
    {
        if (isWrong)
            throw new ChangeRefused($"{why} in {json}");
    }

    /// <summary>What the record is about.</summary>
    public T Find<T>(T? found, string what) where T : class => found ?? throw new ChangeRefused($"no such {what}: {json}");
}

/// <summary>A change that the data does not allow.</summary>
public class ChangeRefused(string why) : Exception(why);
