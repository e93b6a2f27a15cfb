using Engine.Loop;
using Engine.Storage;

namespace Tilewind.Core.Files;

/// <summary>Writes files under one folder.</summary>
public sealed class FileStorage(string basePath) : IFileStorage
{
    private readonly string _basePath = basePath;

    public void SaveConfigBytes(string filename, byte[]? bytes)
    {
        if (bytes is { Length: > 0 })
            SafeFile.Write(PathOf(filename), bytes);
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
