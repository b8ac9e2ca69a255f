/// <summary>Where lines end, and where each letter stands.</summary>
public sealed partial class TextLayout
{
    private void Read(string text)
    {
        _ratio = 1;
        _markup.Read(text, font, new Letter { size = size, isBold = isBold, isItalic = isItalic }, hasTags, _letters);
    }

    private bool isCentered => (int)align % 3 == 1;

    private bool Fits(Rect room) => !breaksWords && extent.X <= room.width + 0.01f && extent.Y <= room.height + 0.01f;

    private void Shrink(Rect room, float width)
    {
        var (low, high) = (smallestSize, size);
        while (high - low > 0.5f)
        {
            var middle = (low + high) / 2;
            _ratio = middle / size;
            Break(width);
            if (Fits(room))
                low = middle;
            else
                high = middle;
        }

        // Whole sizes share their letters with other texts.
        _ratio = Math.Max(smallestSize, MathF.Floor(low)) / size;
        Break(width);
    }

    private float WidthOf(in Letter letter) => letter.width * _ratio;

    private void Break(float room)
    {
        _lines.Clear();
        breaksWords = false;
        var start = 0;
        var pen = 0f;
        var letters = own;
        var widest = 0f;
        for (var i = 0; i < letters.Length; i++)
        {
            ref var letter = ref letters[i];
            if (letter.code == '\n')
            {
                End(i, pen);
                start = i + 1;
                pen = 0;
                continue;
            }

            var width = WidthOf(letter);
            letter.place.X = pen;
            if (pen + width > room + 0.01f && !letter.isSpace && i > start)
            {
                var next = BreakBefore(i, start);
                if (isCentered && (LineBreaks.IsWide(letters[next].code) || IsAfterWide(next)))
                    next = PhraseBefore(next, start, room);
                if (LineBreaks.IsWide(letters[next].code))
                    next = Accompanied(next, start);
                var left = letters[next].place.X;
                End(next, left);
                start = next;
                // What was set already of the word moves down with it.
                for (var k = start; k <= i; k++)
                    letters[k].place.X -= left;
                pen -= left;
            }

            pen += width;
        }

        End(letters.Length, pen);
        var height = 0f;
        foreach (var line in _lines)
            height += line.height;
        extent = new Vector2(widest, height);

        void End(int end, float width)
        {
            var letters = own;
            var tallest = end > start ? 0 : size * _ratio;
            for (var i = start; i < end; i++)
                tallest = Math.Max(tallest, letters[i].size * _ratio);
            for (var i = end - 1; i >= start && letters[i].isSpace; i--)
                width -= WidthOf(letters[i]);

            widest = Math.Max(widest, width);
            _lines.Add(new TextLine(start, end, width, tallest * (font.ascent + font.descent) * lineSpacing, tallest * font.ascent));
        }
    }

    /// <summary>Where the next line begins when this letter no longer fits into the one that begins at start.</summary>
    private int BreakBefore(int tooFar, int start)
    {
        for (var i = tooFar; i > start; i--)
            if (MayBreakBefore(i))
                return i;

        // A word longer than the line breaks wherever it must.
        breaksWords = true;
        return tooFar;
    }

    /// <summary>No Chinese letter ends a paragraph alone in its line: the one before it comes along.</summary>
    private int Accompanied(int next, int start)
    {
        for (var i = next + 1; i < _letters.Count && _letters[i].code != '\n'; i++)
            if (MayBreakBefore(i))
                return next;
        for (var i = next - 1; i > start; i--)
            if (MayBreakBefore(i))
                return i;
        return next;
    }

    /// <summary>Centered texts are short and read best phrase by phrase: the last one goes down as a whole if it fits and a third of the line stays.</summary>
    private int PhraseBefore(int next, int start, float room)
    {
        var width = 0f;
        for (var i = next; i < _letters.Count && _letters[i].code != '\n'; i++)
            width += WidthOf(_letters[i]);
        for (var i = next; i > start && width <= room && _letters[i].place.X >= room / 3; i--)
        {
            if ((LineBreaks.EndsPhrase(_letters[i - 1].code) || IsAfterGap(i)) && MayBreakBefore(i))
                return i;
            width += WidthOf(_letters[i - 1]);
        }

        return next;
    }

    /// <summary>What several blanks keep apart is a phrase, too.</summary>
    private bool IsAfterGap(int i) => i > 1 && _letters[i - 1].code == ' ' && _letters[i - 2].code == ' ';

    /// <summary>As numbers within Chinese are, with a blank or without.</summary>
    private bool IsAfterWide(int i) => LineBreaks.IsWide(_letters[i > 1 && _letters[i - 1].isSpace ? i - 2 : i - 1].code);

    private bool MayBreakBefore(int i) => LineBreaks.IsAllowed(_letters[i - 1].code, _letters[i].code) && !IsUnit(i);

    /// <summary>A unit stays with its number.</summary>
    private bool IsUnit(int i) =>
        i > 1 && _letters[i - 1].code == ' ' && _letters[i - 2].code is >= '0' and <= '9' && LineBreaks.IsUnit(_letters[i].code)
        && (i + 1 == _letters.Count || _letters[i + 1].code is not (>= 'a' and <= 'z'));

    private void Place(Rect room)
    {
        var letters = own;
        var (column, row) = ((int)align % 3, (int)align / 3);
        var top = room.y + room.height - (room.height - extent.Y) * row / 2;
        for (var k = 0; k < _lines.Count; k++)
        {
            var line = _lines[k];
            var left = room.x + (room.width - line.width) * column / 2;
            for (var i = line.start; i < line.end; i++)
                letters[i].place = new Vector2(left + letters[i].place.X, top - line.ascent);
            top -= line.height;
            if (!cutsOff || top >= room.y - 0.01f || k == 0)
                continue;
            _letters.RemoveRange(line.start, _letters.Count - line.start);
            _lines.RemoveRange(k, _lines.Count - k);
        }
    }
}

/// <summary>One line: its letters from start up to end, its width without blanks at the end, its height, and the base line below its top.</summary>
public readonly record struct TextLine(int start, int end, float width, float height, float ascent);
