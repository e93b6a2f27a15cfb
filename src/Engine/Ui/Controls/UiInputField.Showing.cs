/*
 * Draws the caret and the selection of a text field and turns pointer positions into caret places.
 * Show writes the text or its dots into the label and restarts the blink, while ShowMarks runs
 * late in each frame of a focused field and lays coloured images over the letter boxes of the
 * label's layout. The text editor holds caret and selection as text indices, so both directions go
 * through the layout's character indices. Caret and selection bars share one pool of images,
 * numbered from 0 anew on each pass.
 */
using System.Numerics;
using Engine.Input;
using Engine.Loop;
using Engine.Scene;
using Engine.Text;
using Engine.Values;

namespace Engine.Ui.Controls;

public partial class UiInputField
{
    private const double BlinkSeconds = 0.5;
    private const float CaretWidth = 4;

    private readonly List<UiImage> _marks = [];
    private double _shownSince;
    /// <summary>
    /// Horizontal shift already applied to the label, zero or negative; KeepInView adds only the
    /// difference to a new shift.
    /// </summary>
    private float _scrolled;

    /// <summary>The colour behind a selected text.</summary>
    [Authored]
    public Tint SelectionColor { get; set; } = Tint.Parse("8FE9FF80");

    public void OnPressed(PointerEvent e)
    {
        if (!AnswersTouches)
            return;

        // The press that gives focus leaves the caret where OnFocused puts it; only a later press
        // places it by position.
        if (IsFocused)
            PutCaretAt(e.Position, select: false);
        else
            Focus();
    }

    /// <summary>
    /// Starts from the press position, because the pointer has already moved on; this place becomes
    /// the fixed end that OnDragged selects from.
    /// </summary>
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
            // One dot per UTF-16 unit keeps the label's character indices equal to the editor's.
            _label.Text = Kind == TextKind.Password ? new string('•', _text.Length) : _text;
        }

        _placeholder.OrNull()?.SetActive(_text.Length == 0);
        if (!IsFocused)
            HideMarks(0);
    }

    private void ShowMarks()
    {
        if (!_label.IsAlive())
            return;

        Rect caret = BoxBefore(_editor.Caret);
        // Must precede PutMark, which adds the label's position. The caret box itself is relative
        // to the label, so the move does not outdate it.
        KeepInView(caret.X);
        int used = 0;
        if (_editor.SelectedText.Length > 0)
            used = ShowSelection(_label.Layout);

        // Lit for the first half of each second: 1.3 s after the last restart leaves 0.3, lit; 0.7
        // is dark.
        bool isLit = (FrameTime.UnscaledNow - _shownSince) % (BlinkSeconds * 2) < BlinkSeconds;
        if (isLit)
            PutMark(used++, caret with { Width = CaretWidth }, _label.Color);

        HideMarks(used);
    }

    /// <summary>One bar behind the selected letters of each line.</summary>
    private int ShowSelection(TextLayout layout)
    {
        int used = 0;
        int line = -1;
        Rect bar = default;
        foreach (TextCharacter character in layout.Characters)
        {
            if (character.Index < _editor.SelectionStart || character.Index >= _editor.SelectionEnd)
                continue;

            // A new line completes the bar of the previous one; the last bar is placed after the
            // loop. The count returned is the caret's image number.
            if (character.Line != line && line >= 0)
                PutMark(used++, bar, SelectionColor);

            bar = character.Line == line ? Values.Rect.Between(bar.Min, character.Box.Max) : character.Box;
            line = character.Line;
        }

        if (line >= 0)
            PutMark(used++, bar, SelectionColor);

        return used;
    }

    /// <summary>Marks lie behind the letters, so they are neighbours of the label and not parts of it.</summary>
    private void PutMark(int number, Rect place, Tint color)
    {
        UiRect label = _label!.Rect;
        // Numbers must rise without gaps, since the pool grows by one image at most per call.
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
        // After a final line break the caret belongs at the left edge one line lower, and Y grows
        // upwards.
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
        UiRect line = _label!.Rect;
        if (HasManyLines)
            return;

        Rect area = line.Rect;
        float seen = caret + _scrolled;
        // With an area from 0 to 100 and a caret at 120, the shift becomes 96 - 120 = -24. If the
        // caret returns to 10, it is seen at -14 and the shift becomes -10.
        float wanted = _scrolled + MathF.Min(area.XMax - CaretWidth - seen, 0) + MathF.Max(area.X - seen, 0);
        wanted = MathF.Min(wanted, 0);
        line.AnchoredPosition += new Vector2(wanted - _scrolled, 0);
        _scrolled = wanted;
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
            // Only the text's last character also offers its right edge, as the place after it.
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
