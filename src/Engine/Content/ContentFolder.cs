using Engine.Clips;
using Engine.Drawing;
using Engine.Sound;

namespace Engine.Content;

/// <summary>The built content beside the program: all its bundles are open, and names are found in any of them.</summary>
public sealed class ContentFolder : IDisposable
{
    public const string FolderName = "content";
    public const string BundleFolder = "Bundles";
    public const string FontFolder = "fonts";

    private readonly List<BundleFile> _bundles = [];
    private readonly Dictionary<string, Atlas> _atlasByPicture = new(StringComparer.OrdinalIgnoreCase);

    private ContentFolder(string path)
    {
        Location = path;
        string bundles = Path.Combine(path, BundleFolder);
        var files = Directory.GetFiles(bundles, "*" + BundleFile.Extension, SearchOption.AllDirectories);
        foreach (var file in files.Order(StringComparer.Ordinal))
            Add(BundleFile.Open(file));
    }

    /// <summary>The content folder beside the program.</summary>
    public static string InstalledLocation => Path.Combine(AppContext.BaseDirectory, FolderName);

    /// <summary>The folder's path.</summary>
    public string Location { get; }

    public IReadOnlyList<BundleFile> Bundles => _bundles;

    /// <summary>Opens the content that the build put beside the program.</summary>
    public static ContentFolder Open() => Open(InstalledLocation);

    public static ContentFolder Open(string path) => new(path);

    /// <summary>The open bundle of that file, or null.</summary>
    public BundleFile? FindBundle(string file)
    {
        string path = Path.GetFullPath(file);
        return _bundles.Find(bundle => Path.GetFullPath(bundle.FilePath) == path);
    }

    /// <summary>The atlas that holds a picture, or null.</summary>
    public Atlas? FindAtlasOf(string picture) => _atlasByPicture.GetValueOrDefault(picture);

    public Sprite? FindSprite(string name) => FindAtlasOf(name)?.FindSprite(name);

    /// <summary>A new figure with its pictures from any bundle, or null.</summary>
    public Rig? ReadRig(string name) =>
        _bundles.Select(bundle => bundle.ReadRig(name, FindSprite)).FirstOrDefault(rig => rig != null);

    public SoundClip? FindSound(string name) =>
        _bundles.Select(bundle => bundle.FindSound(name)).FirstOrDefault(sound => sound != null);

    /// <summary>Reads a settings file unchanged; null if there is none.</summary>
    public byte[]? ReadSettings(string name)
    {
        string path = ContentPaths.Setting(name);
        return _bundles.Find(bundle => bundle.Contains(path))?.Read(path);
    }

    /// <summary>
    /// Returns the file of a font: heading, text, or a fallback for other scripts. Null when the build found none.
    /// </summary>
    public string? FindFont(string name)
    {
        string file = Path.Combine(Location, FontFolder, name + ".ttf");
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
