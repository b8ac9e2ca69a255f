public partial class ConsumePart
{
    private const string Mapping = "__BindMapping#", StarUp = "__StarUp#";

    // Fills in what the cost leaves to the part that the operation works on.
    private void Bind(InfoConsume info, DataPart target)
    {
        if (subType == PartSub.__Bind__)
            subType = target.sub;

        var (targetQuality, targetStar) = (-1, 0);
        if (name == "__Bind__")
            name = target.name;
        else if (name == "__BindMapping__")
            name = InfoPartMapping.Get(target.name, out targetQuality);
        else if (name.StartsWith(Mapping, StringComparison.Ordinal))
            name = InfoPartMapping.Get(target.name, Rest(Mapping), out targetQuality, true);
        else if (name.StartsWith(StarUp, StringComparison.Ordinal))
        {
            InfoPartStarUpCost.Get(Rest(StarUp), target.name, target.star, out var like, out targetQuality, out targetStar);
            name = like;
        }

        if (quality < 0)
            quality = targetQuality >= 0 ? targetQuality : target.quality;
        star = Math.Max(0, info.hasStarRelative ? target.star + info.partStarRelative : info.hasStar ? info.partStar : targetStar);
    }

    private string Rest(string mark) => name[mark.Length..].Replace("__", "", StringComparison.Ordinal);
}
