/*
 * Packs drawn pictures into as few rows and pages as a simple row scheme allows and turns the
 * pages into bytes. Add sorts a group of pictures and sends each to a page of its own or to the
 * current row; both ways end in Place, which notes the position, grows the page's used size and
 * copies the pixels. PackPages then crops each page to its used size, adds mip levels and packs
 * it, so it belongs after the last Add. The lists of pages and used sizes run in parallel and
 * share their indices.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Engine.Content;
using SkiaSharp;

namespace Tilewind.ContentBuilder.Pictures;

/// <summary>Lays pictures on pages, row by row from the highest down; very large ones get a page of their own.</summary>
public sealed class AtlasPacker
{
    public const int PageSize = 2048;

    private const int LargestShared = PageSize / 2;

    // The edge of each picture is repeated around it: smooth sampling and small mip levels then never show a neighbour.
    private const int Margin = 4;

    private readonly List<SKBitmap> _pages = [];
    private readonly List<SKSizeI> _usedSizes = [];
    private readonly List<PictureInfo> _places = [];
    /// <summary>
    /// The page that takes rows at present; -1 while the current call of Add has none.
    /// </summary>
    private int _sharedPage = -1;
    private int _x;
    private int _y;
    private int _rowHeight;

    public IReadOnlyList<PictureInfo> Places => _places;

    public IEnumerable<Vector2> PageSizes => _usedSizes.Select(size => new Vector2(size.Width, size.Height));

    /// <summary>Lays the pictures on new pages, which hold no pictures of other calls.</summary>
    public void Add(IEnumerable<DrawnPicture> pictures)
    {
        // The old row position may stay as it is, because AddToRow resets it when it opens a page.
        _sharedPage = -1;
        // Falling heights waste little space in a row. The name settles ties, so that pictures
        // drawn in parallel still land in a repeatable order.
        var sorted = pictures
            .OrderByDescending(picture => picture.Pixels.Height)
            .ThenBy(picture => picture.Name, StringComparer.Ordinal);
        foreach (var picture in sorted)
        {
            if (Math.Max(picture.Pixels.Width, picture.Pixels.Height) > LargestShared)
                AddAlone(picture);
            else
                AddToRow(picture);
        }
    }

    /// <summary>The packed pages in order.</summary>
    public IReadOnlyList<byte[]> PackPages()
    {
        var packed = new byte[_pages.Count][];
        Parallel.For(0, packed.Length, page =>
        {
            using var pixels = new PagePixels(_usedSizes[page].Width, _usedSizes[page].Height);
            int rowBytes = pixels.Width * sizeof(uint);
            // Copies row by row, because a row of the full page can be longer than a row of its
            // used part.
            for (int y = 0; y < pixels.Height; y++)
                _pages[page].GetPixelSpan().Slice(y * _pages[page].RowBytes, rowBytes).CopyTo(pixels.Pixels[(y * rowBytes)..]);

            MipLevels.Fill(pixels);
            packed[page] = pixels.Pack();
        });
        return packed;
    }

    private void AddAlone(DrawnPicture picture)
    {
        int page = NewPage(Aligned(picture.Pixels.Width + 2 * Margin), Aligned(picture.Pixels.Height + 2 * Margin));
        Place(picture, page, Margin, Margin);
    }

    private void AddToRow(DrawnPicture picture)
    {
        // A width of 50 becomes 50 + 2 * 4 = 58 and is rounded up to 60.
        int width = Aligned(picture.Pixels.Width + 2 * Margin);
        int height = Aligned(picture.Pixels.Height + 2 * Margin);
        if (_x + width > PageSize)
        {
            _x = 0;
            _y += _rowHeight;
            _rowHeight = 0;
        }
        // A fresh page has room for whatever arrives here: a side of at most 1024 takes up at most
        // 1032 of the 2048 pixels.
        if (_sharedPage < 0 || _y + height > PageSize)
        {
            _sharedPage = NewPage(PageSize, PageSize);
            _x = 0;
            _y = 0;
            _rowHeight = 0;
        }

        Place(picture, _sharedPage, _x + Margin, _y + Margin);
        _x += width;
        _rowHeight = Math.Max(_rowHeight, height);
    }

    private int NewPage(int width, int height)
    {
        _pages.Add(DrawnPicture.NewPixels(width, height));
        _usedSizes.Add(SKSizeI.Empty);
        return _pages.Count - 1;
    }

    private void Place(DrawnPicture picture, int page, int left, int top)
    {
        _places.Add(picture.Describe(page, left, top));
        _usedSizes[page] = new SKSizeI(
            Math.Max(_usedSizes[page].Width, Aligned(left + picture.Pixels.Width + Margin)),
            Math.Max(_usedSizes[page].Height, Aligned(top + picture.Pixels.Height + Margin)));
        CopyWithEdge(picture.Pixels, _pages[page], left, top);
    }

    private static void CopyWithEdge(SKBitmap picture, SKBitmap page, int left, int top)
    {
        var source = MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan());
        var target = MemoryMarshal.Cast<byte, uint>(page.GetPixelSpan());
        for (int y = -Margin; y < picture.Height + Margin; y++)
        {
            // Rows above and below the picture are clamped to its first and last row, which fills
            // the margin there. Counting in whole pixels relies on bitmaps whose rows have no
            // padding, as those of four bytes per pixel from NewPixels.
            var from = source.Slice(Math.Clamp(y, 0, picture.Height - 1) * picture.Width, picture.Width);
            var to = target.Slice((top + y) * page.Width + left - Margin, picture.Width + 2 * Margin);
            to[..Margin].Fill(from[0]);
            from.CopyTo(to[Margin..]);
            to[^Margin..].Fill(from[^1]);
        }
    }

    // Places that are multiples of 4 keep the edges sharp down to a quarter of the size.
    private static int Aligned(int length) => (length + 3) & ~3;
}
