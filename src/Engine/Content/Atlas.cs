namespace Engine.Content;

/// <summary>Pictures that lie together on pages and are loaded together.</summary>
public sealed class Atlas
{
    private readonly BundleFile _bundle;

    internal Atlas(BundleFile bundle, string name)
    {
        _bundle = bundle;
        Name = name;
        Pictures = AtlasIndex.Read(bundle.ReadText(ContentPaths.AtlasIndex(name)));
        PageCount = Pictures.Values.Select(picture => picture.Page + 1).DefaultIfEmpty().Max();
    }

    public string Name { get; }

    public int PageCount { get; }

    /// <summary>By name, in any letter case.</summary>
    public IReadOnlyDictionary<string, PictureInfo> Pictures { get; }

    /// <summary>Reads and unpacks a page. May be called from any thread. Dispose the page once it is on the graphics card.</summary>
    public PagePixels LoadPage(int page) => PagePixels.Unpack(_bundle.Read(ContentPaths.AtlasPage(Name, page)));
}
