using System.Text;

namespace Tilewind.ContentBuilder.Building;

/// <summary>Writes a step's output files. Unchanged files are left alone; others are replaced whole.</summary>
public sealed class StepOutput(string folder)
{
    private readonly SortedSet<string> _paths = new(StringComparer.Ordinal);
    private readonly Lock _lock = new();

    /// <summary>Paths below the output folder, in ordinal order.</summary>
    public IReadOnlyCollection<string> Paths => _paths;

    /// <summary>True when something has to be done better in the next build.</summary>
    public bool HasWarnings { get; private set; }

    public void Write(string path, ReadOnlySpan<byte> content)
    {
        lock (_lock)
        {
            if (!_paths.Add(path))
                throw new InvalidOperationException($"A step makes {path} twice");
        }

        string file = Path.Combine(folder, path);
        if (File.Exists(file) && content.SequenceEqual(File.ReadAllBytes(file)))
            return;

        // The file beside the program may be a hard link to the old one, so write a new file in its place.
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        string unfinished = file + ".new";
        File.WriteAllBytes(unfinished, content);
        File.Move(unfinished, file, overwrite: true);
    }

    public void Write(string path, string text) => Write(path, Encoding.UTF8.GetBytes(text));

    /// <summary>Reports that a fallback was used. The step then runs again in the next build.</summary>
    public void Warn(string warning)
    {
        HasWarnings = true;
        Console.WriteLine($"content: warning CONTENT: {warning}");
    }
}
