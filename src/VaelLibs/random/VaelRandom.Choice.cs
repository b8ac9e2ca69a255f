/// <summary>Shuffles and choices.</summary>
public partial class VaelRandom
{
    /// <summary>The numbers from 0 to one less than the count, in any order.</summary>
    public static int[] CreateDisorderNumberArray(int count)
    {
        var numbers = new int[count];
        for (var i = 0; i < count; i++)
        {
            // The shuffle grows from the front: i goes to a drawn place from 0 to i, and the
            // number that was there moves to the end. With [1, 0] and i = 2, place 0 gives [2, 0,
            // 1].
            var place = Range(0, i + 1);
            numbers[i] = numbers[place];
            numbers[place] = i;
        }

        return numbers;
    }

    public static T[] ArrayDisorder<T>(T[] array) => [.. CreateDisorderNumberArray(array.Length).Select(i => array[i])];
    public static List<T> ArrayDisorder<T>(List<T> array) => [.. CreateDisorderNumberArray(array.Count).Select(i => array[i])];

    public static int LoopPick(bool[] seleted) => LoopPick(seleted, 0, seleted.Length - 1);

    /// <summary>Takes one of the free places from min to max, or gives -1 when all are taken.</summary>
    public static int LoopPick(bool[] seleted, int min, int max)
    {
        var free = 0;
        for (var i = min; i <= max; i++)
            if (!seleted[i])
                free++;

        // Draws how many free places to pass over. With [true, false, false] and a draw of 1,
        // place 1 is passed and 2 is taken. Without a free place the draw is 0 and the loop finds
        // nothing.
        var skipped = Range(0, free);
        for (var i = min; i <= max; i++)
            if (!seleted[i] && skipped-- == 0)
            {
                // Marks the place in the caller's array, so that later calls cannot give it again.
                seleted[i] = true;
                return i;
            }

        return -1;
    }

    public static bool ChooseInTwo() => ChooseInTwo(0.5f);
    public static bool ChooseInTwo(float probOnFirst) => Range(0f, 1f) < probOnFirst;
    public static bool ChooseInTwo(float probOnFirst, float probOnSecond) => Range(0f, probOnFirst + probOnSecond) < probOnFirst;
    /// <summary>
    /// With 1 and 3 the draws are 0 to 3, and just 0 picks the first. Two zeros draw 0, which picks
    /// the second.
    /// </summary>
    public static bool ChooseInTwo(int probOnFirst, int probOnSecond) => Range(0, probOnFirst + probOnSecond) < probOnFirst;
    public static bool ChooseInTwoWithPercent(int probOnFirstAsPercent) => Range(0, 100) < probOnFirstAsPercent;
    public static bool ChooseInTwoWithPercent(float probOnFirstAsPercent) => Range(0f, 100f) < probOnFirstAsPercent;

    /// <summary>An index by weight; -1 without any weights.</summary>
    public static int Choose(params int[] prob) => Band(prob, Range(0, prob.Sum()));
    public static int Choose(params float[] prob) => Band(prob, Range(0f, prob.Sum()));

    /// <summary>An index by percentages; the last one takes what is missing to 100.</summary>
    public static int ChooseWithPercent(params float[] prob) => Band(prob, (float)Range(0, 100));

    public static T ChooseFunc<T>(int choose, params Func<T>[] args) => args[choose]();
    public static void ChooseAction(int choose, params Action[] args) => args[choose]();

    public static T OneInArray<T>(T[] a) => a[Range(0, a.Length)];
    public static T OneInArray<T>(List<T> a) => a[Range(0, a.Count)];

    private static int Band<T>(T[] widths, T draw) where T : INumber<T>
    {
        // Takes each width off the draw until it falls below zero. Widths 2 and 3 with a draw of 2
        // leave 0, then -3, so the index is 1.
        for (var i = 0; i < widths.Length; i++)
            if (T.IsNegative(draw -= widths[i]))
                return i;
        // Reached when the draw is not below the sum of the widths, as with percentages that stay
        // under 100. Empty widths give -1.
        return widths.Length - 1;
    }
}
