/// <summary>
/// Drives three kinds of state machine, mostly with hand-fed time, and compares the order in which
/// they call their states. In Define the states A to C record update, fixed, + on entry and - on
/// exit in _told, which is cleared after Start so that the first entry does not show. Told joins
/// the record and empties it, so a comparison covers only what happened since the last one. _next
/// decides where the state functions lead.
/// </summary>
public class StateMachineTest : EngineTest
{
    private readonly List<string> _told = [];
    private readonly VaelStateMachine<char> _machine = new();
    private char _next;

    /// <summary>States A to C tell what happens to them; their functions lead to <see cref="_next"/> where it is set.</summary>
    [SetUp]
    public void Define()
    {
        foreach (var state in "ABC")
            _machine.AddState(state, (_, _) => Step(state, "update"), (_, _) => Step(state, "fixed"),
                () => _told.Add($"+{state}"), () => _told.Add($"-{state}"));
        _machine.AddEvent('A', "go", 'B', (from, to, e) => _told.Add($"{from}{e}{to}"));
        _machine.Start('A');
        _told.Clear();

        char Step(char state, string what)
        {
            _told.Add(what);
            // Answering with its own name keeps the machine in the state.
            return _next == 0 ? state : _next;
        }
    }

    /// <summary>
    /// Coming back to A arms the timer again, so it leads to B after another 2 s. A timer set with
    /// SetStateAutoNextOnce is used up by then, and A just goes on updating.
    /// </summary>
    [TestCase(false, "update;update;-A;+B", "update;-B;+A;update;update;-A;+B")]
    [TestCase(true, "update;update;-A;+B", "update;-B;+A;update;update;update")]
    public void TimersLeadOn(bool once, string first, string again)
    {
        if (once)
            _machine.SetStateAutoNextOnce('A', 'B', 2);
        else
            _machine.SetStateAutoNext('A', 'B', 2);
        Update(2);
        Assert.That(Told(), Is.EqualTo(first));

        // B has no timer here, so it is the answer of its update function that leads back to A.
        _next = 'A';
        Update(1);
        _next = default;
        // The third step goes past the 2 s, so a once-only timer that was still armed would be
        // noticed.
        Update(once ? 3 : 2);
        Assert.That(Told(), Is.EqualTo(again));
    }

    [Test]
    public void ATimerBeatsTheUpdateFunction()
    {
        _machine.SetStateAutoNext('A', 'B', 1);
        _next = 'C';
        Update(1);
        // The update function still runs in the step in which the timer ends, but its answer C is
        // dropped.
        Assert.That((_machine.curState, Told()), Is.EqualTo(('B', "update;-A;+B")));

        _machine.InitState('A');
        _machine.SetStateAutoNext('A', 'C', 0);
        Update(1);
        // The record shows neither -B nor +A, since InitState calls no exit or entry function. A
        // timer of 0 leads on in the next Update without running the update function.
        Assert.That((_machine.curState, Told()), Is.EqualTo(('C', "-A;+C")));
    }

    [Test]
    public void AFunctionThatChangesTheStateHasDecided()
    {
        // The function triggers go while it runs, which moves the machine to B. The D it then
        // returns must not pull the machine back. Were the event refused, it would return A and
        // the check on B would fail.
        _machine.AddState('D', (_, _) => _machine.TriggerEvent("go") ? 'D' : 'A');
        _machine.AddEvent('D', "go", 'B');
        _machine.Start('D');
        Update(1);
        Assert.That(_machine.curState, Is.EqualTo('B'));
    }

