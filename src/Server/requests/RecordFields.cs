/// <summary>Reads what a game sends. Whatever no honest game would send ends the request.</summary>
internal static class RecordFields
{
    extension(JsonNode record)
    {
        public int Whole(string field, int least = int.MinValue) =>
            record[field] is { isInteger: true, asLong: <= int.MaxValue } number && number.asLong >= least
                ? number.asInt
                : throw new Refusal(RspCodeBasic.ClientError);

        public string Word(string field) => record[field]?.asString ?? throw new Refusal(RspCodeBasic.ClientError);

        public DateTime Time(string field) => ServerClock.Read(record.Word(field)) ?? throw new Refusal(RspCodeBasic.ClientError);

        public bool IsTrue(string field) => record[field] is { asBool: true };

        /// <summary>A record that comes alone.</summary>
        public JsonNode One(string name) => record[name] is { isObject: true } one ? one : throw new Refusal(RspCodeBasic.ClientError);

        /// <summary>The records of a list; none when it is missing.</summary>
        public IReadOnlyList<JsonNode> All(string list)
        {
            if (record[list] is not { } all)
                return [];
            Request.Need(all.isArray && all.items.All(item => item.isObject));
            return all.items;
        }

        /// <summary>Records that may come alone or as a list.</summary>
        public IReadOnlyList<JsonNode> OneOrMany(string name) => record[name] is { isObject: true } one ? [one] : record.All(name);

        /// <summary>Records that come alone under one name or as a list under another, each about another thing.</summary>
        public IReadOnlyList<JsonNode> OneOrAll(string one, string list)
        {
            if (record[one] is not { } single)
            {
                var all = record.All(list);
                Request.Need(all.DistinctBy(item => item.Whole("id")).Count() == all.Count);
                return all;
            }

            Request.Need(single.isObject && !record.Has(list));
            return [single];
        }
    }
}
