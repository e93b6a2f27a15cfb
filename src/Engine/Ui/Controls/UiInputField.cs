using System.Text;
using Engine.Devices;
using Engine.Input;
using Engine.Scene;

namespace Engine.Ui.Controls;

/// <summary>Lets the player write a text.</summary>
public partial class UiInputField : UiControl, IFocused, ITyped, IPressed, IDragged
{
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

    /// <summary>Every change that the player makes, and every one that code makes through <see cref="Text"/>.</summary>
    public Listeners<string> Changed { get; } = new();

    /// <summary>The player pressed Enter.</summary>
    public Listeners<string> Submitted { get; } = new();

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

    /// <summary>Shows what is written.</summary>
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

    /// <summary>0 for no limit.</summary>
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

    /// <summary>Asked about each character, with the text and the place: gives back what to write, '\0' for nothing.</summary>
    public Func<string, int, char, char>? Filter { get; set; }

    /// <summary>Gives the field the keyboard.</summary>
    public void Focus()
    {
        if (AnswersTouches)
            UiFocus.Set(this);
    }

    /// <summary>Sets the text without telling anybody; true when it was another one.</summary>
    public bool SetQuietly(string text)
    {
        _editor.Reset(text ?? "");
        return Take();
    }

    public void OnFocused()
    {
        _textAtFocus = _text;
        _editor.SelectAll();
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
        foreach (Rune letter in text.EnumerateRunes())
        {
            if (!letter.IsBmp)
            {
                if (Kind is TextKind.Any or TextKind.Password)
                    _editor.Insert(letter.ToString());

                continue;
            }

            char taken = Accept((char)letter.Value);
            if (taken != '\0')
                _editor.Insert(taken.ToString());
        }

        TakeAndTell();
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
            OnTyped(Clipboard.Text);

        // Nobody finds a password by copying it out of its dots.
        if (key is not (Key.C or Key.X) || Kind == TextKind.Password || _editor.SelectedText == "")
            return;

        Clipboard.Text = _editor.SelectedText;
        if (key == Key.X)
            _editor.Insert("");
    }

    private char Accept(char character)
    {
        if (char.IsControl(character) && !(character == '\n' && HasManyLines))
            return '\0';

        string text = _editor.Text;
        int place = _editor.SelectionStart;
        bool isNumeral = char.IsAsciiDigit(character) || (character == '-' && place == 0 && !text.StartsWith('-'));
        bool fits = Kind switch
        {
            TextKind.WholeNumber => isNumeral,
            TextKind.DecimalNumber => isNumeral || (character == '.' && !text.Contains('.')),
            TextKind.EmailAddress => !char.IsWhiteSpace(character) && (character != '@' || !text.Contains('@')),
            _ => true,
        };
        return !fits ? '\0' : Filter?.Invoke(text, place, character) ?? character;
    }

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
}
