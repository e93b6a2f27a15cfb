using System.Globalization;

namespace Engine.Ui.Controls;

/// <summary>A text with a caret and a selection. Knows nothing of how it is shown.</summary>
public sealed class TextEditor
{
    public string Text { get; private set; } = "";

    /// <summary>The index of the character after the caret.</summary>
    public int Caret { get; private set; }

    /// <summary>The other end of the selection; the caret itself when nothing is selected.</summary>
    public int Anchor { get; private set; }

    /// <summary>Applies to what <see cref="Insert"/> adds, in UTF-16 units; 0 for no limit.</summary>
    public int CharacterLimit { get; set; }

    public int SelectionStart => Math.Min(Caret, Anchor);

    public int SelectionEnd => Math.Max(Caret, Anchor);

    public string SelectedText => Text[SelectionStart..SelectionEnd];

    private int Limit => CharacterLimit > 0 ? CharacterLimit : int.MaxValue;

    /// <summary>Replaces everything and puts the caret at the end.</summary>
    public void Reset(string text)
    {
        Text = text;
        MoveTo(Text.Length);
    }

    /// <summary>Replaces the selection with a text, truncated to the character limit. Returns whether all of it fitted.</summary>
    public bool Insert(string text)
    {
        int start = SelectionStart;
        string rest = Text.Remove(start, SelectionEnd - start);
        string added = Shorten(text, Math.Max(Limit - rest.Length, 0));
        Text = rest.Insert(start, added);
        MoveTo(start + added.Length);
        return added.Length == text.Length;
    }

    /// <summary>Takes away the selection, or without one the character before or after the caret.</summary>
    public void Delete(bool forwards)
    {
        if (Caret == Anchor)
            Caret = Step(Caret, forwards);

        Insert("");
    }

    public void Move(bool forwards, bool select)
    {
        if (Caret != Anchor && !select)
            MoveTo(forwards ? SelectionEnd : SelectionStart);
        else
            MoveTo(Step(Caret, forwards), select);
    }

    public void MoveTo(int place, bool select = false)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (!select)
            Anchor = Caret;
    }

    public void SelectAll()
    {
        Anchor = 0;
        Caret = Text.Length;
    }

    /// <summary>Cuts the text to the limit without splitting a character of several code units.</summary>
    public static string Shorten(string text, int limit)
    {
        if (text.Length <= limit)
            return text;

        int end = 0;
        while (end < text.Length)
        {
            int next = end + StringInfo.GetNextTextElementLength(text, end);
            if (next > limit)
                break;

            end = next;
        }

        return text[..end];
    }

    private int Step(int from, bool forwards)
    {
        if (forwards)
            return from == Text.Length ? from : from + StringInfo.GetNextTextElementLength(Text, from);

        int before = 0;
        for (int at = 0; at < from; at += StringInfo.GetNextTextElementLength(Text, at))
            before = at;

        return before;
    }
}
