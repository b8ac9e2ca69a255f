/// <summary>The clock for all dates of the player. It is that of the device as long as no server sets it.</summary>
public class VaelNetworkTime : EngineComponent
{
    public static DateTime time => DateTime.Now;
}
