using Engine.Content;

namespace Engine.Drawing;

/// <summary>Pixels that drawing loads as one texture, when it first needs them.</summary>
public sealed class PicturePage
{
    private readonly Func<Stream>? _open;
    private readonly Func<bool, PagePixels>? _load;

    /// <summary>A picture file, PNG or JPEG.</summary>
    public PicturePage(string name, int width, int height, Func<Stream> open)
        : this(name, width, height)
    {
        _open = open;
    }

    /// <summary>Pixels that are ready for the graphics card. A worker loads them, at half size if it passes true.</summary>
    public PicturePage(string name, int width, int height, Func<bool, PagePixels> load)
        : this(name, width, height)
    {
        _load = load;
    }

    private PicturePage(string name, int width, int height)
    {
        Name = name;
        Width = width;
        Height = height;
    }

    public string Name { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Whether its pictures have at least twice the pixels that they cover on a screen 1080 pixels wide.</summary>
    public bool IsOversized { get; init; }

    /// <summary>True lets the painter free the texture without waiting. The painter clears it when it draws the page.</summary>
    public bool IsReleased { get; set; }

    /// <summary>The picture file; null when the page has ready pixels.</summary>
    public Stream? OpenFile() => _open?.Invoke();

    /// <summary>The ready pixels; null when the page is a picture file.</summary>
    public PagePixels? LoadPixels(bool atHalfSize = false) => _load?.Invoke(atHalfSize);
}
