using System.Globalization;

/// <summary>A number that may change on its way: 900>60 falls, 200>800>200 rises and falls. *2 is twice that of the note played.</summary>
internal readonly struct Glide
{
    private readonly float[] _points;
    private readonly bool _even;

    public bool isRelative { get; }
    public bool isConstant => _points.Length == 1;

    private Glide(float[] points, bool relative)
    {
        _points = points;
        isRelative = relative;

        // Ears hear ratios, so a glide takes equal time for each octave, unless it touches zero.
        _even = !Array.TrueForAll(points, p => p > 0);
    }

    public static implicit operator Glide(float value) => new([value], false);

    public Glide Times(float factor) => new([.. _points.Select(p => p * factor)], false);

    public float At(float way)
    {
        if (_points.Length == 1)
            return _points[0];
        var place = Math.Clamp(way, 0, 0.99999f) * (_points.Length - 1);
        var (a, b, t) = (_points[(int)place], _points[(int)place + 1], place % 1);
        return _even ? a + (b - a) * t : a * MathF.Pow(b / a, t);
    }

    public static bool TryRead(string word, out Glide glide)
    {
        var relative = word.StartsWith('*');
        var parts = word.Split('>').Select(part => part.TrimStart('*')).ToArray();
        var points = new float[parts.Length];
        glide = default;
        for (var i = 0; i < parts.Length; i++)
            if (!float.TryParse(parts[i], NumberStyles.Float, CultureInfo.InvariantCulture, out points[i]) && !Notes.TryRead(parts[i], out points[i]))
                return false;

        glide = new(points, relative);
        return true;
    }
}

/// <summary>Notes by name: a4 is 440 Hz, eb3 and d#3 are the same.</summary>
internal static class Notes
{
    public static bool TryRead(string word, out float pitch)
    {
        pitch = 0;
        if (word.Length is < 2 or > 3 || word[0] is < 'a' or > 'g' || !char.IsAsciiDigit(word[^1]) || (word.Length == 3 && word[1] is not ('b' or '#')))
            return false;
        int[] halfTones = [9, 11, 0, 2, 4, 5, 7];
        var tone = halfTones[word[0] - 'a'] + (word.Length == 2 ? 0 : word[1] == '#' ? 1 : -1);
        pitch = 440 * MathF.Pow(2, (tone - 9) / 12f + (word[^1] - '4'));
        return true;
    }
}
