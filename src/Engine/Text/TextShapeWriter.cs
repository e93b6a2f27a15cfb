/*
 * Writes the visible characters of a layout into a shape as textured quads, in up to three passes
 * from back to front. Each pass walks all characters, picks a colour and adds either a sprite or a
 * letter, whose picture is looked up in pixels and placed in the layout's units. Letters may be
 * cut into bands for a gradient and are then slanted; changes to single characters are applied
 * last, to just the vertices that were added for them. The layout must have been arranged before,
 * as boxes, baselines and sizes are taken from it.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Values;

namespace Engine.Text;

/// <summary>Turns a laid-out text into triangles: first all drop shadows, then all outlines, then the glyphs.</summary>
internal readonly struct TextShapeWriter(
    DrawShape shape,
    IGlyphSheet glyphs,
    PixelGrid grid,
    TextLayout layout,
    Tint color)
{
    private const float BoldShare = 0.02f;
    private const float Slant = 0.2f;

    public void Write(TextInk ink, TextGradient? gradient, List<CharacterChange> changes)
    {
        bool hasOutline = ink.OutlineWidth > 0;
        // The shadow is grown by the outline's width so that it matches the outlined letter, and
        // moves down because y points up.
        if (ink.Drop > 0)
            WriteLayer(ink.OutlineWidth, new Vector2(0, -ink.Drop), ink.DropColor ?? ink.OutlineColor, null, changes);

        if (hasOutline)
            WriteLayer(ink.OutlineWidth, default, ink.OutlineColor, null, changes);

        WriteLayer(outline: 0, default, null, gradient, changes);
    }

    /// <summary>
    /// A null layerColor marks the fill pass, the one that draws sprites and uses the characters'
    /// own colours.
    /// </summary>
    private void WriteLayer(
        float outline,
        Vector2 shift,
        Tint? layerColor,
        TextGradient? gradient,
        List<CharacterChange> changes)
    {
        ReadOnlySpan<TextCharacter> characters = layout.Characters;
        for (int i = 0; i < characters.Length; i++)
        {
            ref readonly TextCharacter character = ref characters[i];
            if (!character.IsVisible || (character.Sprite is not null && layerColor is not null))
                continue;

            int firstVertex = shape.Vertices.Length;
            Tint tint = layerColor ?? character.Color ?? color;
            // Applies in each pass, so a faded letter fades its shadow and outline too.
            if (character.Alpha is { } alpha)
                tint = tint.WithAlpha(tint.A * alpha);

            if (character.Sprite is { } sprite)
                shape.AddSprite(sprite, character.Box);
            else
                WriteLetter(character, outline, shift, tint, gradient);

            if (changes.Count > 0)
                Change(i, shape.Vertices[firstVertex..], layerColor is null, changes);
        }
    }

    private void WriteLetter(in TextCharacter character, float outline, Vector2 shift, Tint tint, TextGradient? gradient)
    {
        float pixels = grid.PixelsPerUnit;
        // Thickening is added to the outline as growth of the glyph: 2 % of the size, or 1 unit at
        // size 50.
        float grown = outline + (character.IsThickened ? character.Size * BoldShare : 0);
        Vector2 pen = new Vector2(character.Box.X, character.Baseline) + shift;
        Vector2 start = ToPixel(pen, out int quarter);
        GlyphPicture picture = glyphs.Find(character.Face!, character.Glyph, character.Size * pixels, grown * pixels, quarter);
        if (picture.Page is not { } page)
            return;

        Rect place = Rect.Between((start + picture.Box.Min) / pixels, (start + picture.Box.Max) / pixels);
        int firstVertex = shape.Vertices.Length;
        if (gradient is null)
            shape.AddQuad(page, place, picture.Uv, DrawVertex.Pack(tint));
        else
            WriteGradient(page, place, picture.Uv, tint, gradient, character);

        if (!character.IsSlanted)
            return;

        // Shifts each vertex by its height above the baseline, which itself stays put: 10 units up
        // move 2 to the right, and tails move left. This covers the bands of a gradient as well.
        foreach (ref DrawVertex vertex in shape.Vertices[firstVertex..])
            vertex.Position.X += (vertex.Position.Y - pen.Y) * Slant;
    }

    /// <summary>The whole pixel that a letter starts on, and how many quarters of a pixel it lies further right.</summary>
    private Vector2 ToPixel(Vector2 pen, out int quarter)
    {
        quarter = 0;
        Vector2 exact = pen * grid.PixelsPerUnit;
        if (!grid.IsUpright)
            return exact;

        // The origin is added for rounding and taken off again, so letters snap to the grid's
        // pixels rather than to the text's own. An x of 10.3 becomes pixel 10 and quarter 1; 10.9
        // rounds up to pixel 11 and quarter 0.
        exact += grid.Origin;
        float column = MathF.Floor((exact.X * 4) + 0.5f) / 4;
        float whole = MathF.Floor(column);
        quarter = (int)((column - whole) * 4);
        return new Vector2(whole, MathF.Floor(exact.Y + 0.5f)) - grid.Origin;
    }

    /// <summary>Cuts the letter where the change of colour begins and where it ends.</summary>
    private void WriteGradient(
        PicturePage page, Rect place, Rect uv, Tint tint, TextGradient gradient, in TextCharacter character)
    {
        float capitals = character.Face!.CapHeight * character.Size;
        // Start is a share of the capital height, counted from its top: at 0.25 and capitals of 20
        // the change begins 15 above the baseline and ends on it.
        float start = character.Baseline + (capitals * (1 - gradient.Start));
        float end = character.Baseline;
        uint top = DrawVertex.Pack(tint * gradient.Top);
        uint foot = DrawVertex.Pack(tint * gradient.Foot);

        WriteBand(page, place, uv, start, float.MaxValue, top, top);
        WriteBand(page, place, uv, end, start, top, foot);
        WriteBand(page, place, uv, float.MinValue, end, foot, foot);
    }

    private void WriteBand(PicturePage page, Rect place, Rect uv, float from, float to, uint top, uint foot)
    {
        float low = Math.Max(place.Y, from);
        float high = Math.Min(place.YMax, to);
        if (high <= low)
            return;

        // A letter that ends within the change takes only its part of it.
        uint upper = Mix(foot, top, from, to, high);
        uint lower = Mix(foot, top, from, to, low);
        // The picture's v runs downwards while y runs upwards. For a place from 0 to 10 and a v
        // from 0 to 1, the band from 2 to 6 takes v from 0.4 to 0.8.
        float v = uv.YMax - (uv.Height * (high - place.Y) / place.Height);
        float height = uv.Height * (high - low) / place.Height;
        shape.AddQuad(page, new Rect(place.X, low, place.Width, high - low), new Rect(uv.X, v, uv.Width, height), upper, lower);
    }

    private static uint Mix(uint foot, uint top, float from, float to, float at)
    {
        // The outer bands pass equal colours and leave here, which keeps their unbounded limits
        // out of the division below.
        if (foot == top)
            return top;

        float share = Math.Clamp((at - from) / (to - from), 0, 1);
        uint mixed = 0;
        // Mixes each of the four packed bytes by itself; adding 0.5 rounds to the nearest value.
        for (int bit = 0; bit < 32; bit += 8)
        {
            float low = (foot >> bit) & 0xff;
            float high = (top >> bit) & 0xff;
            mixed |= (uint)(low + ((high - low) * share) + 0.5f) << bit;
        }

        return mixed;
    }

    private static void Change(
        int character,
        Span<DrawVertex> vertices,
        bool isFill,
        List<CharacterChange> changes)
    {
        // Several changes to one character take effect in list order, each moving what the one
        // before left. A colour replaces the fill entirely, gradient and alpha included, and
        // leaves shadow and outline as they are.
        foreach ((int changed, Matrix4x4 move, Tint? color) in changes)
        {
            if (changed != character)
                continue;

            foreach (ref DrawVertex vertex in vertices)
            {
                vertex.Position = Vector3.Transform(vertex.Position, move);
                if (isFill && color is { } tint)
                    vertex.Color = DrawVertex.Pack(tint);
            }
        }
    }
}
