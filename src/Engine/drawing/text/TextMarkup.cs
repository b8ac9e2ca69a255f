using System.Globalization;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

/// <summary>One letter of a text with the look that its tags give it, and its place once it is laid out.</summary>
public struct Letter
{
    /// <summary>Its Unicode number; 0 for the room that a quad tag leaves for a picture.</summary>
    public int code;

    /// <summary>Where it stands in the text as written, tags included.</summary>
    public int index;

    /// <summary>The size of its text, or the height of its quad.</summary>
    public float size;

    /// <summary>How far it moves the pen in its size.</summary>
    public float width;

    /// <summary>What a colour tag says; null: the colour of the text.</summary>
    public Color? color;

    public bool isBold, isItalic;

    /// <summary>The pen before the letter, on its base line.</summary>
    public Vector2 place;

    public readonly bool isSpace
    {
        // Each letter of a text that changes is asked three times.
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get => code is ' ' or '\t' or '\n' or '\r' or 0x3000 or 0xa0;
    }
}

/// <summary>
/// Reads texts with tags: color, size, b, i, material, quad. What is no tag stays as written; a tag that nobody closes
/// holds to the end, and a closing one without its partner is left out.
/// </summary>
internal sealed class TextMarkup
{
    private static readonly Dictionary<string, Color> _colors = new(StringComparer.OrdinalIgnoreCase)
    {
        ["aqua"] = Hex(0x00ffff), ["black"] = Hex(0x000000), ["blue"] = Hex(0x0000ff), ["brown"] = Hex(0xa52a2a),
        ["cyan"] = Hex(0x00ffff), ["darkblue"] = Hex(0x0000a0), ["fuchsia"] = Hex(0xff00ff), ["gray"] = Hex(0x808080),
        ["green"] = Hex(0x008000), ["grey"] = Hex(0x808080), ["lightblue"] = Hex(0xadd8e6), ["lime"] = Hex(0x00ff00),
        ["magenta"] = Hex(0xff00ff), ["maroon"] = Hex(0x800000), ["navy"] = Hex(0x000080), ["olive"] = Hex(0x808000),
        ["orange"] = Hex(0xffa500), ["purple"] = Hex(0x800080), ["red"] = Hex(0xff0000), ["silver"] = Hex(0xc0c0c0),
        ["teal"] = Hex(0x008080), ["white"] = Hex(0xffffff), ["yellow"] = Hex(0xffff00),
    };

    private readonly List<(Tag tag, Letter before)> _open = [];

    private enum Tag { Color, Size, Bold, Italic, Material }

    /// <param name="look">Of the letters outside of all tags.</param>
    public void Read(string text, Font font, Letter look, bool hasTags, List<Letter> letters)
    {
        // Each character gives one letter at most. Filling them in costs half of adding one by one.
        CollectionsMarshal.SetCount(letters, text.Length);
        var room = CollectionsMarshal.AsSpan(letters);
        var count = 0;
        _open.Clear();
        for (var i = 0; i < text.Length; i++)
        {
            if (hasTags && text[i] == '<' && ReadTag(text, ref i, ref look, room, ref count))
                continue;
            if (text[i] == '\r')
                continue;
            ref var letter = ref room[count++];
            letter = look;
            letter.index = i;
            letter.code = text[i];
            if (char.IsHighSurrogate(text[i]) && i + 1 < text.Length && char.IsLowSurrogate(text[i + 1]))
                letter.code = char.ConvertToUtf32(text[i], text[++i]);
            letter.width = (font.Advance(letter.code) + (look.isBold ? 0.03f : 0)) * look.size;
        }

        CollectionsMarshal.SetCount(letters, count);
    }

    private bool ReadTag(string text, ref int at, ref Letter look, Span<Letter> letters, ref int count)
    {
        var length = text.AsSpan(at).IndexOf('>');
        if (length < 0)
            return false;
        var inside = text.AsSpan(at + 1, length - 1).Trim();
        var isClosing = inside.StartsWith("/");
        if (isClosing)
            inside = inside[1..];
        var equals = inside.IndexOfAny('=', ' ');
        var name = equals < 0 ? inside : inside[..equals];
        var value = equals < 0 ? default : inside[(equals + 1)..].Trim().Trim('"');

        if (!isClosing && name is "quad")
        {
            var quad = look;
            quad.code = 0;
            quad.index = at;
            quad.size = Number(value, "size", look.size);
            quad.width = Number(value, "width", 1) * quad.size;
            letters[count++] = quad;
            at += length;
            return true;
        }

        Tag? tag = name switch
        {
            "color" => Tag.Color,
            "size" => Tag.Size,
            "b" => Tag.Bold,
            "i" => Tag.Italic,
            "material" => Tag.Material,
            _ => null,
        };
        if (tag is not { } known || !(isClosing ? Close(known, ref look) : Open(known, value, ref look)))
            return false;
        at += length;
        return true;
    }

    private bool Open(Tag tag, ReadOnlySpan<char> value, ref Letter look)
    {
        var before = look;
        switch (tag)
        {
            case Tag.Color:
                if (ReadColor(value) is not { } color)
                    return false;
                look.color = color;
                break;
            case Tag.Size:
                if (!float.TryParse(value, CultureInfo.InvariantCulture, out var size) || !(size > 0) || size > 10_000)
                    return false;
                look.size = size;
                break;
            case Tag.Bold:
                look.isBold = true;
                break;
            case Tag.Italic:
                look.isItalic = true;
                break;
        }

        _open.Add((tag, before));
        return true;
    }

    /// <summary>Puts back only what this tag changed, so that crossed tags do no harm.</summary>
    private bool Close(Tag tag, ref Letter look)
    {
        for (var i = _open.Count - 1; i >= 0; i--)
        {
            if (_open[i].tag != tag)
                continue;
            var before = _open[i].before;
            _open.RemoveAt(i);
            switch (tag)
            {
                case Tag.Color: look.color = before.color; break;
                case Tag.Size: look.size = before.size; break;
                case Tag.Bold: look.isBold = before.isBold; break;
                case Tag.Italic: look.isItalic = before.isItalic; break;
            }

            break;
        }

        return true;
    }

    private static Color? ReadColor(ReadOnlySpan<char> value)
    {
        if (!value.StartsWith("#"))
            return _colors.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(value, out var named) ? named : null;
        if (value.Length is not (7 or 9) || !uint.TryParse(value[1..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var number))
            return null;
        return value.Length == 7 ? Hex(number) : Hex(number >> 8) with { a = (number & 255) / 255f };
    }

    private static float Number(ReadOnlySpan<char> values, string name, float otherwise)
    {
        var at = values.IndexOf(name);
        if (at < 0)
            return otherwise;
        var rest = values[(at + name.Length)..].TrimStart().TrimStart('=').TrimStart();
        var end = rest.IndexOfAny(' ', '/');
        return float.TryParse(end < 0 ? rest : rest[..end], CultureInfo.InvariantCulture, out var number) && number is >= 0 and < 10_000 ? number : otherwise;
    }

    private static Color Hex(uint rgb) => new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f);
}
