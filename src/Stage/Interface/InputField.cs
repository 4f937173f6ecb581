/*
 * Keeps the text, caret and anchor of an editable field and mirrors the text into a label. While
 * focused, OnUpdate inserts the frame's typed characters and then hands its keys to Press. Edits
 * and assignments from code meet in Replace, which moves the caret, refreshes the label and raises
 * Changed. Clicks and drags become character indices and go to MoveCaret, which keeps caret and
 * anchor within the text.
 */
using System.Numerics;
using System.Text;

namespace Stage;

/// <summary>
/// A line, or several, that the player types. Its label shows the text; a caret shows where the next letter goes.
/// </summary>
public sealed class InputField : Control, IClickHandler, IDragHandler, IFocusHandler
{
    private string _text = "";
    private Label? _label;
    /// <summary>
    /// The label's X before any sideways shift, noted when KeepCaretInside first needs it; shifts
    /// are measured from here.
    /// </summary>
    private float? _labelRest;

    /// <summary>What can be typed.</summary>
    public enum Content
    {
        Anything,
        WholeNumber,
        Number,
    }

    /// <summary>Raised with the text after every change, by the player or by code.</summary>
    public event Action<string>? Changed;

    /// <summary>Raised when the player presses Enter or leaves the field.</summary>
    public event Action<string>? Ended;

    public string Text
    {
        get => _text;
        // Text from code has to respect Limit but is not checked against Accepts.
        set => Replace(0, _text.Length, value ?? "", tell: true);
    }

    /// <summary>What shows the text.</summary>
    public Label? Label
    {
        get => _label;
        set
        {
            _label = value;
            if (_label == null) return;
            _label.HasTags = false;
            _label.IsTyped = true;
            // Copied only at this moment, so IsMultiline has to be set before the label.
            _label.Wraps = IsMultiline;
            _label.Text = _text;
        }
    }

    /// <summary>What is shown while there is no text.</summary>
    public Graphic? Placeholder { get; set; }

    /// <summary>The most characters it takes; 0 for any number.</summary>
    public int Limit { get; set; }

    public Content Accepts { get; set; }

    /// <summary>True lets Enter begin another line.</summary>
    public bool IsMultiline { get; set; }

    public bool IsFocused => World.Pointers.Focused == Object;

    /// <summary>The character before which the caret stands.</summary>
    public int Caret { get; private set; }

    /// <summary>Where the selection began; it reaches to the caret.</summary>
    public int Anchor { get; private set; }

    /// <summary>Since the caret last moved: it is steady while the player types, then blinks.</summary>
    internal double CaretSince { get; private set; }

    public void SetSilently(string newText) => Replace(0, _text.Length, newText, tell: false);

    public void Select(int first, int end)
    {
        // The anchor is set first, since MoveCaret then leaves it alone. The end may lie before
        // it, so readers take the smaller and larger of the two.
        Anchor = Math.Clamp(first, 0, _text.Length);
        MoveCaret(end, keepsAnchor: true);
    }

    public void SelectAll() => Select(0, _text.Length);

