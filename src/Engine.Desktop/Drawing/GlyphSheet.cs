using Engine.Drawing;
using Engine.Text;
using Engine.Values;
using Microsoft.Xna.Framework.Graphics;
using static StbTrueTypeSharp.StbTrueType;
using XnaRectangle = Microsoft.Xna.Framework.Rectangle;

namespace Engine.Desktop.Drawing;

/// <summary>Letters in the sizes they have on the screen, white, so that the tint gives them their colour.</summary>
internal sealed unsafe class GlyphSheet(GraphicsDevice device, TextureStore textures) : IGlyphSheet
{
    private const int PageSize = 1024;
    private const int Gap = 2;
    private const int MostPages = 8;
    private const int MostPagesAfterChange = 2;

    private readonly Dictionary<Key, GlyphPicture> _pictures = [];
    private readonly Dictionary<FontFace, stbtt_fontinfo?> _fonts = [];
    private readonly List<PicturePage> _pages = [];
    private int _x;
    private int _y;
    private int _rowHeight;

    public int Version { get; private set; }

    /// <summary>
    /// Drops all pages if there are too many, since sizes that are no longer drawn fill them up. Call it between frames.
    /// </summary>
    /// <param name="isScreenNew">
    /// True allows fewer pages, because a new screen needs other letters anyway, and a cover hides the longer frame.
    /// </param>
    public void BeginFrame(bool isScreenNew)
    {
        if (_pages.Count <= (isScreenNew ? MostPagesAfterChange : MostPages))
            return;

        foreach (PicturePage page in _pages)
            textures.Remove(page);

        _pages.Clear();
        _pictures.Clear();
        Version++;
    }

    public GlyphPicture Find(FontFace face, int glyph, float pixelSize, float outlinePixels, int quarter)
    {
        // A quarter of a pixel more or less is not seen, and saves most of the copies.
        var key = new Key(face, glyph, (int)MathF.Round(pixelSize * 4), (int)MathF.Round(outlinePixels * 4), quarter);
        if (!_pictures.TryGetValue(key, out GlyphPicture picture))
            _pictures[key] = picture = Draw(face, glyph, key.Size / 4f, key.Outline / 4f, quarter / 4f);

        return picture;
    }

    private GlyphPicture Draw(FontFace face, int glyph, float size, float outline, float shift)
    {
        if (FontOf(face) is not { } font)
            return default;

        float scale = stbtt_ScaleForMappingEmToPixels(font, size);
        int left, top, right, foot;
        stbtt_GetGlyphBitmapBoxSubpixel(font, glyph, scale, scale, shift, 0, &left, &top, &right, &foot);
        if (right <= left || foot <= top)
            return default;

        int margin = outline > 0 ? (int)MathF.Ceiling(outline) + 1 : 1;
        int width = right - left + (2 * margin);
        int height = foot - top + (2 * margin);
        if (Math.Max(width, height) + (2 * Gap) > PageSize)
            return default;

        var coverage = new byte[width * height];
        fixed (byte* pixels = coverage)
        {
            byte* inner = pixels + (margin * width) + margin;
            stbtt_MakeGlyphBitmapSubpixel(font, inner, right - left, foot - top, width, scale, scale, shift, 0, glyph);
        }

        if (outline > 0)
            GlyphOutline.Grow(coverage, width, height, outline);

        // The library counts downwards from the baseline.
        var box = new Rect(left - margin, -(foot + margin), width, height);
        return Store(coverage, width, height, box);
    }

    private GlyphPicture Store(byte[] coverage, int width, int height, Rect box)
    {
        if (_x + width + Gap > PageSize)
        {
            _x = Gap;
            _y += _rowHeight + Gap;
            _rowHeight = 0;
        }

        if (_pages.Count == 0 || _y + height + Gap > PageSize)
            AddPage();

        PicturePage page = _pages[^1];
        textures.Find(page)!.SetData(0, new XnaRectangle(_x, _y, width, height), coverage, 0, coverage.Length);
        var uv = new Rect((float)_x / PageSize, (float)_y / PageSize, (float)width / PageSize, (float)height / PageSize);
        _x += width + Gap;
        _rowHeight = Math.Max(_rowHeight, height);
        return new GlyphPicture(page, uv, box);
    }

    private void AddPage()
    {
        var page = new PicturePage("letters", PageSize, PageSize, static () => Stream.Null);
        textures.Add(page, new Texture2D(device, PageSize, PageSize, mipmap: false, SurfaceFormat.Alpha8));
        _pages.Add(page);
        _x = Gap;
        _y = Gap;
        _rowHeight = 0;
    }

    private stbtt_fontinfo? FontOf(FontFace face)
    {
        if (_fonts.TryGetValue(face, out stbtt_fontinfo? known))
            return known;

        return _fonts[face] = face is FontFile file ? CreateFont(file.Data, 0) : null;
    }

    private readonly record struct Key(FontFace Face, int Glyph, int Size, int Outline, int Quarter);
}
