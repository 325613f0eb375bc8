/*
 * Joins a TextEditor, which holds text, caret and selection, to the Label and TextMarks that show
 * them. Keyboard opens an editing with KeyboardCame, feeds it through KeyPressed and TextTyped,
 * and closes it with KeyboardLeft, where ended or dropped is called. The player's edits pass
 * through Change, which redraws and then calls changed; mere caret moves need ShowCaret after
 * them. The editor counts UTF-16 units and the label whole characters, so places are converted by
 * Signs and Characters on their way between the two.
 */
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pointers;
using Viruzurive.Engine.Text;

namespace Viruzurive.Engine.Controls;

/// <summary>One or more lines that the player types.</summary>
public sealed class TextField : Control, IDragHandler
{
    private const float BlinkSeconds = .53f;

    private readonly TextEditor editor = new();
    private bool isEditing,
        isConfirmed,
        isDropped;
    private double quietSince;
    private string atStart = "";

    /// <summary>
    /// The listeners: <c>changed</c> hears every change, <c>ended</c> the end of an editing that changed the text or was ended with Enter.
    /// Setting one replaces all its listeners.
    /// </summary>
    public Action<string>? changed { get; set; }
    public Action<string>? ended { get; set; }

    /// <summary>
    /// Called when Escape ends the editing, in place of <c>ended</c>. Without it, Escape is for the window around the field.
    /// </summary>
    public Action? dropped { get; set; }

    /// <summary>The text that is typed. Its parent has to cut off what is too long.</summary>
    public required Label label { get; init; }
    public required TextMarks marks { get; init; }

    /// <summary>The text that is shown while the field is empty.</summary>
    public Label? placeholder { get; init; }

    public string text
    {
        get => editor.text;
        set
        {
            if (editor.text == value)
                return;
            // SetText filters the value by the limit and manyLines, so both have to be set before
            // the text. Only the player's edits call changed, not this setter.
            editor.SetText(value);
            if (isAwake)
                ShowText();
        }
    }

    public int characterLimit
    {
        get => editor.limit;
        set => editor.limit = value;
    }
    public bool manyLines
    {
        get => editor.manyLines;
        set => editor.manyLines = value;
    }
    public bool readOnly { get; set; }

    /// <summary>Whether Enter ends the editing. For fields without a button that Enter would press.</summary>
    public bool endsWithEnter { get; set; }

    private bool IsWithControl => IsHeld(Key.LeftControl, Key.RightControl) || IsHeld(Key.LeftCommand, Key.RightCommand);
    private bool IsWithShift => IsHeld(Key.LeftShift, Key.RightShift);
    private RectTransform Window => (RectTransform)label.transform.parent!;

    public override void PointerDown(PointerEventData data)
    {
        base.PointerDown(data);
        if (!data.isPrimary || !interactable)
            return;
        // Shift extends the selection only in an editing already under way; otherwise the press
        // sets both of its ends anew.
        editor.MoveTo(GapAt(data.position), IsWithShift && isEditing);
        ShowCaret();
    }

    public void DragBegan(PointerEventData data) { }

    public void Dragged(PointerEventData data)
    {
        if (!data.isPrimary || !isEditing)
            return;
        editor.MoveTo(GapAt(data.position), selects: true);
        ShowCaret();
    }

    public void DragEnded(PointerEventData data) { }

    protected internal override void KeyboardCame()
    {
        (isEditing, isConfirmed, isDropped, atStart) = (true, false, false, editor.text);
        // Give sets isSeen before it calls this. Where it is true the whole text is selected, so
        // that typing replaces it.
        if (world.keyboard.isSeen)
            editor.SelectAll();
        ShowState();
        ShowCaret();
    }

    protected internal override void KeyboardLeft()
    {
        isEditing = false;
        editor.MoveTo(editor.caret, selects: false);
        ShowState();
        ShowCaret();
        // Escape goes before the rest. Text that was altered and then typed back to atStart calls
        // nobody, unless Enter has set isConfirmed.
        if (isDropped)
            dropped?.Invoke();
        else if (isConfirmed || editor.text != atStart)
            ended?.Invoke(editor.text);
    }