    public void Focus() => World.Pointers.Focus(Object);

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!CanBeUsed) return;
        // Focus comes before the caret is placed, because OnFocused sends the caret to the end of
        // the text.
        Focus();
        if (pointer.ClickCount == 2) SelectAll();
        else MoveCaret(IndexUnder(pointer), keepsAnchor: false);
    }

    public void OnDragStart(PointerEvent pointer)
    {
        if (!CanBeUsed) return;
        Focus();
        MoveCaret(IndexUnder(pointer), keepsAnchor: false);
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (IsFocused) MoveCaret(IndexUnder(pointer), keepsAnchor: true);
    }

    public void OnFocused() => MoveCaret(_text.Length, keepsAnchor: false);

    public void OnFocusLost()
    {
        Anchor = Caret;
        Ended?.Invoke(_text);
    }

    protected override void OnCreated()
    {
        // Switches off the shrinking that Control does while pressed.
        PressedScale = 1;
        if (!_label.Exists()) Label = Object.GetComponentInChildren<Label>(true);
        if (!_label.Exists()) throw new InvalidOperationException($"The input field {Object.Path} has no label to write on.");
        // Text assigned before creation wins; otherwise the field takes over what the label says.
        if (_text.Length == 0) _text = _label.Text;
        // An existing caret child is kept, so that a second one is not added.
        if (_label.Object.Find("Caret") == null)
        {
            new SceneObject("Caret", _label.Object).AddComponent<CaretGraphic>().Field = this;
        }
        Show();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (IsFocused) World.Pointers.Focus(null);
    }

    protected override void OnUpdate(float delta)
    {
        base.OnUpdate(delta);
        if (!IsFocused) return;
        // Characters go in before keys, so an Enter in the same frame ends the field with them
        // included.
        if (World.Input.Text.Length > 0) Insert(World.Input.Text);
        foreach (var key in World.Input.Keys) Press(key);
    }

    private void Press(Key key)
    {
        var first = Math.Min(Anchor, Caret);
        var end = Math.Max(Anchor, Caret);
        switch (key)
        {
            case Key.Backspace:
                // Without a selection, the character before the caret becomes the range to remove.
                // At the start the range stays empty, and Replace raises nothing.
                if (first == end) first = Step(first, -1);
                Replace(first, end, "", tell: true);
                break;
            case Key.Delete:
                if (first == end) end = Step(end, 1);
                Replace(first, end, "", tell: true);
                break;
            case Key.Left:
                // With a selection, the arrow only collapses it to its left edge.
                MoveCaret(first == end ? Step(first, -1) : first, keepsAnchor: false);
                break;
            case Key.Right:
                MoveCaret(first == end ? Step(end, 1) : end, keepsAnchor: false);
                break;
            case Key.Home or Key.Up:
                MoveCaret(0, keepsAnchor: false);
                break;
            case Key.End or Key.Down:
                MoveCaret(_text.Length, keepsAnchor: false);
                break;
            case Key.SelectAll:
                SelectAll();
                break;
            // Has to stand before the plain Enter case, which gives up the focus.
            case Key.Enter when IsMultiline:
                Insert("\n");
                break;
            case Key.Enter or Key.Escape:
                World.Pointers.Focus(null);
                break;
        }
    }

    private void Insert(string typed)
    {
        var accepted = new StringBuilder();
        var first = Math.Min(Anchor, Caret);
        var end = Math.Max(Anchor, Caret);
        // The text without the selection, so that what is about to be overwritten leaves room
        // under Limit: with a limit of 5 and "ell" selected in "hello", typing "abcd" gives
        // "habco".
        var rest = _text.Remove(first, end - first);
        foreach (var sign in typed)
        {
            if (Limit > 0 && rest.Length + accepted.Length >= Limit) break;
            // Each sign is checked against the text as it would stand by then, and a refused one
            // is skipped alone: "1.2.3" typed into an empty Number field becomes "1.23".
            if (Takes(sign, rest + accepted, first + accepted.Length)) accepted.Append(sign);
        }

        // When nothing was accepted, the selected text stays.
        if (accepted.Length > 0) Replace(first, end, accepted.ToString(), tell: true);
    }

    private bool Takes(char sign, string rest, int at) => Accepts switch
    {
        Content.WholeNumber => char.IsAsciiDigit(sign) || (sign == '-' && at == 0),
        Content.Number => char.IsAsciiDigit(sign) || (sign == '-' && at == 0) || (sign == '.' && !rest.Contains('.')),
        _ => !char.IsControl(sign) || (sign == '\n' && IsMultiline),
    };

    /// <summary>A character further, or two where they make one sign.</summary>
    private int Step(int from, int way)
    {
        var to = Math.Clamp(from + way, 0, _text.Length);
        // Landing on the second half of a surrogate pair would split the sign, so it goes one
        // further: from 0 before such a pair to 2, not 1.
        return to > 0 && to < _text.Length && char.IsLowSurrogate(_text[to]) ? to + way : to;
    }

    private void Replace(int first, int end, string with, bool tell)
    {
        var before = _text;
        _text = string.Concat(_text.AsSpan(0, first), with, _text.AsSpan(end));
        if (Limit > 0 && _text.Length > Limit) _text = _text[..Limit];
        // Moves the caret even if the text turns out the same. The label still shows the old text
        // here, so scrolling waits for Show.
        MoveCaret(first + with.Length, keepsAnchor: false);
        if (_text == before) return;
        if (_label.Exists()) Show();
        // Comes last, so listeners find text, caret and label already up to date.
        if (tell) Changed?.Invoke(_text);
    }

    private void MoveCaret(int to, bool keepsAnchor)
    {
        Caret = Math.Clamp(to, 0, _text.Length);
        if (!keepsAnchor) Anchor = Caret;
        if (!_label.Exists() || !IsLive) return;
        CaretSince = World.Clock.Unscaled;
        // Caret places come from the label, so they only count once it shows the current text.
        if (_label.Text == _text) KeepCaretInside();
    }

    private void Show()
    {
        _label!.Text = _text;
        if (Placeholder.Exists()) Placeholder.Enabled = _text.Length == 0;
        if (IsLive) KeepCaretInside();
    }

    /// <summary>Pushes a line that is too long aside.</summary>
    private void KeepCaretInside()
    {
        if (IsMultiline) return;
        var rect = _label!.Rect;
        var place = rect.AnchoredPosition;
        var rest = _labelRest ??= place.X;
        // The caret's place with the current shift included. With a rest of 0, a right edge of
        // 200, a shift of -30 and a caret at 250 in the label, this is 220, so the shift grows to
        // -50 and the caret lands on the edge.
        var caret = _label.CaretAt(Caret).Place.X + place.X - rest;
        var shift = place.X - rest;
        if (caret > rect.Rect.Right) shift -= caret - rect.Rect.Right;
        else if (caret < rect.Rect.X) shift += rect.Rect.X - caret;
        // Text that fits goes back to its resting place, for instance after deleting from a long
        // line.
        if (_label.PreferredWidth <= rect.Width) shift = 0;
        rect.AnchoredPosition = place with { X = rest + shift };
    }

    private int IndexUnder(PointerEvent pointer) => _label!.IndexAt(pointer.In(_label.Object));
}
