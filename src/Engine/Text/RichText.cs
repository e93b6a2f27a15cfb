/*
 * Turns a source string into a list of characters that carry style, face, glyph and advance, but
 * no position yet. Read walks the string once: a mark that ReadMark accepts changes the current
 * style or adds a character, and anything else goes through AddLetter, which copies that style.
 * Open marks are kept beside the style that held before each, so that Close can undo one of them.
 * The state lives in fields that Read resets, so one instance can read many texts, one after
 * another.
 */
using System.Globalization;
using System.Text;
using Engine.Values;

namespace Engine.Text;

/// <summary>Parses rich text into styled characters. Unknown tags are kept as literal text.</summary>
public sealed class RichText
{
    /// <summary>
    /// Runs parallel to _stylesBefore: entry n of that list is the style from just before mark n
    /// was opened. Push and Close must change both together.
    /// </summary>
    private readonly List<string> _openMarks = [];
    private readonly List<TextCharacter> _stylesBefore = [];
    private readonly List<string> _links = [];
    private TextCharacter _style;
    /// <summary>
    /// The advance that replaces each glyph's own while an mspace mark is open, as a share of the
    /// text size; null means natural widths.
    /// </summary>
    private float? _fixedAdvance;
    private bool _isBold;
    /// <summary>
    /// The caller's own list, filled in place; Read clears it first.
    /// </summary>
    private List<TextCharacter> _characters = [];
    private TextFormat _format;

    internal IReadOnlyList<string> Links => _links;

    /// <summary>Escapes user input, such as a player's name, so that rich text shows it literally.</summary>
    public static string Escape(string? text) => text?.Replace("<", "<lt>", StringComparison.Ordinal) ?? "";

    internal void Read(string text, in TextFormat format, List<TextCharacter> characters)
    {
        _format = format;
        _characters = characters;
        _openMarks.Clear();
        _stylesBefore.Clear();
        _links.Clear();
        // Link has to start at -1, because 0 is already the index of the first link.
        _style = new TextCharacter { Scale = 1, Link = -1 };
        _fixedAdvance = null;
        _isBold = false;
        characters.Clear();

        for (int i = 0; i < text.Length;)
        {
            // A refused mark leaves the index alone, so its '<' is added as an ordinary letter and
            // the rest follows.
            if (text[i] == '<' && format.IsRich && ReadMark(text, ref i))
                continue;

            // A lone surrogate decodes to the replacement character with a length of 1, so the
            // loop moves on even in malformed text.
            Rune.DecodeFromUtf16(text.AsSpan(i), out Rune letter, out int length);
            AddLetter(letter, i);
            i += length;
        }
    }

    private bool ReadMark(string text, ref int at)
    {
        const int longestMark = 256;
        int length = text.AsSpan(at).IndexOf('>');
        // Below 2 means that there is no '>' (-1) or nothing before it (1). Past this check the
        // mark has at least one character, so mark[0] exists.
        if (length is < 2 or > longestMark)
            return false;

        ReadOnlySpan<char> mark = text.AsSpan(at + 1, length - 1);
        bool known = mark[0] == '/' ? Close(mark[1..]) : Open(mark, at);
        if (known)
            at += length + 1;

        return known;
    }

    private bool Open(ReadOnlySpan<char> mark, int index)
    {
        // Splits at the first '=' or space, so "sprite name=coin" gives the value "name=coin", and
        // "size=50%" gives "50%".
        int split = mark.IndexOfAny('=', ' ');
        ReadOnlySpan<char> name = split < 0 ? mark : mark[..split];
        ReadOnlySpan<char> value = split < 0 ? default : mark[(split + 1)..];
        // The whole mark is the colour here. It is pushed as "color", so </color> closes it.
        if (mark[0] == '#')
            return OpenColor(mark);

        switch (name)
        {
            case "b":
                Push("b");
                _isBold = true;
                return true;
            case "i":
                Push("i");
                _style.IsSlanted = true;
                return true;
            case "color":
                return OpenColor(Unquote(value));
            case "alpha":
                return OpenAlpha(Unquote(value));
            case "size":
                return OpenSize(Unquote(value));
            case "mspace":
                return OpenFixedAdvance(Unquote(value));
            case "link":
                Push("link");
                _style.Link = _links.Count;
                _links.Add(Unquote(value).ToString());
                return true;
            case "sprite":
                return AddSprite(value, index);
            case "lt":
                // Added directly and not parsed again, which is what makes the output of Escape
                // show a literal '<'.
                AddLetter(new Rune('<'), index);
                return true;
            case "br":
                AddLetter(new Rune('\n'), index);
                return true;
            default:
                return false;
        }
    }

    private bool Close(ReadOnlySpan<char> name)
    {
        // Searches from the end, so the innermost open mark of that name is closed, even when
        // others were opened after it.
        int open = _openMarks.Count - 1;
        while (open >= 0 && !name.SequenceEqual(_openMarks[open]))
            open--;

        // A stray closing mark of a known kind is swallowed; an unknown name stays as text.
        if (open < 0)
            return name is "b" or "i" or "color" or "alpha" or "size" or "mspace" or "link";

        TextCharacter before = _stylesBefore[open];
        _openMarks.RemoveAt(open);
        _stylesBefore.RemoveAt(open);
        Restore(name, before);
        return true;
    }

