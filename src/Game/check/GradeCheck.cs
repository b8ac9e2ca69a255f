/// <summary>The grades of one trait, whose ids differ in their last digit: each is for the same parts, better than the one before, and by no more than the first.</summary>
internal static class GradeCheck
{
    public static IEnumerable<Mistake> Run(List<XmlValue> values)
    {
        var places = values.Of<InfoAffix>(nameof(InfoAffix.name)).DistinctBy(trait => trait.record).ToList();
        foreach (var grades in places.Where(trait => char.IsAsciiDigit(trait.record.id[^1])).GroupBy(trait => trait.record.id[..^1]))
        {
            var sorted = grades.OrderBy(trait => trait.record.quality).ToList();
            foreach (var (before, grade) in sorted.Zip(sorted.Skip(1)))
                if (Complain(before.record, grade.record, sorted) is { } problem)
                    yield return grade.Tell($"{grade.record.id} {problem}");

            // From some grade on a trait may bring something else.
            foreach (var grade in sorted)
                if (sorted.Count > 2 && BonusesOf(grade.record).Keys is { Count: > 0 } own
                    && !own.Intersect(sorted.Where(other => other != grade).SelectMany(other => BonusesOf(other.record).Keys)).Any())
                    yield return grade.Tell($"{grade.record.id} brings {own.First()}, which no other grade has");
        }
    }

    private static string? Complain(InfoAffix before, InfoAffix grade, List<Written<InfoAffix>> all)
    {
        if (grade.name == before.name)
            return $"has the name of {before.id}, {before.name}";
        if (grade.nameKind != before.nameKind || grade.cate != before.cate)
            return $"has another name or place than {before.id}";
        if ((grade.enableFlag, grade.enableHalfFlag) != (before.enableFlag, before.enableHalfFlag) || grade.scope1 != before.scope1)
            return $"is for other parts than {before.id}";
        if (grade.ilvl <= before.ilvl || grade.weight > before.weight)
            return $"must be for finer parts than {before.id}, and no more frequent";
        var (less, more) = (BonusesOf(before), BonusesOf(grade));
        foreach (var (bonus, value) in more)
        {
            if (less.TryGetValue(bonus, out var last) && value < last)
                return $"is worse than {before.id}: {bonus} {value} after {last}";
            var first = all.Find(trait => BonusesOf(trait.record).ContainsKey(bonus)).record;
            var most = BonusesOf(first)[bonus] * (grade.quality - first.quality + 1);
            if (value > most * 1.01f)
                return $"adds more than a grade: {bonus} {value}, where {most} is the most";
        }

        return less.Count == more.Count && less.All(bonus => more.GetValueOrDefault(bonus.Key) == bonus.Value) ? $"is no better than {before.id}" : null;
    }

    private static Dictionary<CharType, float> BonusesOf(InfoAffix trait)
    {
        var bonuses = new Dictionary<CharType, float>();
        if (trait.charType1 != CharType.None)
            bonuses[trait.charType1] = trait.baseValue1;
        if (trait.charType2 != CharType.None)
            bonuses[trait.charType2] = trait.baseValue2;
        return bonuses;
    }
}
