using Engine.Drawing;
using Engine.Values;

namespace Engine.Content;

/// <summary>Sprites that share texture pages and are loaded together.</summary>
public sealed class Atlas
{
    private readonly AtlasIndex _index;
    private readonly Dictionary<string, Sprite> _sprites = new(StringComparer.OrdinalIgnoreCase);

    internal Atlas(BundleFile bundle, string name)
    {
        Name = name;
        _index = AtlasIndex.Read(bundle.ReadText(ContentPaths.AtlasIndex(name)));
        Pages = _index.PageSizes.Select((size, page) => new PicturePage(
            $"{name}/{page}",
            (int)size.X,
            (int)size.Y,
            atHalfSize => PagePixels.Unpack(bundle.Read(ContentPaths.AtlasPage(name, page)), atHalfSize))
        {
            IsOversized = _index.IsOversized,
        }).ToList();
    }

    public string Name { get; }

    public IReadOnlyList<PicturePage> Pages { get; }

    /// <summary>The layout of each sprite, by its case-insensitive name.</summary>
    public IReadOnlyDictionary<string, PictureInfo> Pictures => _index.Pictures;

    /// <summary>Lets the painter free the textures now. The sprites stay valid, and drawing one loads its page again.</summary>
    public void ReleasePages()
    {
        foreach (PicturePage page in Pages)
            page.IsReleased = true;
    }

    /// <summary>The picture of this name, always the same object, or null.</summary>
    public Sprite? FindSprite(string name)
    {
        if (_sprites.TryGetValue(name, out var known) || !Pictures.TryGetValue(name, out var picture))
            return known;

        var sprite = new Sprite(
            picture.Name, Pages[picture.Page], new Rect(picture.X, picture.Y, picture.Width, picture.Height))
        {
            Size = picture.Size,
            Border = picture.Borders,
            Pad = picture.Pad,
            Pivot = picture.Pivot,
        };
        _sprites.Add(name, sprite);
        return sprite;
    }

    /// <summary>All pictures of a sheet, such as "coin0" and "coin1" for "coin"; a single picture is a sheet of one.</summary>
    public IReadOnlyList<Sprite> FindSheet(string name)
    {
        var sheet = new List<Sprite>();
        while (FindSprite(name + sheet.Count) is { } next)
            sheet.Add(next);

        if (sheet.Count == 0 && FindSprite(name) is { } single)
            sheet.Add(single);
        return sheet;
    }
}
