using Tilewind.ContentBuilder.Building;

namespace Tilewind.ContentBuilder.Pictures;

/// <summary>The settings of a picture folder's <c>atlas.json</c>, such as the pixels per unit.</summary>
public sealed record AtlasSettings
{
    public const string FileName = "atlas.json";

    public float Scale { get; init; } = 1;

    public Dictionary<string, float> Pictures { get; init; } = [];

    /// <summary>Whether the pictures have twice the pixels they need, so that a small window never loads them in full.</summary>
    public bool Oversized { get; init; }

    /// <summary>Aliases of pictures, for code that derives a name from an id.</summary>
    public Dictionary<string, string> SecondNames { get; init; } = [];

    /// <summary>Pictures that are put together from those of other folders.</summary>
    public Dictionary<string, SceneSettings> Scenes { get; init; } = [];

    /// <summary>Figures of this folder's pictures that are also needed as single ones.</summary>
    public Dictionary<string, FigureSettings> Figures { get; init; } = [];

    /// <summary>
    /// Pictures that are seen together and seldom with the rest, such as those of one mechanic. Each entry lists name
    /// prefixes, separated by spaces, and gets pages of its own, which are loaded only when one of the pictures shows.
    /// </summary>
    public List<string> OwnPages { get; init; } = [];

    public static AtlasSettings Read(string folder)
    {
        string file = Path.Combine(folder, FileName);
        return File.Exists(file) ? ContentJson.Read<AtlasSettings>(file) : new AtlasSettings();
    }

    /// <summary>The index of the picture's entry in <see cref="OwnPages"/>; -1 for the shared pages.</summary>
    public int GroupOf(string picture) =>
        OwnPages.FindIndex(group => group.Split(' ').Any(start => picture.StartsWith(start, StringComparison.Ordinal)));

    public float ScaleOf(string picture) => Pictures.GetValueOrDefault(picture, Scale);
}
