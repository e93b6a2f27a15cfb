namespace Tilewind.Core.Files;

/// <summary>Joins a folder and a name that comes from outside.</summary>
public static class FolderPath
{
    /// <summary>The path of the file; a name that would lead out of the folder fails.</summary>
    public static string Inside(string folder, string name)
    {
        string root = Path.GetFullPath(folder + Path.DirectorySeparatorChar);
        string path = Path.GetFullPath(name, root);
        return path.StartsWith(root, StringComparison.Ordinal)
            ? path
            : throw new ArgumentException($"'{name}' lies outside of the folder", nameof(name));
    }
}
