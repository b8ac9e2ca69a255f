/*
 * Times the start of the server, single changes, a long row of changes and a full pull, with real
 * requests over the local line. ServerStart runs a bare server in its own folder, while the others
 * share the way through PlayedServer, whose disposal stops the server and removes its files.
 * Change and ServerPull check the answer and throw, so that refused work yields no figure.
 */
using System.Diagnostics;

/// <summary>The game's own server, from a call to its answer.</summary>
internal static class ServerFigures
{
    private const int Requests = 3000;

    /// <summary>From the call until somebody can be answered.</summary>
    [Figure(150, FigureAttribute.ByTheClock)]
    public static double ServerStart()
    {
        var folder = Path.Combine(Path.GetTempPath(), $"bench-server-{Guid.NewGuid():N}");
        var start = Stopwatch.GetTimestamp();
        // The server's calls run at once on the thread that brings them. A queue would not do
        // here, since this thread is blocked waiting for the answer.
        using (var server = GameServer.Start(folder, call => call()))
        {
            using var web = new HttpClient();
            web.PostAsync(server.entryUrl + "info", new StringContent($$"""{"v":"{{ZTConst.version}}"}""")).Wait();
        }

        var took = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Directory.Delete(folder, recursive: true);
        return took;
    }

    /// <summary>A part gets another mark, and that is saved.</summary>
    [Figure(2, FigureAttribute.Milliseconds)]
    public static double ServerChange()
    {
        using var server = new PlayedServer();
        var mark = 0;
        return Measure.Milliseconds(() => Change(server, ++mark));
    }

    /// <summary>3,000 changes, one after the other.</summary>
    [Figure(1000, FigureAttribute.ByTheClock)]
    public static double ServerChanges()
    {
        using var server = new PlayedServer();
        // The same 3,000 changes run once unmeasured, so that compiling and first use stay out of
        // the time.
        for (var i = 0; i < Requests; i++)
            Change(server, i);
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Requests; i++)
            Change(server, i);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>All that a player with 300 parts has.</summary>
    [Figure(20, FigureAttribute.Milliseconds)]
    public static double ServerPull()
    {
        using var server = new PlayedServer();
        return Measure.Milliseconds(() =>
        {
            // A reply without parts gives null here, which differs from 300 and throws as well.
            if (server.Ask("userData.pull")["parts"]?.count != PlayedServer.Parts)
                throw new InvalidOperationException("The server has lost parts.");
        });
    }

    private static void Change(PlayedServer server, int mark)
    {
        // The fields begin with a comma because Ask puts them right after the token. Mark 307
        // gives part 8 the flag 7; the + 1 is there because part ids run from 1 to 300.
        if (server.Ask("parts.userFlagSet",
            $$""","partUserFlagSet":{"id":{{(mark % PlayedServer.Parts) + 1}},"userFlag":"{{mark % 10}}"}""")["rspCode"]!.asInt != 0)
            throw new InvalidOperationException("The server refused.");
    }
}
