namespace Engine.Drawing;

/// <summary>Pixels that drawing loads as one texture, when it first needs them.</summary>
public sealed class PicturePage(string name, int width, int height, Func<Stream> open)
{
    public string Name { get; } = name;

    public int Width { get; } = width;

    public int Height { get; } = height;

    public Stream Open() => open();
}
