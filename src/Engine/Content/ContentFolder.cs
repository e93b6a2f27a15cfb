namespace Engine.Content;

/// <summary>The built content beside the program, as one: every packaged bundle is open, and a picture is found by its name.</summary>
public sealed class ContentFolder : IDisposable
{
    public const string FolderName = "content";
    public const string BundleFolder = "Bundles";
    public const string FontFolder = "fonts";

    private readonly List<BundleFile> _bundles = [];
    private readonly Dictionary<string, Atlas> _atlasByPicture = new(StringComparer.OrdinalIgnoreCase);

    private ContentFolder(string path)
    {
        Path = path;
        string bundles = System.IO.Path.Combine(path, BundleFolder);
        var files = Directory.EnumerateFiles(bundles, "*" + BundleFile.Extension, SearchOption.AllDirectories);
        foreach (var file in files.Order(StringComparer.Ordinal))
            Add(BundleFile.Open(file));
    }

    public string Path { get; }

    public IReadOnlyList<BundleFile> Bundles => _bundles;

    public IEnumerable<Atlas> Atlases => _bundles.SelectMany(bundle => bundle.Atlases.Values);

    /// <summary>Opens the content that the build put beside the program.</summary>
    public static ContentFolder Open() => Open(System.IO.Path.Combine(AppContext.BaseDirectory, FolderName));

    public static ContentFolder Open(string path) => new(path);

    public bool TryFindPicture(string name, out Atlas? atlas, out PictureInfo? picture)
    {
        picture = null;
        return _atlasByPicture.TryGetValue(name, out atlas) && atlas.Pictures.TryGetValue(name, out picture);
    }

    /// <summary>The content of the first bundle that holds the path, or null.</summary>
    public byte[]? Read(string path) => _bundles.Find(bundle => bundle.Contains(path))?.Read(path);

    /// <summary>The file of a font: heading, text, or one of those for letters that these lack. Null when the build found none.</summary>
    public string? FindFont(string name)
    {
        string file = System.IO.Path.Combine(Path, FontFolder, name + ".ttf");
        return File.Exists(file) ? file : null;
    }

    public void Dispose()
    {
        foreach (var bundle in _bundles)
            bundle.Dispose();
        _bundles.Clear();
    }

    private void Add(BundleFile bundle)
    {
        _bundles.Add(bundle);
        foreach (var atlas in bundle.Atlases.Values)
        {
            foreach (var name in atlas.Pictures.Keys)
                _atlasByPicture.TryAdd(name, atlas);
        }
    }
}
