using System.Globalization;

namespace Engine.Content;

/// <summary>
/// The list of all files of the built content with their lengths, and the hashes of the small ones, by which a damaged
/// installation is noticed.
/// </summary>
public static class InstalledFiles
{
    public const string FileName = "files.txt";

    /// <summary>The configuration stays below this. A damaged picture or sound does not keep the game from starting.</summary>
    private const long LargestHashedBytes = 1 << 18;

    // A list that is cut off between two lines would otherwise pass for a whole one.
    private const string LastLine = "end";
    private const char HashMark = ':';

    /// <summary>The line that lists a file of the content folder.</summary>
    public static string Describe(string folder, string file)
    {
        long length = new FileInfo(file).Length;
        string hash = length <= LargestHashedBytes ? HashMark + ContentHash.Compute(File.ReadAllBytes(file)) : "";
        return string.Create(
            CultureInfo.InvariantCulture, $"{length}{hash} {Path.GetRelativePath(folder, file).Replace('\\', '/')}");
    }

    public static string Compose(IEnumerable<string> lines) => string.Join('\n', lines.Append(LastLine));

    /// <summary>The path of the first file that is missing or has another length than listed; null if all are there.</summary>
    public static string? FindDamaged(string folder)
    {
        if (ReadList(folder) is not { } files)
            return Directory.Exists(folder) ? Path.Combine(folder, FileName) : folder;

        return files.FirstOrDefault(static file => !File.Exists(file.Path) || new FileInfo(file.Path).Length != file.Length)?.Path;
    }

    /// <summary>
    /// The path of the first small file that can't be read or whose content is not what was listed, or null. It may run on any
    /// thread.
    /// </summary>
    /// <remarks>The start needs all other workers to prepare code, so it keeps to one.</remarks>
    public static string? FindAltered(string folder) =>
        ReadList(folder)?.Find(static file => file.Hash.Length > 0 && IsAltered(file))?.Path;

    private static bool IsAltered(ListedFile file)
    {
        try
        {
            return ContentHash.Compute(File.ReadAllBytes(file.Path)) != file.Hash;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return true;
        }
    }

    /// <summary>Null for a list that is missing or damaged.</summary>
    private static List<ListedFile>? ReadList(string folder)
    {
        string list = Path.Combine(folder, FileName);
        if (!File.Exists(list) || File.ReadAllLines(list) is not [.. var lines, LastLine])
            return null;

        List<ListedFile> files = [];
        foreach (string line in lines)
        {
            string[] parts = line.Split(' ', 2);
            string[] content = parts[0].Split(HashMark);
            if (parts.Length < 2 || !long.TryParse(content[0], CultureInfo.InvariantCulture, out long length))
                return null;

            files.Add(new ListedFile(Path.Combine(folder, parts[1]), length, content.ElementAtOrDefault(1) ?? ""));
        }

        return files;
    }

    /// <param name="Path">The full path.</param>
    /// <param name="Length">In bytes.</param>
    /// <param name="Hash">Empty for a large file.</param>
    private sealed record ListedFile(string Path, long Length, string Hash);
}
