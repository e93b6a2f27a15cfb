using System.Collections.Concurrent;
using Engine.Content;
using Engine.Drawing;
using Engine.Loop;
using Microsoft.Xna.Framework.Graphics;
using StbImageSharp;
using XnaRectangle = Microsoft.Xna.Framework.Rectangle;

namespace Engine.Desktop.Drawing;

/// <summary>The textures of pages. They are unpacked on workers and taken over between frames.</summary>
/// <remarks>
/// A page is loaded at half size, in a quarter of the memory, until one of its sprites is drawn large enough to need more.
/// A texture is given up when it has not been seen for long. While all of them exceed a budget, that happens much sooner,
/// beginning with the one that was seen longest ago.
/// </remarks>
internal sealed class TextureStore(GraphicsDevice device) : IDisposable
{
    private const int FramesBetweenLooks = 15;
    private const int ShortestUnseenFrames = 60;
    private const int LongestUnseenFrames = 1800;
    private const long LeastBudgetBytes = 40 << 20;
    private const int BudgetBytesPerScreenPixel = 80;
    private const int StripBytes = 1 << 18;

    /// <summary>A modal needs fewer pages at once.</summary>
    private const int LeastPagesOfScreen = 6;

    /// <summary>Up to this width of the screen, an oversized page stays at half size even for its enlarged glows.</summary>
    private const int WidestSmallScreen = 640;

    /// <summary>A page that was released just before a look gets one frame in which it may be drawn again.</summary>
    private const int ReleasedUnseenFrames = 2;

    private readonly Dictionary<PicturePage, Entry> _textures = [];
    private readonly ConcurrentQueue<(PicturePage Page, PagePixels? Pixels)> _unpacked = new();
    private readonly SemaphoreSlim _arrived = new(0);

    /// <summary>The framework uploads only from arrays, so pixels pass through this one, some rows at a time.</summary>
    private readonly byte[] _strip = new byte[StripBytes];

    private (PicturePage? Page, Entry? Entry) _last;
    private int _screenWidth;
    private int _awaited;
    private int _frame;

    /// <summary>True while pages that were asked for are not there yet.</summary>
    public bool IsWaiting => _awaited > 0;

    /// <summary>True after a frame that lacked so many pages that the screen must have changed.</summary>
    public bool IsScreenNew { get; private set; }

    /// <summary>The texture of a page; null until it is loaded.</summary>
    public Texture2D? Find(PicturePage page)
    {
        Entry entry = EntryOf(page);
        entry.LastFrame = _frame;
        page.IsReleased = false;
        return entry.Texture;
    }

    public bool Has(PicturePage page) => EntryOf(page).Texture is not null;

    /// <summary>Whether the page gets by without its largest level unless <see cref="RequireFullSize"/> is called.</summary>
    public bool MayNeedFullSize(PicturePage page) =>
        !(page.IsOversized && _screenWidth <= WidestSmallScreen) && EntryOf(page) is { IsKept: false, NeedsFullSize: false };

    /// <summary>Has the page loaded with its largest level. Until that arrives, a half-size texture stays in use.</summary>
    public void RequireFullSize(PicturePage page) => EntryOf(page).NeedsFullSize = true;

    /// <summary>Registers a texture that the caller fills. It stays loaded until it is removed.</summary>
    public void Add(PicturePage page, Texture2D texture) => _textures[page] = new Entry { Texture = texture, IsKept = true };

    public void Remove(PicturePage page)
    {
        if (_textures.Remove(page, out Entry? entry))
            entry.Texture?.Dispose();

        _last = default;
    }

    /// <summary>Begins a frame: makes textures of everything that workers have unpacked, and gives up old ones.</summary>
    public void BeginFrame(int screenWidth, int screenHeight)
    {
        _screenWidth = screenWidth;
        TakeOver();
        _frame++;
        if (_frame % FramesBetweenLooks == 0)
            GiveUpUnseen(Math.Max(LeastBudgetBytes, (long)screenWidth * screenHeight * BudgetBytesPerScreenPixel));
    }

    /// <summary>Ends a frame: lets workers unpack the pages that it lacked, now that their sizes are known.</summary>
    public void EndFrame()
    {
        int awaited = _awaited;
        foreach ((PicturePage page, Entry entry) in _textures)
        {
            bool isLacking = !entry.HasLoaded || (entry.IsHalved && entry.NeedsFullSize);
            if (isLacking && !entry.IsKept && !entry.IsLoading)
                Load(page, entry);
        }

        IsScreenNew = _awaited - awaited >= LeastPagesOfScreen;
    }

