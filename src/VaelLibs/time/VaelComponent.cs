using System.Collections;

/// <summary>A component with delayed and repeated actions.</summary>
public class VaelComponent : EngineComponent
{
    /// <summary>Runs an action once, after so many seconds of game time.</summary>
    public void StartActionCoroutine(Action action, float delay) => StartActionCoroutine(action, delay, 0, 1);

    /// <summary>Runs an action again and again; without a number of runs, until the component's tasks end.</summary>
    public void StartActionCoroutine(Action action, float delay, float interval, int loop = 0)
    {
        StartTask(Steps());

        IEnumerator Steps()
        {
            yield return new WaitSeconds(delay);
            for (var run = 1;; run++)
            {
                action();
                if (run == loop)
                    yield break;
                yield return new WaitSeconds(interval);
            }
        }
    }
}
