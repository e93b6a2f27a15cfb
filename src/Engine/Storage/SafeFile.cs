namespace Engine.Storage;

/// <summary>Writes files so that after a crash at any moment either the old or the new content is there, whole.</summary>
public static class SafeFile
{
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        string draft = path + ".new";
        try
        {
            WriteDraft(draft, content);
        }
        catch
        {
            // On a full disk the half of a file would take the last free space.
            File.Delete(draft);
            throw;
        }

        File.Move(draft, path, overwrite: true);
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

    private static void WriteDraft(string draft, ReadOnlySpan<byte> content)
    {
        using var file = new FileStream(draft, FileMode.Create, FileAccess.Write, FileShare.None);
        file.Write(content);

        // Without this the new name could reach the disk before the content does.
        file.Flush(flushToDisk: true);
    }
}