    /// <summary>Holds the frame until every page is there: better than a first picture with holes.</summary>
    public void WaitForAll()
    {
        while (IsWaiting)
        {
            _arrived.Wait();
            TakeOver();
        }
    }

    public void Dispose()
    {
        foreach (Entry entry in _textures.Values)
            entry.Texture?.Dispose();
    }

    private Entry EntryOf(PicturePage page)
    {
        if (!ReferenceEquals(_last.Page, page))
            _last = (page, _textures.TryGetValue(page, out Entry? known) ? known : _textures[page] = new Entry());

        return _last.Entry!;
    }

    private void Load(PicturePage page, Entry entry)
    {
        bool atHalfSize = !entry.NeedsFullSize;
        entry.IsLoading = true;
        _awaited++;
        ThreadPool.QueueUserWorkItem(_ => Unpack(page, atHalfSize));
    }

    private void GiveUpUnseen(long budgetBytes)
    {
        foreach ((PicturePage page, Entry entry) in _textures)
        {
            if (page.IsReleased && entry.CanBeGivenUp && _frame - entry.LastFrame > ReleasedUnseenFrames)
                Remove(page);
        }

        long bytes = _textures.Values.Sum(static entry => entry.Bytes);
        while (FindLongestUnseen() is { } page)
        {
            Entry entry = _textures[page];
            if (_frame - entry.LastFrame <= (bytes > budgetBytes ? ShortestUnseenFrames : LongestUnseenFrames))
                return;

            bytes -= entry.Bytes;
            Remove(page);
        }
    }

    private PicturePage? FindLongestUnseen()
    {
        (PicturePage? Page, int Frame) oldest = (null, int.MaxValue);
        foreach ((PicturePage page, Entry entry) in _textures)
        {
            if (entry.CanBeGivenUp && entry.LastFrame < oldest.Frame)
                oldest = (page, entry.LastFrame);
        }

        return oldest.Page;
    }

    private void TakeOver()
    {
        while (_unpacked.TryDequeue(out var loaded))
        {
            _awaited--;
            Entry entry = _textures[loaded.Page];
            entry.IsLoading = false;
            entry.HasLoaded = true;
            using PagePixels? pixels = loaded.Pixels;
            entry.IsHalved = pixels?.Width < loaded.Page.Width;
            if (pixels is null)
                continue;

            entry.Texture?.Dispose();
            entry.Texture = Upload(pixels);
            entry.Bytes = pixels.Pixels.Length;
        }
    }

    private Texture2D Upload(PagePixels pixels)
    {
        var texture = new Texture2D(device, pixels.Width, pixels.Height, pixels.Levels.Count > 1, SurfaceFormat.Color);
        for (int i = 0; i < pixels.Levels.Count; i++)
        {
            PageLevel level = pixels.Levels[i];
            int rowBytes = level.Width * sizeof(uint);
            int stripRows = StripBytes / rowBytes;
            for (int top = 0; top < level.Height; top += stripRows)
            {
                int rows = Math.Min(stripRows, level.Height - top);
                pixels.Pixels.Slice(level.Start + (top * rowBytes), rows * rowBytes).CopyTo(_strip);
                texture.SetData(i, new XnaRectangle(0, top, level.Width, rows), _strip, 0, rows * rowBytes);
            }
        }

        return texture;
    }

    private void Unpack(PicturePage page, bool atHalfSize)
    {
        PagePixels? pixels = null;
        try
        {
            pixels = page.LoadPixels(atHalfSize) ?? Decode(page);
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure, page.Name);
        }

        _unpacked.Enqueue((page, pixels));
        _arrived.Release();
    }

    private static PagePixels Decode(PicturePage page)
    {
        using Stream file = page.OpenFile() ?? throw new InvalidDataException($"Page '{page.Name}' has no pixels");
        ImageResult image = ImageResult.FromStream(file, ColorComponents.RedGreenBlueAlpha);
        return PagePixels.From(image.Width, image.Height, image.Data);
    }

    private sealed class Entry
    {
        public Texture2D? Texture { get; set; }

        public bool IsKept { get; init; }

        public bool IsLoading { get; set; }

        /// <summary>True also after a failure, which is not tried again.</summary>
        public bool HasLoaded { get; set; }

        public bool NeedsFullSize { get; set; }

        public bool IsHalved { get; set; }

        public long Bytes { get; set; }

        public int LastFrame { get; set; }

        public bool CanBeGivenUp => !IsKept && !IsLoading && Texture is not null;
    }
}
