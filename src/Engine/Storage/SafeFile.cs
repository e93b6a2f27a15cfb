using Engine.Loop;

namespace Engine.Storage;

/// <summary>Writes files so that after a crash at any moment either the old or the new content is there, whole.</summary>
public static class SafeFile
{
    private static readonly ProcessValue<Action?> s_written = new(null);

    /// <summary>Raised after each file that was written, on the thread that wrote it.</summary>
    public static event Action Written
    {
        add => s_written.Value += value;
        remove => s_written.Value -= value;
    }

    public static void Write(string path, ReadOnlySpan<byte> content) => Write(path, content, isPrivate: false);

    /// <summary>Writes a file that only the user can read. On Windows the user's data folder already sees to that.</summary>
    public static void WritePrivate(string path, ReadOnlySpan<byte> content) => Write(path, content, isPrivate: true);

    private static void Write(string path, ReadOnlySpan<byte> content, bool isPrivate)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        string draft = path + ".new";
        try
        {
            WriteDraft(draft, content, isPrivate);
        }
        catch
        {
            // On a full disk the half of a file would take the last free space.
            File.Delete(draft);
            throw;
        }

        File.Move(draft, path, overwrite: true);
        s_written.Value?.Invoke();
    }

    /// <summary>Makes a copy that the caller can do without; false if the disk does not allow it.</summary>
    public static bool TryCopy(string source, string target)
    {
        try
        {
            File.Copy(source, target, overwrite: true);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static void WriteDraft(string draft, ReadOnlySpan<byte> content, bool isPrivate)
    {
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write, Share = FileShare.None };
        if (isPrivate && !OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;

        using var file = new FileStream(draft, options);
        file.Write(content);

        // Without this the new name could reach the disk before the content does.
        file.Flush(flushToDisk: true);
    }
}
