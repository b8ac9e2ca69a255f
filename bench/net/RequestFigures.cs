/*
 * Finds the longest frame while requests go to a Socket.IO server and their answers come back.
 * RequestFlood connects a client, runs 30 frames to warm up and returns the longest of the next
 * 120. Frame starts the requests, steps the game loop and sleeps.
 */
using System.Diagnostics;

/// <summary>What talking to the server takes from the frames.</summary>
internal static class RequestFigures
{
    private const int RequestsInAFrame = 17; // 1,000 a second

    /// <summary>The longest frame of two seconds with 1,000 requests each, to a real server and back.</summary>
    [Figure(2, FigureAttribute.ByTheClock)]
    public static double RequestFlood()
    {
        var client = VaelSocketIOClient.Create();
        client.Init();
        client.Connect(new VaelSocketIOCfg { url = SocketIOServer.shared.url });
        var isConnected = false;
        client.onConnected = () => isConnected = true;
        // Empty frames keep the loop stepping until the callback sets the flag.
        while (!isConnected)
            Frame(0);

        VaelLog.level = VaelLogLevel.Info;
        var requests = VaelRTRequestManager.Create(client);
        for (var i = 0; i < 30; i++)
            Frame(RequestsInAFrame);
        var longest = Enumerable.Range(0, 120).Max(_ => Frame(RequestsInAFrame));
        // Lets the open requests get their answers before the loop is reset.
        while (requests.inRspWaiting)
            Frame(0);
        GameLoop.Reset();
        return longest;

        double Frame(int count)
        {
            var start = Stopwatch.GetTimestamp();
            for (var i = 0; i < count; i++)
                VaelRTRequestManager.instance!.StartParallel("answer", new JsonNode { ["rspCode"] = 0, ["ship"] = "Halberd", ["hull"] = i });
            GameLoop.Step(1 / 60f);
            // Read before the sleep, so that only sending and stepping count.
            var used = Stopwatch.GetElapsedTime(start);
#pragma warning disable VF003 // the rest of the frame belongs to the game
            Thread.Sleep(TimeSpan.FromSeconds(1 / 60.0));
#pragma warning restore VF003
            return used.TotalMilliseconds;
        }
    }
}
