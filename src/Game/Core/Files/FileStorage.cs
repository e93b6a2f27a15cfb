using Engine.Loop;

namespace Tilewind.Core.Files;

/// <summary>Writes files under one folder, which must exist.</summary>
public sealed class FileStorage(string basePath) : IFileStorage
{
    private readonly string _basePath = basePath;

    public void SaveConfigBytes(string filename, byte[]? bytes)
    {
        if (bytes is null || bytes.Length == 0)
            return;

        // Written beside the old file first: a crash half-way must not leave a broken one.
        string path = PathOf(filename);
        string unfinished = path + ".part";
        File.WriteAllBytes(unfinished, bytes);
        File.Move(unfinished, path, overwrite: true);
    }

    public void SaveConfigBytesAsync(string filename, byte[]? bytes) =>
        Background.Run(() => SaveConfigBytes(filename, bytes)).Forget();

    // The name comes from the server and must not lead out of the folder.
    private string PathOf(string filename)
    {
        string folder = Path.GetFullPath(_basePath + Path.DirectorySeparatorChar);
        string path = Path.GetFullPath(filename, folder);
        return path.StartsWith(folder, StringComparison.Ordinal)
            ? path
            : throw new ArgumentException($"'{filename}' lies outside of the folder", nameof(filename));
    }
}
