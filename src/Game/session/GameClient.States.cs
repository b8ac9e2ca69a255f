// Where the session can stand. What belongs to a state goes with it: the next one begins with nothing left over.
public partial class GameClient
{
    private State _state
    {
        get;
        set
        {
            field = value;
            VaelLogReport.Report("Session",
                $"{value.name} since {DateTime.Now:HH:mm:ss}{(value is Trouble trouble ? $"\n({trouble.code}) {trouble.message}" : "")}");
        }
    } = new(LoginState.Init);

    private record State(LoginState name)
    {
        /// <summary>Seconds that it has lasted. Without a line only those count in which something waits for it.</summary>
        public float waited;
    }

    /// <summary>From the moment the line broke in the lobby or in battle until the player's data is up to date again.</summary>
    /// <param name="since">By the <see cref="SteadyClock"/>.</param>
    /// <param name="isUnsure">The line broke on a change: only the server knows whether it was made.</param>
    private sealed record Absence(LoginState name, double since, bool isUnsure) : State(name)
    {
        private StepTask? _pull;
        private ILoadTask? _step;

        public void Begin(StepTask pull) => _pull = pull;

        public WaitUntil Run(ILoadTask step)
        {
            _step = step;
            step.Start();
            return new WaitUntil(() =>
            {
                step.Update();
                return step.isComplete;
            });
        }

        /// <summary>Ends what would bring the data up to date.</summary>
        public void Stop()
        {
            _pull?.Stop();
            _step?.GiveUp();
        }
    }

    /// <summary>Something went wrong: a new login mends it, or the player reads what it was.</summary>
    /// <param name="message">Its end tells where the fault was found.</param>
    /// <param name="hope">What waited for the line when the player was told that there is none. Should it come back all the same, he plays on.</param>
    private sealed record Trouble(LoginState name, int code, string message, ErrorHandlingType handling = ErrorHandlingType._None, State? hope = null)
        : State(name);
}
