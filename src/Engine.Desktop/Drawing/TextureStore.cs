using System.Collections.Concurrent;
using Engine.Content;
using Engine.Drawing;
using Engine.Loop;
using Microsoft.Xna.Framework.Graphics;
using StbImageSharp;

namespace Engine.Desktop.Drawing;

/// <summary>
/// The textures of pages. They are unpacked on workers and taken over between frames; what has not been seen for long is
/// given up.
/// </summary>
internal sealed class TextureStore(GraphicsDevice device) : IDisposable
{
    private const int FramesBetweenLooks = 30;
    private const int LongestUnseenFrames = 1800;

    /// <summary>A page that was released just before a look gets one frame in which it may be drawn again.</summary>
    private const int ReleasedUnseenFrames = 2;

    private readonly Dictionary<PicturePage, Entry> _textures = [];
    private readonly ConcurrentQueue<(PicturePage Page, PagePixels? Pixels)> _unpacked = new();
    private readonly SemaphoreSlim _arrived = new(0);
    private (PicturePage? Page, Entry? Entry) _last;
    private int _awaited;
    private int _frame;

    /// <summary>True while pages that were asked for are not there yet.</summary>
    public bool IsWaiting => _awaited > 0;

    /// <summary>The texture of a page; null until it is loaded.</summary>
    public Texture2D? Find(PicturePage page)
    {
        if (!ReferenceEquals(_last.Page, page))
            _last = (page, FindEntry(page));

        Entry entry = _last.Entry!;
        entry.LastFrame = _frame;
        page.IsReleased = false;
        return entry.Texture;
    }

    /// <summary>For pages whose pixels are made by whoever draws. They stay until they are removed.</summary>
    public void Add(PicturePage page, Texture2D texture) => _textures[page] = new Entry { Texture = texture, IsKept = true };

    public void Remove(PicturePage page)
    {
        if (_textures.Remove(page, out Entry? entry))
            entry.Texture?.Dispose();

        _last = default;
    }

    /// <summary>Begins a frame: makes textures of everything that workers have unpacked, and gives up old ones.</summary>
    public void BeginFrame()
    {
        TakeOver();
        _frame++;
        if (_frame % FramesBetweenLooks == 0)
            GiveUpUnseen();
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

    private Entry FindEntry(PicturePage page)
    {
        if (_textures.TryGetValue(page, out Entry? entry))
            return entry;

        _awaited++;
        ThreadPool.QueueUserWorkItem(Unpack, page, preferLocal: false);
        return _textures[page] = new Entry();
    }

    private void GiveUpUnseen()
    {
        foreach ((PicturePage page, Entry entry) in _textures)
        {
            int longestUnseen = page.IsReleased ? ReleasedUnseenFrames : LongestUnseenFrames;
            if (!entry.IsKept && entry.Texture is not null && _frame - entry.LastFrame > longestUnseen)
                Remove(page);
        }
    }

    private void TakeOver()
    {
        while (_unpacked.TryDequeue(out var loaded))
        {
            _awaited--;
            if (loaded.Pixels is not { } pixels)
                continue;

            using (pixels)
                _textures[loaded.Page].Texture = Upload(pixels);
        }
    }

    private Texture2D Upload(PagePixels pixels)
    {
        var texture = new Texture2D(device, pixels.Width, pixels.Height, pixels.Levels.Count > 1, SurfaceFormat.Color);
        for (int i = 0; i < pixels.Levels.Count; i++)
            texture.SetData(i, null, pixels.Pixels, pixels.Levels[i].Start, pixels.Levels[i].Length);

        return texture;
    }

    private void Unpack(PicturePage page)
    {
        PagePixels? pixels = null;
        try
        {
            pixels = page.LoadPixels() ?? Decode(page);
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
        var pixels = new PagePixels(image.Width, image.Height);
        Premultiply(image.Data, pixels.Pixels);
        MipLevels.Fill(pixels);
        return pixels;
    }

    private static void Premultiply(ReadOnlySpan<byte> straight, Span<byte> premultiplied)
    {
        for (int at = 0; at < straight.Length; at += 4)
        {
            int alpha = straight[at + 3];
            for (int channel = 0; channel < 3; channel++)
                premultiplied[at + channel] = (byte)(((straight[at + channel] * alpha) + 127) / 255);

            premultiplied[at + 3] = (byte)alpha;
        }
    }

    private sealed class Entry
    {
        public Texture2D? Texture { get; set; }

        public bool IsKept { get; init; }

        public int LastFrame { get; set; }
    }
}