    [Test]
    public void EventsAndChangesTellBothSides()
    {
        // A has no event of this name, so the call gives false and leaves no trace in the record.
        Assert.That(_machine.TriggerEvent("stop"), Is.False);
        Assert.That(_machine.TriggerEvent("go"), Is.True);
        // Changing to the current state does nothing; only with true does the machine leave and
        // enter it again, which gives the one -B;+B.
        _machine.Change('B');
        _machine.Change('B', true);
        // The two flags switch the exit and entry calls: this reset to C is silent, while the next
        // one records -C;+A.
        _machine.Reset('C', false, false);
        _machine.Reset('A', true, true);
        _next = 'B';
        _machine.FixedUpdate(1, 0);
        // The handler of the event runs between the exit of the old state and the entry of the new
        // one.
        Assert.That(Told(), Is.EqualTo("-A;AgoB;+B;-B;+B;-C;+A;fixed;-A;+B"));
    }

    [Test]
    public void AFrozenTimerRunsDownWithoutMovingOn()
    {
        _machine.SetStateAutoNext('A', 'B', 0.1f);
        for (var i = 0; i < 10; i++)
        {
            RunFrames();
            // This stands in for Update: the time left falls to 0 and no further, but the machine
            // stays in A. The call takes no time step, so frames are run to move the clock.
            _machine.UpdateFreezeAction('A');
        }

        Assert.That((_machine.leftTime, _machine.curState), Is.EqualTo((0, 'A')));
    }

    [Test]
    public void UnknownStatesAreRefused()
    {
        // An unknown state is reported and changes nothing; no exception is thrown.
        _machine.Change('x');
        _machine.initState = 'x';
        Assert.That(_machine.curState, Is.EqualTo('A'));
        ExpectError("VaelStateMachine.Change: state is not defined: x");
        ExpectError("VaelStateMachine.initState: state is not defined: x");
    }

    [Test]
    public void StatesCanBeObjects()
    {
        var machine = new VaelClassStateMachine<string, Flight>();
        var flight = machine.Reuse<Flight>()!;
        flight.next = new Flight();
        machine.Start(flight);
        machine.Update(1, 0);
        // The first update returns flight.next and changes the state. This one gets null from it,
        // which means stay.
        machine.Update(1, 0);

        Assert.That(machine.curState, Is.SameAs(flight.next));
        Assert.That((flight.entered, flight.left, flight.next.entered), Is.EqualTo((1, 1, 1)));
        // A state that has been left goes back to the machine, which hands out the same object
        // again.
        Assert.That(machine.Reuse<Flight>(), Is.SameAs(flight));
        // Broken has no constructor without parameters, so Reuse cannot build one and gives null
        // with an error.
        Assert.That(machine.Reuse<Broken>(), Is.Null);
        ExpectError("Reuse");
    }

    [Test]
    public void StatesCanBeBareActions()
    {
        var machine = new VaelSimpleStateMachine<int>(1);
        machine.AddState(1, (_, _) => _told.Add("update"), exit: () => _told.Add("-1"));
        machine.AddState(2, enter: () => _told.Add("+2"));
        machine.OnUpdate(1, 0);
        machine.Change(2);
        machine.Change(2, true);
        machine.OnUpdate(1, 0);
        // State 1 has no entry action and state 2 neither exit nor update, and what is absent is
        // skipped. The second +2 comes from the forced change.
        Assert.That(Told(), Is.EqualTo("update;-1;+2;+2"));
    }

    private void Update(int seconds)
    {
        // Each step lasts 1 s; the time passed beside it starts at 0 again in each call.
        for (var i = 0; i < seconds; i++)
            _machine.Update(1, i);
    }

    private string Told()
    {
        var told = string.Join(';', _told);
        _told.Clear();
        return told;
    }

    private class Flight : IVaelClassStateMachineState<string, Flight>
    {
        public Flight? next;
        public int entered, left;

        public string state => "flight";
        public void OnEnter() => entered++;
        public void OnExit() => left++;
        public Flight? OnFixedUpdate(float deltaTime, float time) => null;
        public Flight? OnUpdate(float deltaTime, float time) => next;
    }

    private class Broken(string what) : Flight
    {
        public readonly string what = what;
    }
}
