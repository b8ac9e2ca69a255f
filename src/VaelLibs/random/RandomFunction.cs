/// <summary>
/// Puts three number generators behind one base class, so that a caller draws alike from whichever
/// is chosen. A source supplies whole numbers and value; the float Range is worked out from value,
/// except in Engine, which passes it on. Library and Twister keep a generator per instance, so each
/// draw moves that instance's sequence on.
/// </summary>
public enum RandomFunction
{
    EngineRandom = 0,
    LibraryRandom = 1,
    MersenneTwister = 2,
}

/// <summary>One generator behind <see cref="VaelRandom"/>.</summary>
internal abstract class RandomSource
{
    /// <summary>Without the upper end, which lies above the lower one.</summary>
    public abstract int Range(int min, int max);

    public abstract float value { get; }

    public virtual float Range(float min, float max) => min + (max - min) * value;

    public sealed class Engine : RandomSource
    {
        public override int Range(int min, int max) => EngineRandom.Range(min, max);
        public override float Range(float min, float max) => EngineRandom.Range(min, max);
        public override float value => EngineRandom.value;
    }

    public sealed class Library : RandomSource
    {
#pragma warning disable VF003 // the library's own generator is what this choice stands for
        private readonly Random _random = new();
#pragma warning restore VF003

        public override int Range(int min, int max) => _random.Next(min, max);
        public override float value => _random.NextSingle();
    }

    /// <summary>Gives the same sequence in every run of the game.</summary>
    public sealed class Twister : RandomSource
    {
        private readonly MT19937 _random = new(0x123, 0x234, 0x345, 0x456);

        /// <summary>
        /// Min 5, max 8 and a draw of 10 give 5 + 10 % 3 = 6. The long keeps max - min from
        /// overflowing.
        /// </summary>
        public override int Range(int min, int max) => (int)(min + _random.genrand_int31() % ((long)max - min));
        /// <summary>
        /// Can be exactly 1, so the float Range can return max.
        /// </summary>
        public override float value => (float)_random.genrand_real1();
    }
}
