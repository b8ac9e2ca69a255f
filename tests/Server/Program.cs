using System.Collections.Concurrent;

// The server alone, in a process that can be killed: KillTest starts it with the folder of the players' data.
var calls = new BlockingCollection<Action>();
using var server = GameServer.Start(args[0], calls.Add);
Console.WriteLine("host " + server.host);

// It ends with the test.
_ = Task.Run(() =>
{
    Console.In.ReadToEnd();
    calls.CompleteAdding();
});
foreach (var call in calls.GetConsumingEnumerable())
    call();
