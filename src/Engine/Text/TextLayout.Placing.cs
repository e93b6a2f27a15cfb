/*
 * Gives lines and their characters a position within an area, then hides what does not fit. Place
 * works from the first line down, with y growing upwards: it stores each baseline and lets
 * PlaceLine write the characters' boxes. CutOverflow and CutLine read those baselines and boxes,
 * so they can only run after Place. Characters are changed in place and hidden rather than
 * removed, which keeps the index ranges of the lines valid.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;
using Engine.Values;

namespace Engine.Text;

public sealed partial class TextLayout
{
    private static readonly Rune s_ellipsis = new('…');

    /// <summary>The link under a point of the text's own space; null for none.</summary>
    public string? LinkAt(Vector2 point)
    {
        foreach (TextCharacter character in _characters)
        {
            if (character.Link >= 0 && character.Box.Contains(point))
                return Links[character.Link];
        }

        return null;
    }

    /// <summary>
    /// Needs at least one line, because the first one sets the upper edge of Bounds.
    /// </summary>
    private void Place(Rect area)
    {
        float baseline = FirstBaseline(area);
        float left = float.MaxValue;
        float right = float.MinValue;
        for (int i = 0; i < _lines.Count; i++)
        {
            if (i > 0)
                baseline -= StepTo(i);

            // The line has to be stored before PlaceLine runs, which reads the baseline back from
            // the list.
            TextLine line = _lines[i] with { Baseline = baseline };
            _lines[i] = line;
            // The free width is shared out by SideShare: with 40 units left over, a centred line
            // starts 20 in and a right-aligned one 40 in.
            float start = area.X + ((area.Width - line.Width) * SideShare());
            PlaceLine(i, start, ExtraPerSpace(line, area.Width));
            left = Math.Min(left, start);
            right = Math.Max(right, start + line.Width);
        }

        float top = _lines[0].Baseline + (_format.Font.Face.Ascent * Size);
        float foot = baseline - (_format.Font.Face.Descent * Size);
        Bounds = Rect.Between(new Vector2(left, foot), new Vector2(right, top));
    }

    private float SideShare()
    {
        if (_format.Alignment.HasFlag(TextAlignment.Center))
            return 0.5f;

        return _format.Alignment.HasFlag(TextAlignment.Right) ? 1 : 0;
    }

    /// <summary>
    /// Finds the baseline of the first line from the vertical alignment; "below" is the distance
    /// from there down to the last baseline.
    /// </summary>
    private float FirstBaseline(Rect area)
    {
        FontFace face = _format.Font.Face;
        float scale = ScaleOf(_lines[0]);
        float below = 0;
        for (int i = 1; i < _lines.Count; i++)
            below += StepTo(i);

        if (_format.Alignment.HasFlag(TextAlignment.Top))
            return area.YMax - (face.Ascent * scale * Size);

        if (_format.Alignment.HasFlag(TextAlignment.Bottom))
            return area.Y + (face.Descent * Size) + below;

        // The eye centres capitals, not the room for accents and tails.
        float capitals = face.CapHeight * scale * Size;
        // Centres the span from the top of the first capitals to the last baseline. With a centre
        // at 50, capitals of 14 and 30 below, the baseline is 50 + 22 - 14 = 58, so the span runs
        // from 72 to 28.
        return area.Center.Y + ((capitals + below) / 2) - capitals;
    }

    private float ExtraPerSpace(in TextLine line, float width)
    {
        // Only a line that was broken for its length is stretched, not one that ends the text or
        // stops at a line end.
        bool isBroken = line.Count > 0 && line.Last < _characters.Count - 1 && !_characters[line.Last].IsLineEnd;
        if (!isBroken || !_format.Alignment.HasFlag(TextAlignment.Justified))
            return 0;

        // The line's last character is left out of the count, so a space at the break takes no
        // share.
        int spaces = 0;
        for (int i = line.First; i < line.Last; i++)
            spaces += IsSpace(_characters[i]) ? 1 : 0;

        // A line of 270 in a width of 300 with 3 counted spaces widens each by 10; a line without
        // spaces stays as it is.
        return spaces == 0 ? 0 : (width - line.Width) / spaces;
    }

    private void PlaceLine(int number, float pen, float extraPerSpace)
    {
        TextLine line = _lines[number];
        // The span reaches into the list's own storage, so assignments through the ref persist;
        // the list must not grow or shrink meanwhile.
        Span<TextCharacter> characters = CollectionsMarshal.AsSpan(_characters).Slice(line.First, line.Count);
        foreach (ref TextCharacter character in characters)
        {
            bool isSpace = IsSpace(character);
            float way = character.IsLineEnd ? 0 : WayOf(character, Size) + (isSpace ? extraPerSpace : 0);
            character.Size = Size * character.Scale;
            character.Line = number;
            character.Baseline = line.Baseline;
            character.IsVisible = !isSpace;
            // Uses the format's main face even for letters from a fallback font, so characters of
            // one size get cells of equal height.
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
        for (int i = 0; i < _lines.Count; i++)
        {
            TextLine line = _lines[i];
            // Looks one line ahead: when the next baseline falls below the area, this line is the
            // last to show and takes the sign. The first line is kept whatever its height.
            if (i + 1 < _lines.Count && _lines[i + 1].Baseline < area.Y - Slack)
            {
                CutLine(line, area);
                Hide(line.Last + 1);
                return;
            }

            if (line.Width > area.Width + Slack)
                CutLine(line, area);
        }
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
        // Steps back until the sign fits at the left edge of the character it replaces, and past
        // spaces so that it follows a letter. It stops at 0, so a very narrow area still shows the
        // sign.
        while (end > 0 && (characters[end].Box.X - start + sign > area.Width + Slack || IsSpace(characters[end - 1])))
            end--;

        foreach (ref TextCharacter character in characters[end..])
            character.IsVisible = false;

        if (hasSign)
        {
            // The sign takes over an existing character, since inserting one would shift the
            // indices that later lines hold.
            ref TextCharacter last = ref characters[end];
            last.Letter = s_ellipsis;
            last.Sprite = null;
            last.Face = face;
            last.Glyph = glyph;
            last.IsVisible = true;
            last.Box = last.Box with { Width = sign };
        }

        float width = characters[end].Box.X + sign - start;
        // The shorter line is aligned anew: start is subtracted because the boxes already hold
        // their old position.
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