    protected internal override void TextTyped(string typed) => Change(() => editor.Insert(typed));

    protected internal override bool KeyPressed(Key key, bool isRepeated)
    {
        // The same keys mean a word for erasing and stepping, the whole text for Home and End, and
        // a shortcut for A, C, X and V.
        bool byWord = IsWithControl;
        switch (key)
        {
            case Key.Backspace:
                Change(() => editor.Erase(-1, byWord));
                return true;
            case Key.Delete:
                Change(() => editor.Erase(1, byWord));
                return true;
            case Key.Left:
                editor.Step(-1, byWord, IsWithShift);
                break;
            case Key.Right:
                editor.Step(1, byWord, IsWithShift);
                break;
            case Key.Home:
                editor.MoveTo(byWord ? 0 : LineEnd(-1), IsWithShift);
                break;
            case Key.End:
                editor.MoveTo(byWord ? text.Length : LineEnd(1), IsWithShift);
                break;
            case Key.Up when manyLines:
                StepLine(-1);
                break;
            case Key.Down when manyLines:
                StepLine(1);
                break;
            // This case stands before endsWithEnter, so a field with many lines gets a new line
            // even if both are set.
            case Key.Enter or Key.KeypadEnter when manyLines:
                Change(() => editor.Insert("\n"));
                return true;
            case Key.Enter or Key.KeypadEnter when endsWithEnter:
                // Give runs KeyboardLeft before it returns, and that reads the flag, so the flag
                // has to be set first.
                isConfirmed = true;
                world.keyboard.Give(null);
                return true;
            case Key.Escape when dropped is not null:
                isDropped = true;
                world.keyboard.Give(null);
                return true;
            case Key.A when byWord:
                editor.SelectAll();
                break;
            case Key.C when byWord:
                Copy();
                return true;
            case Key.X when byWord:
                Copy();
                // With nothing selected, Erase would take the letter after the caret. In a
                // read-only field Change refuses, and the key only copies.
                if (editor.hasSelection)
                    Change(() => editor.Erase(1, byWord: false));
                return true;
            case Key.V when byWord:
                Change(() => editor.Insert(world.clipboard.text));
                return true;
            case Key.Space:
                return true; // arrives as text
            default:
                // False hands the key back to Keyboard, which may then step to another control or
                // click the main button. In a field of one line, Up and Down end here too.
                return false;
        }
        ShowCaret();
        return true;
    }

    protected override void Created()
    {
        marks.Marked = label;
        label.block.isPlain = true;
        (label.leastShare, label.wraps) = (1, manyLines);
        ShowText();
    }

    protected override void ShowState()
    {
        base.ShowState();
        // While the player types, the field looks like a pressed control.
        if (isEditing && image is not null && look is not null)
            image.sprite = look.Pressed;
    }

    protected override void Frame()
    {
        // Even spans since the last ShowCaret show the caret, odd ones hide it: .6 seconds give
        // span 1, hidden, and 1.1 give span 2, shown. Each ShowCaret starts the count again, so
        // the caret stays lit during typing.
        if (isEditing)
            marks.Caret = (int)((world.time.realNow - quietSince) / BlinkSeconds) % 2 == 0 ? Signs(editor.caret) : null;
    }

    private void Change(Func<bool> edit)
    {
        // The edit runs last in this condition, so a read-only or disabled field stays untouched.
        if (readOnly || !interactable || !edit())
            return;
        ShowText();
        changed?.Invoke(editor.text);
    }

    private void Copy()
    {
        if (editor.hasSelection)
            world.clipboard.text = editor.selection;
    }

