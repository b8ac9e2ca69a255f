/// <summary>What can be said about any tween, one after the other: Tween.Fade(box, 0, 0.25f).Unscaled().Then(Close).</summary>
public static class TweenOptions
{
    extension<T>(T tween) where T : Tween
    {
        /// <summary>Runs on real time, also while the game stands still.</summary>
        public T Unscaled()
        {
            tween.isUnscaled = true;
            return tween;
        }

        /// <summary>Waits before it begins.</summary>
        public T Delay(float seconds)
        {
            tween.delay = seconds;
            return tween;
        }

        /// <summary>Plays so many times, or without end.</summary>
        public T Loop(int turns = Tween.Endless)
        {
            tween.turns = turns;
            return tween;
        }

        /// <summary>Names an owner, or a number, by which the tween can be found. There can be two; it ends with either.</summary>
        public T For(object owner)
        {
            tween.Belong(owner);
            return tween;
        }

        /// <summary>When the delay is over.</summary>
        public T OnBegin(Action call)
        {
            tween.onBegin += call;
            return tween;
        }

        /// <summary>After each change.</summary>
        public T OnStep(Action call)
        {
            tween.onStep += call;
            return tween;
        }

        /// <summary>At the end of the way; not when the tween was stopped.</summary>
        public T Then(Action call)
        {
            tween.onDone += call;
            return tween;
        }

        /// <summary>When the tween ends in whatever way; before what stands in <c>Then</c>.</summary>
        public T OnEnd(Action call)
        {
            tween.onEnd += call;
            return tween;
        }
    }
}
