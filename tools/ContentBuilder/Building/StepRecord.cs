/*
 * Remembers a step's fingerprint and output paths in a text file, the fingerprint on the first
 * line and one path on each line after it. A build loads the record, asks IsUpToDate, and calls
 * Save after the step has run; records that match no current step are found and deleted with their
 * outputs.
 */
namespace Tilewind.ContentBuilder.Building;

/// <summary>The inputs and outputs of a step's last run, kept between builds.</summary>
public sealed class StepRecord
{
    private const string Folder = "steps";

    private readonly ContentFolders _folders;
    private readonly string _file;

    public StepRecord(ContentFolders folders, BuildStage stage, string stepName)
        : this(folders, Path.Combine(folders.Output, Folder, $"{stage}-{stepName}.txt"))
    {
    }

    private StepRecord(ContentFolders folders, string file)
    {
        _folders = folders;
        _file = file;
        // Without a file the fingerprint is null and equals no computed one, so a new step always
        // runs.
        var lines = File.Exists(file) ? File.ReadAllLines(file) : [];
        Fingerprint = lines.FirstOrDefault();
        Outputs = lines.Skip(1).ToList();
    }

    public string? Fingerprint { get; private set; }

    public IReadOnlyCollection<string> Outputs { get; private set; }

    /// <summary>Records of steps that are no longer part of the build.</summary>
    public static IEnumerable<StepRecord> FindAbandoned(
        ContentFolders folders, BuildStage stage, IEnumerable<StepRecord> current)
    {
        // Both this path and those of the current records start from the same folder, so Except
        // can compare them as plain text.
        string folder = Path.Combine(folders.Output, Folder);
        if (!Directory.Exists(folder))
            return [];

        return Directory.GetFiles(folder, $"{stage}-*.txt")
            .Except(current.Select(record => record._file))
            .Select(file => new StepRecord(folders, file))
            .ToList();
    }

    /// <summary>
    /// A missing output also makes the step run again, even when its inputs are the same.
    /// </summary>
    public bool IsUpToDate(string fingerprint) =>
        Fingerprint == fingerprint && Outputs.All(path => File.Exists(Path.Combine(_folders.Output, path)));

    public void Save(string fingerprint, IReadOnlyCollection<string> outputs)
    {
        // Outputs still holds the last run's list here, so this must come before it is replaced.
        // If the last run made a and b and this one b and c, only a is deleted.
        DeleteOutputs(Outputs.Except(outputs));
        Fingerprint = fingerprint;
        Outputs = outputs;
        Directory.CreateDirectory(Path.GetDirectoryName(_file)!);
        File.WriteAllLines(_file, outputs.Prepend(fingerprint));
    }

    /// <summary>Removes the record and everything that the step made.</summary>
    public void Delete()
    {
        // The outputs go first: if a deletion fails, the record remains and the next build can try
        // again.
        DeleteOutputs(Outputs);
        File.Delete(_file);
    }

    private void DeleteOutputs(IEnumerable<string> paths)
    {
        foreach (var path in paths)
            File.Delete(Path.Combine(_folders.Output, path));
    }
}