    private void Restore(ReadOnlySpan<char> name, in TextCharacter before)
    {
        // Marks may overlap, so only what this one changed goes back.
        switch (name)
        {
            case "b":
                // Boldness is not part of the saved style, so it lasts while another "b" is open.
                // This works because Close removes the entry before it calls Restore.
                _isBold = _openMarks.Contains("b");
                break;
            case "i":
                _style.IsSlanted = before.IsSlanted;
                break;
            case "color":
                _style.Color = before.Color;
                break;
            case "alpha":
                _style.Alpha = before.Alpha;
                break;
            case "size":
                _style.Scale = before.Scale;
                break;
            case "mspace":
                _fixedAdvance = null;
                break;
            case "link":
                _style.Link = before.Link;
                break;
        }
    }

    private void Push(string mark)
    {
        // Must run before the style is changed, since it saves the style to go back to.
        _openMarks.Add(mark);
        _stylesBefore.Add(_style);
    }

    private bool OpenColor(ReadOnlySpan<char> value)
    {
        // Values are checked before the push, so a refused mark leaves nothing open.
        if (!NamedColors.TryFind(value, out Tint color))
            return false;

        Push("color");
        _style.Color = color;
        return true;
    }

    private bool OpenAlpha(ReadOnlySpan<char> value)
    {
        if (!byte.TryParse(value.TrimStart('#'), NumberStyles.HexNumber, CultureInfo.InvariantCulture, out byte alpha))
            return false;

        Push("alpha");
        _style.Alpha = alpha / 255f;
        return true;
    }

    private bool OpenSize(ReadOnlySpan<char> value)
    {
        bool isShare = value.EndsWith("%");
        bool isChange = value.Length > 0 && value[0] is '+' or '-';
        if (!TryNumber(value.TrimEnd('%'), out float number))
            return false;

        Push("size");
        // With a text size of 36, "50%" and "18" both give 0.5, and "+9" gives 45 / 36 = 1.25. The
        // base is the whole text's size, not that of an enclosing mark.
        if (isShare)
            _style.Scale = number / 100;
        else
            _style.Scale = (isChange ? _format.Size + number : number) / _format.Size;

        return true;
    }

    private bool OpenFixedAdvance(ReadOnlySpan<char> value)
    {
        bool isShare = value.EndsWith("em");
        if (!TryNumber(isShare ? value[..^2] : value, out float number))
            return false;

        Push("mspace");
        // A plain number is in the units of the text size: 18 in a text of size 36 gives 0.5, the
        // same as "0.5em".
        _fixedAdvance = isShare ? number : number / _format.Size;
        return true;
    }

    private bool AddSprite(ReadOnlySpan<char> value, int index)
    {
        string name = value.ToString();
        int named = name.IndexOf("name=", StringComparison.Ordinal);
        if (named >= 0)
            name = name[(named + 5)..];

        name = Unquote(name).ToString();
        // An unknown sprite adds nothing, yet the mark counts as read and does not show up as
        // text.
        if (_format.FindSprite?.Invoke(name) is not { } sprite)
            return true;

        float height = _format.Font.Face.Ascent + _format.Font.Face.Descent;
        TextCharacter character = _style;
        character.Letter = new Rune('\ufffc');
        character.Index = index;
        character.Sprite = sprite;
        // The sprite is as high as the line and keeps its proportions: with a height of 1.2, a
        // sprite of 64 by 32 advances by 2.4.
        character.Advance = height * sprite.Size.X / sprite.Size.Y;
        _characters.Add(character);
        return true;
    }

    private void AddLetter(Rune letter, int index)
    {
        // Dropped so that "\r\n" gives a single line end.
        if (letter.Value == '\r')
            return;

        TextCharacter character = _style;
        character.Letter = letter;
        character.Index = index;
        // Line ends get no face or glyph, and their advance stays 0.
        if (!character.IsLineEnd)
            Shape(ref character);

        _characters.Add(character);
    }

    private void Shape(ref TextCharacter character)
    {
        // A tab has no picture in most fonts.
        Rune shown = character.Letter.Value == '\t' ? new Rune(' ') : character.Letter;
        (FontFace face, int glyph) = _format.Font.Find(shown, _isBold);
        character.Face = face;
        character.Glyph = glyph;
        character.Advance = _fixedAdvance ?? face.AdvanceOf(glyph);
        // Thickens only where no real bold face was found, which includes letters that came from a
        // fallback font.
        character.IsThickened = _isBold && !ReferenceEquals(face, _format.Font.BoldFace);
    }

    private static ReadOnlySpan<char> Unquote(ReadOnlySpan<char> value)
    {
        value = value.Trim();
        if (value.Length == 0 || value[0] is not ('"' or '\''))
            return value;

        // Text after the closing quote is ignored; without a closing quote the rest of the value
        // counts.
        int end = value[1..].IndexOf(value[0]);
        return end < 0 ? value[1..] : value.Slice(1, end);
    }

    private static bool TryNumber(ReadOnlySpan<char> text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
}