    private void StepLine(int by)
    {
        TextBlock block = label.block;
        int line = TextCaret.LineOf(block, Signs(editor.caret)),
            to = line + by;
        // Up from the first line leads to the start of the text, down from the last to its end.
        // Otherwise x is taken from the caret anew at each step; the column of an earlier line
        // isn't remembered.
        if (to < 0 || to >= block.lineCount)
            editor.MoveTo(by < 0 ? 0 : text.Length, IsWithShift);
        else
            editor.MoveTo(Characters(TextCaret.GapAt(block, to, TextCaret.XOf(block, line, Signs(editor.caret)))), IsWithShift);
    }

    private int LineEnd(int direction)
    {
        TextBlock block = label.block;
        // An infinite x lies beyond every letter, so the nearest gap is the line's first or last
        // one.
        return Characters(TextCaret.GapAt(block, TextCaret.LineOf(block, Signs(editor.caret)), direction * float.PositiveInfinity));
    }

    private int GapAt(Vector2 screenPoint) =>
        Characters(TextCaret.GapAt(label.block, label.rectangle.ToLocal(screenPoint) - label.block.area.Lower));

    private void ShowText()
    {
        label.text = editor.text;
        if (placeholder is not null)
            placeholder.sceneObject.active = editor.text.Length == 0;
        ShowCaret();
    }

    private void ShowCaret()
    {
        quietSince = world.time.realNow;
        marks.Caret = isEditing ? Signs(editor.caret) : null;
        marks.Selection = isEditing ? (Signs(editor.selectionStart), Signs(editor.selectionEnd)) : default;
        FollowCaret();
    }

    // Moves the text within its window so that the caret is seen, and no farther.
    private void FollowCaret()
    {
        RectTransform place = label.rectangle;
        // The label is never smaller than its window. The 4 extra leave the caret 2 clear at
        // either side.
        Vector2 window = Window.size,
            needed = manyLines
                ? new(window.X, MathF.Max(window.Y, label.WishedHeight(window.X)))
                : new(MathF.Max(window.X, label.wishedWidth + 4), window.Y);
        (place.anchorMin, place.anchorMax, place.pivot) = (new(0, 1), new(0, 1), new(0, 1));
        place.sizeDelta = needed;
        Vector2 caret = TextCaret.PlaceOf(label.block, Signs(editor.caret)),
            now = place.anchoredPosition;
        float fromTop = needed.Y - caret.Y,
            line = label.style.Size * label.style.LineHeight;
        // The old place is kept if the caret is seen from there. With a window 100 wide, the caret
        // at 150 and the text at 0, x may run from -148 to -52 and becomes -52, which shows the
        // caret at 98. Math.Clamp throws if its bounds cross, so the window has to be at least one
        // line high and, during an editing, 4 wide. Without an editing the text returns to its
        // beginning.
        float x = isEditing ? Math.Clamp(now.X, 2 - caret.X, window.X - 2 - caret.X) : 0,
            y = Math.Clamp(now.Y, fromTop - window.Y, fromTop - line);
        // This second clamp keeps the label's edges from coming inside the window.
        place.anchoredPosition = new(Math.Clamp(x, window.X - needed.X, 0), Math.Clamp(y, 0, needed.Y - window.Y));
    }

    private bool IsHeld(Key left, Key right) => world.input.keys.IsHeld(left) || world.input.keys.IsHeld(right);

    // The text block counts whole characters, C# counts some of them as two.
    private int Signs(int place)
    {
        // Each pair has one high half, so counting those is enough: in "a", an emoji and "b",
        // place 3 before the "b" becomes 2.
        int pairs = 0;
        foreach (char letter in text.AsSpan(0, place))
            if (char.IsHighSurrogate(letter))
                pairs++;
        return place - pairs;
    }

    private int Characters(int signs)
    {
        // The way back from Signs: 2 becomes 3 in the same text. Counts beyond the end stop at the
        // text's length.
        int place = 0;
        for (; signs > 0 && place < text.Length; signs--)
            place += char.IsHighSurrogate(text[place]) ? 2 : 1;
        return place;
    }
}
