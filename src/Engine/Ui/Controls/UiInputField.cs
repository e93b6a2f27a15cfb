using System.Numerics;
using System.Text;
using Engine.Devices;
using Engine.Input;
using Engine.Loop;
using Engine.Scene;
using Engine.Text;
using Engine.Values;

namespace Engine.Ui.Controls;

/// <summary>An editable text field.</summary>
public class UiInputField : UiControl, IFocused, ITyped, IPressed, IDragged
{
    private const double BlinkSeconds = 0.5;
    private const float CaretWidth = 4;

    private readonly TextEditor _editor = new();
    private string _textAtFocus = "";

    [Authored]
    private string _text = "";

    [Authored]
    private UiText? _label;

    [Authored]
    private SceneObject? _placeholder;

    [Authored]
    private int _characterLimit;

    private readonly List<UiImage> _marks = [];
    private double _shownSince;
    private float _scrolled;

    /// <summary>Every change that the player makes, and every one that code makes through <see cref="Text"/>.</summary>
    public Listeners<string> Changed { get; } = new();

    /// <summary>Raised when the player presses Enter.</summary>
    public Listeners<string> Submitted { get; } = new();

    /// <summary>Raised when the end of what the player typed or pasted was dropped because of <see cref="CharacterLimit"/>.</summary>
    public Listeners LimitExceeded { get; } = new();

    public Listeners<string> Focused { get; } = new();

    public Listeners<string> FocusLost { get; } = new();

    public string Text
    {
        get => _text;
        set
        {
            if (SetQuietly(value))
                Changed.Raise(_text);
        }
    }

    public bool IsFocused => ReferenceEquals(UiFocus.Current, this);

    /// <summary>The label that displays the entered text.</summary>
    public UiText? Label
    {
        get => _label;
        set
        {
            _label = value;
            Show();
        }
    }

    /// <summary>Seen while nothing is written.</summary>
    public SceneObject? Placeholder
    {
        get => _placeholder;
        set
        {
            _placeholder = value;
            Show();
        }
    }

    /// <summary>
    /// Limits what the player enters, in UTF-16 units, of which most emoji take two or more; 0 for no limit. A text that code sets
    /// stays whole.
    /// </summary>
    public int CharacterLimit
    {
        get => _characterLimit;
        set
        {
            _characterLimit = Math.Max(value, 0);
            _editor.CharacterLimit = _characterLimit;
        }
    }

    [Authored]
    public TextKind Kind { get; set; }

    /// <summary>Enter begins a new line instead of submitting.</summary>
    [Authored]
    public bool HasManyLines { get; set; }

    /// <summary>
    /// Whether typing replaces the text at first, which suits short entries. Otherwise the caret begins at the text's end.
    /// </summary>
    [Authored]
    public bool SelectsAllOnFocus { get; set; } = true;

    /// <summary>Whether the player can write the next text right after Enter, as in a chat.</summary>
    [Authored]
    public bool KeepsFocusOnSubmit { get; set; }

    /// <summary>The colour behind a selected text.</summary>
    [Authored]
    public Tint SelectionColor { get; set; } = Tint.Parse("8FE9FF80");

    /// <summary>Gives the field the keyboard focus.</summary>
    public void Focus()
    {
        if (AnswersTouches)
            UiFocus.Set(this);
    }

    /// <summary>Sets the text without notifying listeners, also as the one that Escape restores. Returns whether it changed.</summary>
    public bool SetQuietly(string text)
    {
        _editor.Reset(text ?? "");
        _textAtFocus = _editor.Text;
        return Take();
    }

    public void OnFocused()
    {
        _textAtFocus = _text;
        if (SelectsAllOnFocus)
            _editor.SelectAll();
        else
            _editor.MoveTo(_text.Length);

        Show();
        Focused.Raise(_text);
    }

    public void OnFocusLost()
    {
        _editor.MoveTo(_editor.Caret);
        Show();
        FocusLost.Raise(_text);
    }

    public void OnTyped(string text)
    {
        bool fits = true;
        if (Kind is TextKind.Any or TextKind.Password)
        {
            string printable = string.Concat(text.EnumerateRunes().Where(IsPrintable));
            fits = printable.Length == 0 || _editor.Insert(printable);
        }
        else
        {
            foreach (char character in text.Where(Accepts))
                fits &= _editor.Insert(character.ToString());
        }

        TakeAndTell();
        if (!fits)
            LimitExceeded.Raise();
    }

