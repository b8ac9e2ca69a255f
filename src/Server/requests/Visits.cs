/// <summary>What commanders of one server may see of each other.</summary>
internal static class Visits
{
    /// <summary>All that makes a ship as good as it is. Purse, store and mails are nobody's business.</summary>
    private static readonly string[] _shown =
    [
        "playerBase", "genericUnits", "customUnits", "talentTech", "playerPermissions", "playerVars", "playerStates", "scPlayerStates", "scPlayerItems",
    ];

    /// <summary>The ships of another commander. Whoever names none learns who there is.</summary>
    [Answers("userData.pullCruiseFleet", also = "targetId cruiseFleetId")]
    public static void ShowFleet(Request request)
    {
        var others = from account in request.accounts.all
                     where account.role != "" && account.role != request.player.id
                     select new Player(request.records, account.role, request.now);
        if (request.Text("targetId") is "")
        {
            request.answer["players"] = JsonNode.Array([.. others.Select(Introduce)]);
            return;
        }

        var host = others.FirstOrDefault(other => other.id == request.Text("targetId"))
            ?? throw new Refusal(RspCodeBasic.Succ, RspCode.GameError_DataTargetNoFound);
        request.answer["idInfo"] = Introduce(host);
        foreach (var name in _shown)
            request.answer[name] = host.lists.Write(name);
        request.answer["parts"] = FittedParts(host.lists);
    }

    private static JsonNode Introduce(Player player)
    {
        var card = new JsonNode { ["id"] = player.id, ["n"] = player.role.nickName, ["a"] = player.role.avatar, ["l"] = player.role.level };
        // As it is today: it may have grown since, or be sold.
        if (player.lists.parts.all.TryGetValue(player.lists.states.GetInt("SharedPart"), out var part))
            card["part"] = part.Clone().ToJsonObject();
        return card;
    }

    private static JsonNode FittedParts(PlayerRecords lists)
    {
        var fitted = lists.customUnits.all.Values.SelectMany(ship => ship.slots.Select(slot => slot.id).Append(ship.rootId)).ToHashSet();
        return JsonNode.Array([.. JsonNode.Parse(lists.ToText("parts")).items.Where(part => fitted.Contains(part["id"]!.asInt))]);
    }
}
