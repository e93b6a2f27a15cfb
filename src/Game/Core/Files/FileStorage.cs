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

    private string PathOf(string filename) => FolderPath.Inside(_basePath, filename);
}