    public void OnKey(Key key, bool shift, bool control)
    {
        if (control)
            UseClipboard(key);
        else
            Edit(key, shift);

        TakeAndTell();
    }

    protected override void OnCreated()
    {
        _editor.CharacterLimit = _characterLimit;
        _editor.Reset(_text);
    }

    protected override void OnEnabled() => Show();

    protected override void OnDisabled()
    {
        if (IsFocused)
            UiFocus.Set(null);
    }

    protected override void OnInteractableChanged()
    {
        if (!Interactable && IsFocused)
            UiFocus.Set(null);
    }

    private void Edit(Key key, bool shift)
    {
        switch (key)
        {
            case Key.Left or Key.Right:
                _editor.Move(key == Key.Right, shift);
                break;
            case Key.Home:
                _editor.MoveTo(0, shift);
                break;
            case Key.End:
                _editor.MoveTo(_text.Length, shift);
                break;
            case Key.Backspace or Key.Delete:
                _editor.Delete(key == Key.Delete);
                break;
            case Key.Enter when HasManyLines:
                _editor.Insert("\n");
                break;
            case Key.Enter:
                Submitted.Raise(_text);
                if (!KeepsFocusOnSubmit)
                    UiFocus.Set(null);
                break;
            case Key.Escape:
                _editor.Reset(_textAtFocus);
                TakeAndTell();
                UiFocus.Set(null);
                break;
        }
    }

    private void UseClipboard(Key key)
    {
        if (key == Key.A)
            _editor.SelectAll();
        else if (key == Key.V)
            OnTyped(HasManyLines ? Clipboard.Text : JoinLines(Clipboard.Text));

        // A password must not be copied from behind its dots.
        if (key is not (Key.C or Key.X) || Kind == TextKind.Password || _editor.SelectedText == "")
            return;

        Clipboard.Text = _editor.SelectedText;
        if (key == Key.X)
            _editor.Insert("");
    }

    private bool IsPrintable(Rune letter) => !Rune.IsControl(letter) || (letter.Value == '\n' && HasManyLines);

    /// <summary>Whether a character may be inserted at the caret of a field for numbers or addresses.</summary>
    private bool Accepts(char character)
    {
        string text = _editor.Text;
        bool isNumeral = char.IsAsciiDigit(character) || (character == '-' && _editor.SelectionStart == 0 && !text.StartsWith('-'));
        return Kind switch
        {
            TextKind.WholeNumber => isNumeral,
            TextKind.DecimalNumber => isNumeral || (character == '.' && !text.Contains('.')),
            _ => !IsForeignToAddresses(character) && (character != '@' || !text.Contains('@')),
        };
    }

    /// <summary>Puts spaces between lines and columns, so that a field with one line does not run their words together.</summary>
    private static string JoinLines(string text) => text.Trim('\r', '\n').ReplaceLineEndings(" ").Replace('\t', ' ');

    private static bool IsForeignToAddresses(char character) =>
        char.IsWhiteSpace(character) || char.IsControl(character) || char.IsSurrogate(character);

    private void TakeAndTell()
    {
        if (Take())
            Changed.Raise(_text);
    }

    private bool Take()
    {
        bool isNew = _text != _editor.Text;
        _text = _editor.Text;
        Show();
        return isNew;
    }

    public void OnPressed(PointerEvent e)
    {
        if (!AnswersTouches)
            return;

        if (IsFocused)
            PutCaretAt(e.Position, select: false);
        else
            Focus();
    }

    public void OnDragStarted(PointerEvent e) => PutCaretAt(e.PressPosition, select: false);

    public void OnDragged(PointerEvent e) => PutCaretAt(e.Position, select: true);

    public void OnDragEnded(PointerEvent e)
    {
    }

    protected override void OnLateFrame()
    {
        if (!IsFocused)
            return;

        // The caret needs the places of the letters, which are final only now.
        ShowMarks();
    }

    private void Show()
    {
        _shownSince = Running ? FrameTime.UnscaledNow : 0;
        if (_label.IsAlive())
        {
            _label.IsRich = false;
            _label.Text = Kind == TextKind.Password ? new string('•', _text.Length) : _text;
        }

        _placeholder.OrNull()?.SetActive(_text.Length == 0);
        if (IsFocused)
            return;

        // A line that was moved for the caret shows its beginning again.
        HideMarks(0);
        ScrollTo(0);
    }

