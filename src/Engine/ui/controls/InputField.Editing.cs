/// <summary>Letters in and out.</summary>
public sealed partial class InputField
{
    private bool isMarked => _anchor != _caret;

    private void Insert(string typed)
    {
        typed = Clean(typed);
        // Marked letters are replaced: in "hello" with anchor 4 and caret 1, typing "a" gives
        // "hao" and caret 2. With nothing marked the length is 0, and it only inserts.
        var (start, length) = (Math.Min(_anchor, _caret), Math.Abs(_caret - _anchor));
        var rest = _text.Remove(start, length);
        Change(rest.Insert(start, typed), start + typed.Length);
    }

    private void TakeKeys()
    {
        var command = Input.IsHeld(Key.Control);
        var keepsMark = Input.IsHeld(Key.Shift);
        if (command && Input.IsTyped(Key.A))
            MarkAll();

        if (command && (Input.IsTyped(Key.C) || Input.IsTyped(Key.X)) && isMarked && kind != FieldKind.Password)
        {
            Clipboard.text = _text.Substring(Math.Min(_anchor, _caret), Math.Abs(_caret - _anchor));
            if (Input.IsTyped(Key.X))
                Insert("");
        }

        if (command && Input.IsTyped(Key.V))
            Insert(Clipboard.text);
        // _before was taken when the field was selected, so this undoes the whole edit at once,
        // not the last step.
        if (command && Input.IsTyped(Key.Z))
            Change(_before, _before.Length);

        // Without Shift, a marking collapses to its left edge instead of the caret moving one
        // letter.
        if (Input.IsTyped(Key.Left))
            Go(isMarked && !keepsMark ? Math.Min(_anchor, _caret) : Step(-1), keepsMark);
        if (Input.IsTyped(Key.Right))
            Go(isMarked && !keepsMark ? Math.Max(_anchor, _caret) : Step(1), keepsMark);
        if (Input.IsTyped(Key.Home))
            Go(0, keepsMark);
        if (Input.IsTyped(Key.End))
            Go(_text.Length, keepsMark);
        if (Input.IsTyped(Key.Backspace) || Input.IsTyped(Key.Delete))
        {
            // With nothing marked, the neighbouring letter is marked first so that Insert removes
            // it; at the edge of the text Step stays put and nothing goes.
            if (!isMarked)
                _anchor = Step(Input.IsTyped(Key.Backspace) ? -1 : 1);
            Insert("");
        }

        if (Input.WasPressed(Key.Escape))
            PointerEvents.selected = null;
        _isDone |= Input.WasPressed(Key.Return) || Input.WasPressed(Key.KeypadEnter);
    }

    private void Go(int place, bool keepsMark)
    {
        _caret = place;
        if (!keepsMark)
            _anchor = place;
        _typedAt = EngineTime.unscaledTime;
    }

    /// <summary>The place one letter further; the two halves of a rare letter stay together.</summary>
    private int Step(int by)
    {
        var at = Math.Clamp(_caret + by, 0, _text.Length);
        // With a surrogate pair at 1 and 2, a step right from 1 lands on its low half and goes on
        // to 3; a step left from 3 ends at 1.
        return at > 0 && at < _text.Length && char.IsLowSurrogate(_text[at]) ? at + by : at;
    }

    private void Change(string changed, int caret)
    {
        _caret = _anchor = caret;
        _typedAt = EngineTime.unscaledTime;
        // An equal text still drops the marking and moves the caret, but raises no onChange.
        if (changed == _text)
            return;
        _text = changed;
        onChange?.Invoke(changed);
    }

    /// <summary>
    /// Line breaks are control characters, so pasted lines run together.
    /// </summary>
    private string Clean(string typed) => string.Concat(typed.Where(c => kind == FieldKind.Digits ? char.IsAsciiDigit(c) : !char.IsControl(c)));
}
