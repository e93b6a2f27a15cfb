namespace Engine.Content;

/// <summary>Builds the paths of content files inside a bundle.</summary>
public static class ContentPaths
{
    public const string Pictures = "pictures/";
    public const string Rigs = "rigs/";
    public const string Sounds = "sounds/";
    public const string Settings = "settings/";
    public const string Levels = "levels/";
    public const string Templates = "templates/";
    public const string TemplateList = "templates.txt";

    private const string IndexName = "/index.txt";

    public static string AtlasIndex(string atlas) => Pictures + atlas + IndexName;

    public static string AtlasPage(string atlas, int page) => $"{Pictures}{atlas}/{page}.page";

    public static string Rig(string name) => $"{Rigs}{name}.json";

    public static string Sound(string name) => $"{Sounds}{name}.wav";

    public static string Setting(string name) => $"{Settings}{name}.json";

    /// <summary>Returns the bundle path of a template. Templates are code, so a bundle holds only their names.</summary>
    public static string Template(string name) => Templates + name;

    /// <summary>The atlas whose index this is, or null for any other path.</summary>
    public static string? AtlasOfIndex(string path) =>
        path.StartsWith(Pictures, StringComparison.OrdinalIgnoreCase)
        && path.EndsWith(IndexName, StringComparison.OrdinalIgnoreCase)
            ? path[Pictures.Length..^IndexName.Length]
            : null;

    /// <summary>Returns the asset name for a bundle path; null for files that are only part of an asset.</summary>
    public static string? AssetName(string path)
    {
        if (path.StartsWith(Pictures, StringComparison.Ordinal))
            return AtlasOfIndex(path);

        int folder = path.IndexOf('/');
        return path.StartsWith(Levels, StringComparison.Ordinal) || folder < 0
            ? null
            : Path.ChangeExtension(path[(folder + 1)..], null);
    }
}
