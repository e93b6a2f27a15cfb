/*
 * Turns a text into positioned characters and lines within a rectangle whose y axis points up.
 * Arrange reads the text into a character list, settles a size, breaks lines at it, may narrow
 * them to even them out, then writes boxes into the characters and finally cuts what has no room.
 * Measure stops after breaking. The steps share the two lists, the format and Size, so their order
 * matters: breaking needs the characters, line heights need Size and the lines, and cutting needs
 * the boxes. Probing a size or width overwrites the lines, which is why they are broken again once
 * a value is chosen.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using Engine.Values;

namespace Engine.Text;

/// <summary>Breaks a text into lines and positions its characters. It needs no window, and reuses its buffers.</summary>
public sealed class TextLayout
{
    /// <summary>A text that sizes itself counts as too small below this share of its largest size.</summary>
    public const float SmallestReadableShare = 0.7f;

    /// <summary>
    /// Tolerance in the units of the room, so that a line whose width equals its room is not
    /// rejected for a rounding error in the sum of its advances.
    /// </summary>
    private const float Slack = 0.01f;

    private static readonly Rune s_ellipsis = new('…');

    private readonly RichText _reader = new();
    private readonly List<TextCharacter> _characters = [];
    private readonly List<TextLine> _lines = [];
    private TextFormat _format;
    /// <summary>
    /// At least 1 after Arrange. Lines from this index on stay in the list and get boxes, but their
    /// characters are hidden and they do not count towards Bounds.
    /// </summary>
    private int _shownLineCount;
    /// <summary>
    /// Judged before anything is cut or broken again as one line, so FindFaults can still report a
    /// text that was shortened to fit.
    /// </summary>
    private bool _fits;
    private bool _wordsAreWhole;

    /// <summary>
    /// A view straight into the list, not a copy: the next Arrange or Measure changes what it
    /// shows.
    /// </summary>
    public ReadOnlySpan<TextCharacter> Characters => CollectionsMarshal.AsSpan(_characters);

    public ReadOnlySpan<TextLine> Lines => CollectionsMarshal.AsSpan(_lines);

    /// <summary>The targets of the text's links, by link index.</summary>
    public IReadOnlyList<string> Links => _reader.Links;

    /// <summary>The size that was chosen.</summary>
    public float Size { get; private set; }

    /// <summary>The room that the lines take, without those that are cut away.</summary>
    public Rect Bounds { get; private set; }

    /// <summary>
    /// Per unit of font size; callers multiply by Size and by the scale of the line or character.
    /// </summary>
    private float LineHeight => _format.Font.Face.Ascent + _format.Font.Face.Descent;

    private bool IsCutToRoom => _format.Overflow != TextOverflow.Overflow;

    /// <summary>Lays out a text in a rectangle.</summary>
    public void Arrange(string text, in TextFormat format, Rect area)
    {
        // Must come first: the measuring methods take the characters and the format from the
        // fields that this fills.
        Read(text, format);
        bool wraps = format.Wraps;
        Size = format.SizesItself ? FindSize(area.Size, ref wraps) : format.Size;
        // FindSize leaves the lines of its last probe behind, which may be of a size that was
        // rejected, so they are broken again at the chosen one.
        _wordsAreWhole = BreakLines(Size, area.Width, wraps);
        _fits = LinesFit(area.Size);
        // Only a text that already fits is balanced. Fits breaks with the same values again, so
        // the lines are unchanged when BalanceLines counts them.
        if (format.BalancesLines && wraps && _lines.Count > 1 && Fits(Size, area.Size, wraps))
            BalanceLines(area.Width);

        _shownLineCount = IsCutToRoom ? CountFittingLines(area.Height) : _lines.Count;

        // A text that was meant to be one line is cut at the end of its room rather than after the last whole word.
        if (_shownLineCount == 1 && _lines.Count > 1 && wraps && !format.Wraps)
            BreakLines(Size, area.Width, wraps: false);

        Place(area);
        if (IsCutToRoom)
            CutOverflow(area);
    }

    /// <summary>Returns the size of a text whose lines wrap at <paramref name="width"/>.</summary>
    public Vector2 Measure(string text, in TextFormat format, float width = float.PositiveInfinity)
    {
        Read(text, format);
        // A text that sizes itself is measured at its largest size; no search takes place here.
        Size = format.SizesItself ? format.LargestSize : format.Size;
        // Replaces the lines but places nothing and leaves the fit results alone, so boxes, Bounds
        // and faults need a new Arrange. An infinite width means that no line gets full.
        BreakLines(Size, width, format.Wraps);
        float widest = 0;
        foreach (TextLine line in _lines)
            widest = Math.Max(widest, line.Width);

        // Even an empty text has one line, which would give it a height, so it is set to 0 here.
        return new Vector2(widest, _characters.Count == 0 ? 0 : HeightOfLines());
    }

    /// <summary>Tells what is wrong with the text that <see cref="Arrange"/> has set last.</summary>
    public TextFaults FindFaults()
    {
        TextFaults faults = _wordsAreWhole ? TextFaults.None : TextFaults.SplitWord;
        if (_characters.Exists(static character => character is { Sprite: null, Glyph: 0 } && !IsSpace(character)))
            faults |= TextFaults.MissingGlyph;

        if (_characters.Count > 0 && !_fits)
            faults |= IsCutToRoom ? TextFaults.Cut : TextFaults.LeavesBox;

        // With a largest size of 20 the limit is 14: a text set at 13.5 is reported, one at 14 is
        // not.
        if (_format.SizesItself && Size + Slack < _format.LargestSize * SmallestReadableShare)
            faults |= TextFaults.TooSmall;

        return faults;
    }

    private static bool IsSpace(in TextCharacter character) => character.Sprite is null && Rune.IsWhiteSpace(character.Letter);

    private void Read(string text, in TextFormat format)
    {
        _reader.Read(text, format, _characters);
        _format = format;
    }

    /// <summary>
    /// Binary search over half steps, on the assumption that whatever fits at one size also fits at
    /// a smaller one. If nothing fits, the smallest size is returned. Turns on wrapping for the
    /// caller when the text does not fit unwrapped even at its smallest.
    /// </summary>
    private float FindSize(Vector2 room, ref bool wraps)
    {
        const float step = 0.5f;
        float smallest = Math.Min(_format.SmallestSize, _format.LargestSize);
        int steps = (int)((_format.LargestSize - smallest) / step);
        if (!wraps && !Fits(smallest, room, wraps: false))
            wraps = true;

        int low = 0;
        int high = steps;
        while (low < high)
        {
            // Rounds up, so that low = middle makes progress when only two steps are left;
            // rounding down would loop forever there.
            int middle = (low + high + 1) / 2;
            if (Fits(smallest + (middle * step), room, wraps))
                low = middle;
            else
                high = middle - 1;
        }

        // The steps may end short of the largest size. From 10 to 20.3 there are 20 whole steps,
        // which reach 20, so 20.3 itself is tried last.
        return low == steps && Fits(_format.LargestSize, room, wraps) ? _format.LargestSize : smallest + (low * step);
    }

    /// <summary>Breaks the text again, at the smallest width that needs no further line and splits no word.</summary>
    /// <remarks>Chinese and Japanese lines end between phrases, unless that takes a further line.</remarks>
    private void BalanceLines(float width)
    {
        int lineCount = _lines.Count;
        // Phrases are kept only if that works at the full width without a split word or a further
        // line; otherwise the whole search goes without them.
        bool keepsPhrases = BreakLines(Size, width, wraps: true, keepsPhrases: true) && _lines.Count == lineCount;
        float tooNarrow = 0;
        // Halves the gap between a width that failed and one that works until it is at most a
        // quarter of the font size, such as 5 units at size 20.
        while (width - tooNarrow > Size / 4)
        {
            float middle = (tooNarrow + width) / 2;
            if (BreakLines(Size, middle, wraps: true, keepsPhrases) && _lines.Count == lineCount)
                width = middle;
            else
                tooNarrow = middle;
        }

        // The last probe may have failed, while width still holds the narrowest one that worked.
        BreakLines(Size, width, wraps: true, keepsPhrases);
    }

    /// <summary>
    /// Overwrites the lines, and Size too if no word was split, because LinesFit computes heights
    /// from Size. Callers must set both again afterwards.
    /// </summary>
    private bool Fits(float size, Vector2 room, bool wraps)
    {
        if (!BreakLines(size, room.X, wraps))
            return false;

        Size = size;
        return LinesFit(room);
    }

    private bool LinesFit(Vector2 room)
    {
        foreach (TextLine line in _lines)
        {
            if (line.Width > room.X + Slack)
                return false;
        }

        // A single line may be higher than its room as long as its capitals fit: labels are often drawn tight.
        float height = _lines.Count == 1 ? _format.Font.Face.CapHeight * Size : HeightOfLines();
        return height <= room.Y + Slack;
    }

    /// <summary>
    /// Spacings are hundredths of the font size and ignore the character's own scale: a spacing of
    /// 5 at size 20 adds 1 unit. Word spacing goes to the plain space alone, not to other white
    /// space.
    /// </summary>
    private float WayOf(in TextCharacter character, float size)
    {
        float spacing = _format.CharacterSpacing + (character.Letter.Value == ' ' ? _format.WordSpacing : 0);
        return ((character.Advance * character.Scale) + (spacing / 100)) * size;
    }

    /// <summary>False when a word had to be cut in two.</summary>
    private bool BreakLines(float size, float width, bool wraps, bool keepsPhrases = false)
    {
        _lines.Clear();
        bool wordsAreWhole = true;
        Span<TextCharacter> characters = CollectionsMarshal.AsSpan(_characters);
        int first = 0;
        int lastBreak = -1;
        int lastPhrase = -1;
        float pen = 0;
        for (int i = 0; i < characters.Length; i++)
        {
            ref TextCharacter character = ref characters[i];
            if (character.IsLineEnd)
            {
                // The line end belongs to the line that it closes, so a text that ends in one gets
                // an empty last line.
                AddLine(first, i + 1 - first, size);
                first = i + 1;
                (lastBreak, lastPhrase) = (-1, -1);
                pen = 0;
                continue;
            }

            if (i > first && CanBreak(characters[i - 1], character))
            {
                lastBreak = i;
                if (LineBreaks.EndsPhrase(characters[i - 1].Letter, character.Letter))
                    lastPhrase = i;
            }

            float way = WayOf(character, size);
            // Spaces may hang over the edge, as they do not count towards the width. The first
            // character of a line is accepted however wide it is, so that each line takes at least
            // one and the loop ends.
            bool isFull = wraps && i > first && pen + way > width + Slack && !IsSpace(character);
            if (!isFull)
            {
                pen += way;
                continue;
            }

            wordsAreWhole &= lastBreak > first;
            // Without a break in this line the word is cut right before the character that did not
            // fit.
            int next = lastBreak > first ? lastBreak : i;
            if (keepsPhrases && lastPhrase > first)
                next = lastPhrase;

            AddLine(first, next - first, size);
            first = next;
            (lastBreak, lastPhrase) = (-1, -1);
            pen = 0;
            // The loop's own increment then continues at the first character of the new line,
            // measuring again those that were carried over.
            i = next - 1;
        }

        AddLine(first, characters.Length - first, size);
        return wordsAreWhole;
    }

    /// <summary>
    /// A sprite may be parted from its neighbours on either side, but not from a space after it,
    /// which stays at the end of the line.
    /// </summary>
    private static bool CanBreak(in TextCharacter before, in TextCharacter after)
    {
        if (before.Sprite is not null || after.Sprite is not null)
            return !IsSpace(after);

        return LineBreaks.IsAllowed(before.Letter, after.Letter);
    }

    private void AddLine(int first, int count, float size)
    {
        float pen = 0;
        float width = 0;
        for (int i = first; i < first + count; i++)
        {
            TextCharacter character = _characters[i];
            if (character.IsLineEnd)
                break;

            pen += WayOf(character, size);
            if (!IsSpace(character))
                width = pen;
        }

        _lines.Add(new TextLine(first, count, width, Baseline: 0));
    }

    /// <summary>
    /// The largest character decides how high the line is. An empty line has no characters to ask
    /// and counts as scale 1.
    /// </summary>
    private float ScaleOf(in TextLine line)
    {
        float scale = 0;
        for (int i = line.First; i <= line.Last; i++)
            scale = Math.Max(scale, _characters[i].Scale);

        return scale == 0 ? 1 : scale;
    }

    /// <summary>Returns the height from the top of the first line to the bottom of the last.</summary>
    private float HeightOfLines()
    {
        float height = 0;
        for (int i = 0; i < _lines.Count; i++)
            height += HeightAddedBy(i);

        return height;
    }

    /// <summary>Returns how many lines lie within a height when the first begins at its top, but at least one.</summary>
    private int CountFittingLines(float height)
    {
        float used = HeightAddedBy(0);
        int count = 1;
        // Adds the next line's height while testing it. For heights of 24, 26 and 26 in a room of
        // 60 the sums are 50 and 76, so two lines fit.
        while (count < _lines.Count && (used += HeightAddedBy(count)) <= height + Slack)
            count++;

        return count;
    }

    private float HeightAddedBy(int line) => line == 0 ? LineHeight * ScaleOf(_lines[0]) * Size : StepTo(line);

    /// <summary>Returns the distance from the previous line's baseline to this line's.</summary>
    private float StepTo(int line)
    {
        TextLine before = _lines[line - 1];
        bool endsParagraph = before.Count > 0 && _characters[before.Last].IsLineEnd;
        float spacing = _format.LineSpacing + (endsParagraph ? _format.ParagraphSpacing : 0);
        return ((LineHeight * ScaleOf(_lines[line])) + (spacing / 100)) * Size;
    }

    /// <summary>The link under a point of the text's own space; null for none.</summary>
    public string? LinkAt(Vector2 point)
    {
        foreach (TextCharacter character in _characters)
        {
            // A box is as high as its line of text and as wide as the character's advance, so gaps
            // between the letters of a link also hit it. A negative index means no link.
            if (character.Link >= 0 && character.Box.Contains(point))
                return Links[character.Link];
        }

        return null;
    }

    private void Place(Rect area)
    {
        float baseline = FirstBaseline(area);
        float left = float.MaxValue;
        float right = float.MinValue;
        for (int i = 0; i < _lines.Count; i++)
        {
            if (i > 0)
                baseline -= StepTo(i);

            TextLine line = _lines[i] with { Baseline = baseline };
            _lines[i] = line;
            // When the text is cut, a line that is too wide starts at the left edge. Otherwise it
            // sticks out by its alignment: 140 units centred in 100 begin 20 before the area.
            float width = IsCutToRoom ? Math.Min(line.Width, area.Width) : line.Width;
            float start = area.X + ((area.Width - width) * SideShare());
            PlaceLine(i, start, ExtraPerSpace(line, area.Width));
            if (i >= _shownLineCount)
                continue;

            left = Math.Min(left, start);
            right = Math.Max(right, start + width);
        }

        float top = _lines[0].Baseline + (_format.Font.Face.Ascent * Size);
        float foot = _lines[_shownLineCount - 1].Baseline - (_format.Font.Face.Descent * Size);
        Bounds = Rect.Between(new Vector2(left, foot), new Vector2(right, top));
    }

    private float SideShare()
    {
        if (_format.Alignment.HasFlag(TextAlignment.Center))
            return 0.5f;

        return _format.Alignment.HasFlag(TextAlignment.Right) ? 1 : 0;
    }

    private float FirstBaseline(Rect area)
    {
        FontFace face = _format.Font.Face;
        float scale = ScaleOf(_lines[0]);
        float below = 0;
        for (int i = 1; i < _shownLineCount; i++)
            below += StepTo(i);

        if (_format.Alignment.HasFlag(TextAlignment.Top))
            return area.YMax - (face.Ascent * scale * Size);

        if (_format.Alignment.HasFlag(TextAlignment.Bottom))
            return area.Y + (face.Descent * Size) + below;

        // The eye centres capitals, not the room for accents and tails.
        float capitals = face.CapHeight * scale * Size;
        // Centres the span from the top of the first line's capitals to the last shown baseline.
        // With capitals of 14, one step of 26 and a centre at 50, the baselines are 56 and 30 and
        // the span runs from 30 to 70.
        return area.Center.Y + ((capitals + below) / 2) - capitals;
    }

    /// <summary>
    /// Shares out the room left in a justified line. Lines that end a paragraph or the text keep
    /// their natural spaces. The last character is not counted, since it is usually the space at
    /// the break: "aa bb " with a width of 50 in 55 widens its one inner space by 5.
    /// </summary>
    private float ExtraPerSpace(in TextLine line, float width)
    {
        bool isBroken = line.Count > 0 && line.Last < _characters.Count - 1 && !_characters[line.Last].IsLineEnd;
        if (!isBroken || !_format.Alignment.HasFlag(TextAlignment.Justified))
            return 0;

        int spaces = 0;
        for (int i = line.First; i < line.Last; i++)
            spaces += IsSpace(_characters[i]) ? 1 : 0;

        return spaces == 0 ? 0 : (width - line.Width) / spaces;
    }

    /// <summary>
    /// Writes through the span into the list. It resets visibility as well, so cutting and hiding
    /// have to come afterwards.
    /// </summary>
    private void PlaceLine(int number, float pen, float extraPerSpace)
    {
        TextLine line = _lines[number];
        Span<TextCharacter> characters = CollectionsMarshal.AsSpan(_characters).Slice(line.First, line.Count);
        foreach (ref TextCharacter character in characters)
        {
            bool isSpace = IsSpace(character);
            float way = character.IsLineEnd ? 0 : WayOf(character, Size) + (isSpace ? extraPerSpace : 0);
            character.Size = Size * character.Scale;
            character.Line = number;
            character.Baseline = line.Baseline;
            character.IsVisible = !isSpace;
            character.Box = new Rect(
                pen,
                line.Baseline - (_format.Font.Face.Descent * character.Size),
                way,
                LineHeight * character.Size);
            pen += way;
        }
    }

    private void CutOverflow(Rect area)
    {
        for (int i = 0; i < _shownLineCount; i++)
        {
            // The last shown line is cut even if it is narrow enough, since it has to carry the
            // sign for the lines that are missing below it.
            bool isFollowedByCutLines = i + 1 == _shownLineCount && i + 1 < _lines.Count;
            if (isFollowedByCutLines || _lines[i].Width > area.Width + Slack)
                CutLine(_lines[i], area);
        }

        if (_shownLineCount < _lines.Count)
            Hide(_lines[_shownLineCount].First);
    }

    /// <summary>Ends a line within the area, with a sign that something is missing if the format wants it.</summary>
    private void CutLine(in TextLine line, Rect area)
    {
        if (line.Count == 0)
            return;

        Span<TextCharacter> characters = CollectionsMarshal.AsSpan(_characters).Slice(line.First, line.Count);
        (FontFace face, int glyph) = _format.Font.Find(s_ellipsis);
        bool hasSign = _format.Overflow == TextOverflow.Ellipsis;
        float sign = hasSign ? face.AdvanceOf(glyph) * Size : 0;
        float start = characters[0].Box.X;
        int end = characters.Length - 1;
        // Walks back to the place where the sign ends within the area and does not follow a space.
        // In a room of 100, with letters 12 wide and a sign of 10, seven letters stay and the sign
        // begins at 84. The first character is the limit, however narrow the area.
        while (end > 0 && (characters[end].Box.X - start + sign > area.Width + Slack || IsSpace(characters[end - 1])))
            end--;

        foreach (ref TextCharacter character in characters[end..])
            character.IsVisible = false;

        if (hasSign)
        {
            // The sign takes over an existing character, so indexes and line counts stay valid and
            // it keeps that character's colour and baseline.
            ref TextCharacter last = ref characters[end];
            last.Letter = s_ellipsis;
            last.Sprite = null;
            last.Face = face;
            last.Glyph = glyph;
            last.IsVisible = true;
            last.Box = last.Box with { Width = sign };
        }

        float width = characters[end].Box.X + sign - start;
        // The line is now narrower than when it was placed, so all of it moves to restore its
        // alignment.
        float shift = area.X + ((area.Width - width) * SideShare()) - start;
        foreach (ref TextCharacter character in characters)
            character.Box = character.Box with { X = character.Box.X + shift };
    }

    private void Hide(int first)
    {
        foreach (ref TextCharacter character in CollectionsMarshal.AsSpan(_characters)[first..])
            character.IsVisible = false;
    }
}
