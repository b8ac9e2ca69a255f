using System.Collections;

/// <summary>The texts that players agree to. Each publisher has his own.</summary>
internal static class LegalTexts
{
    public static string publisher => VaelAppTool.cfg?.GetAppConfig("PublisherName", "Default") ?? "Default";

    /// <summary>Fills them in as soon as there are texts at all: the first window opens before that.</summary>
    public static IEnumerator Fill(params (Text place, string type)[] texts)
    {
        while (!VaelLocalization.initializeAndNoError)
            yield return null;
        foreach (var (place, type) in texts)
        {
            place.text = VaelLocalization.GetUI(type, publisher);
            WebTextServer.AskText($"{type}_{publisher}", newest =>
            {
                if (place != null)
                    place.text = newest;
            });
        }
    }
}
