namespace Engine.Storage;

/// <summary>
/// Keeps other processes from using a folder. The system lifts the lock when the process ends, however it ends.
/// </summary>
public sealed class FolderLock : IDisposable
{
    private const string FileName = "running.lock";

    private readonly FileStream? _file;

    private FolderLock(FileStream? file) => _file = file;

    /// <summary>Null if the folder is in use. A folder in which no file can be made counts as free.</summary>
    public static FolderLock? TryTake(string folder)
    {
        string path = Path.Combine(folder, FileName);
        try
        {
            return new FolderLock(new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None));
        }
        catch (IOException) when (File.Exists(path))
        {
            return null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return new FolderLock(file: null);
        }
    }

    public void Dispose() => _file?.Dispose();
}
