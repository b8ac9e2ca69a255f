/// <summary>The star map as the game shows it: whoever is not there yet answers nobody.</summary>
internal static class StarMap
{
    private static List<InfoStarMapPoint>? _points;

    static StarMap() => VaelResourceManager.onContentChange += () => _points = null;

    private static List<InfoStarMapPoint> points
    {
        get
        {
            if (_points is null)
                InfoStarMapPointListBase.Init((_points = []).AddRange);
            return _points;
        }
    }

    public static InfoStarMapPoint arena => Find(point => point.type == StarMapPointType.Arena);
    public static InfoStarMapPoint Place(string id) => Find(point => point.type == StarMapPointType.Place && $"{point.id}" == id);
    public static InfoStarMapPoint Harbour(string side) => Find(point => point.type == StarMapPointType.Harbour && Array.Exists(point.events, due => due.execParam == side));

    /// <summary>Refuses a place that the player doesn't see.</summary>
    public static void NeedOpen(Request request, InfoStarMapPoint point) => Request.Need(
        Victories.IsOpen(request.lists.states, point.condition) && point.IsRemembered(request.lists.scStates.GetStr(PlayerNames.Places)));

    private static InfoStarMapPoint Find(Predicate<InfoStarMapPoint> isMeant) => points.Find(isMeant) ?? throw new Refusal(RspCodeBasic.ClientError);
}
