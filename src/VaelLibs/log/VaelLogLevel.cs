public enum VaelLogLevel
{
    Debug2 = 0,
    Debug = 1,
    Info2 = 2,
    Info = 3,
    /// <summary>A yellow warning that counts as a plain entry.</summary>
    Warning2 = 4,
    Warning = 5,
    Error = 6,
    Assertion = 7,
    Exception = 8,
    NoLog = 9,
}