    private void ShowMarks()
    {
        if (!_label.IsAlive())
            return;

        Rect caret = BoxBefore(_editor.Caret);
        KeepInView(caret.X);
        int used = 0;
        if (_editor.SelectedText.Length > 0)
            used = ShowSelection(_label.Layout);

        bool isLit = (FrameTime.UnscaledNow - _shownSince) % (BlinkSeconds * 2) < BlinkSeconds;
        if (isLit)
            PutMark(used++, caret with { Width = CaretWidth }, _label.Color);

        HideMarks(used);
    }

    /// <summary>Shows one highlight bar behind the selected characters of each line.</summary>
    private int ShowSelection(TextLayout layout)
    {
        int used = 0;
        int line = -1;
        Rect bar = default;
        foreach (TextCharacter character in layout.Characters)
        {
            if (character.Index < _editor.SelectionStart || character.Index >= _editor.SelectionEnd)
                continue;

            if (character.Line != line && line >= 0)
                PutMark(used++, bar, SelectionColor);

            bar = character.Line == line ? Values.Rect.Between(bar.Min, character.Box.Max) : character.Box;
            line = character.Line;
        }

        if (line >= 0)
            PutMark(used++, bar, SelectionColor);

        return used;
    }

    /// <summary>Places a selection mark. Marks are drawn behind the glyphs, so they are siblings of the label.</summary>
    private void PutMark(int number, Rect place, Tint color)
    {
        UiRect label = _label!.Rect;
        if (number == _marks.Count)
        {
            UiImage made = new SceneObject("Mark", label.Parent).Add<UiImage>(image => image.CatchesPointer = false);
            made.Transform.SiblingIndex = label.SiblingIndex;
            _marks.Add(made);
        }

        UiImage mark = _marks[number];
        mark.SceneObject.SetActive(true);
        mark.Color = color;
        mark.Rect.Pivot = Vector2.Zero;
        mark.Rect.SizeDelta = place.Size;
        mark.Rect.LocalPosition = label.LocalPosition + new Vector3(place.Min, 0);
    }

    private void HideMarks(int from)
    {
        for (int i = from; i < _marks.Count; i++)
            _marks[i].SceneObject.SetActive(false);
    }

    /// <summary>The box of the letter after a place, or the end of the last one.</summary>
    private Rect BoxBefore(int place)
    {
        ReadOnlySpan<TextCharacter> characters = _label!.Layout.Characters;
        foreach (TextCharacter character in characters)
        {
            if (character.Index >= place)
                return character.Box;
        }

        if (characters.Length == 0)
            return EmptyBox();

        Rect last = characters[^1].Box;
        bool beginsLine = _label.Text.EndsWith('\n');
        return beginsLine ? last with { X = _label.Rect.Rect.X, Y = last.Y - last.Height } : last with { X = last.XMax };
    }

    private Rect EmptyBox()
    {
        Rect area = _label!.Rect.Rect;
        float height = _label.FontSize;
        return new Rect(area.X, area.Center.Y - (height / 2), 0, height);
    }

    /// <summary>Moves a line that is longer than the field, so that the caret stays inside.</summary>
    private void KeepInView(float caret)
    {
        Rect area = _label!.Rect.Rect;
        float seen = caret + _scrolled;
        float wanted = _scrolled + MathF.Min(area.XMax - CaretWidth - seen, 0) + MathF.Max(area.X - seen, 0);
        ScrollTo(MathF.Min(wanted, 0));
    }

    private void ScrollTo(float offset)
    {
        if (HasManyLines || !_label.IsAlive())
            return;

        _label.Rect.AnchoredPosition += new Vector2(offset - _scrolled, 0);
        _scrolled = offset;
    }

    private void PutCaretAt(Vector2 screenPoint, bool select)
    {
        if (!_label.IsAlive() || !IsFocused || !_label.Rect.TryToLocal(screenPoint, out Vector2 local))
            return;

        int place = _text.Length;
        float nearest = float.MaxValue;
        foreach (TextCharacter character in _label.Layout.Characters)
        {
            Consider(character.Index, character.Box.X, character.Box);
            if (character.Index + 1 == _text.Length)
                Consider(_text.Length, character.Box.XMax, character.Box);
        }

        _editor.MoveTo(place, select);
        _shownSince = FrameTime.UnscaledNow;

        void Consider(int index, float x, Rect box)
        {
            float away = MathF.Abs(local.X - x) + (MathF.Abs(local.Y - box.Center.Y) * 100);
            if (away >= nearest)
                return;

            nearest = away;
            place = index;
        }
    }
}
