using System.Diagnostics;

public class KillTest : ServerTest
{
    private const int TokenWorth = 10000;

    /// <summary>Money becomes a token and back, as fast as it goes, until the server dies. It must never have half of it.</summary>
    [TestCase(8)]
    public void KilledAtAnyMomentItHasAllOfARequestOrNothing(int kills)
    {
        var (held, asked) = (0, 0);
        for (var i = 0; i < kills; i++)
        {
            using var killed = StartAlone();
            LogIn();
            var data = Pull();
            var tokens = data["playerItems"]!.items.First(item => item["id"]!.asInt == 2)["a"]!.asInt;
            Assert.That(tokens, Is.AnyOf(held, asked), $"after {i} kills");
            Assert.That(int.Parse(data["account"]!["moneyStr"]!.asString!) + tokens * TokenWorth, Is.EqualTo(TokenWorth));

            var death = Task.Delay(EngineRandom.Range(0, 40)).ContinueWith(_ => killed.Kill());
            for ((held, asked) = (tokens, 1 - tokens); TryTrade(held, killed);)
                (held, asked) = (asked, held);
            death.Wait();
            game.Free();
        }
    }

    private bool TryTrade(int tokens, Process server)
    {
        var (cost, add) = tokens == 0 ? ("accountCosts", "playerItemAdds") : ("accountAdds", "playerItemCosts");
        var body = NewBody();
        body[cost] = JsonNode.Parse($$"""[{"type": "money", "amount": {{TokenWorth}}}]""");
        body[add] = JsonNode.Parse($$"""[{"id": 2, "old": {{tokens}}, "amount": 1}]""");
        var request = new VaelRequest(game).Start(tokens == 0 ? "account.moneyToToken" : "account.tokenToMoney", body);
        Await(() => request.isRsp || server.HasExited);
        return request is { isRsp: true, dataRsp: { } answer } && Code(answer) == 0;
    }

    private Process StartAlone()
    {
        var process = Process.Start(new ProcessStartInfo("dotnet", [typeof(KillTest).Assembly.Location, Path.Combine(DataFolder.persistent, "alone")])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        })!;
        while (process.StandardOutput.ReadLine() is { } line)
            if (line.StartsWith("host "))
            {
                host = line["host ".Length..];
                _ = process.StandardOutput.ReadToEndAsync();
                return process;
            }

        throw new InvalidOperationException("The server did not start.");
    }
}
