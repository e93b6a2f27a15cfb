using System.Globalization;

namespace Engine.Content;

/// <summary>The list of all files of the built content with their lengths, by which a damaged installation is noticed.</summary>
public static class InstalledFiles
{
    public const string FileName = "files.txt";

    // A list that is cut off between two lines would otherwise pass for a whole one.
    private const string LastLine = "end";

    /// <summary>The line that lists a file of the content folder.</summary>
    public static string Describe(string folder, string file) => string.Create(
        CultureInfo.InvariantCulture, $"{new FileInfo(file).Length} {Path.GetRelativePath(folder, file).Replace('\\', '/')}");

    public static string Compose(IEnumerable<string> lines) => string.Join('\n', lines.Append(LastLine));

    /// <summary>The path of the first file that is missing or has another length than listed; null if all are there.</summary>
    public static string? FindDamaged(string folder)
    {
        string list = Path.Combine(folder, FileName);
        if (!File.Exists(list) || File.ReadAllLines(list) is not [.. var lines, LastLine])
            return Directory.Exists(folder) ? list : folder;

        foreach (string line in lines)
        {
            string file = Path.Combine(folder, line[(line.IndexOf(' ') + 1)..]);
            if (!File.Exists(file) || Describe(folder, file) != line)
                return file;
        }

        return null;
    }
}
