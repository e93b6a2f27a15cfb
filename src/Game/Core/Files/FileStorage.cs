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

    /// <summary>Writes a copy that the caller can do without. A full or read-only disk is no error.</summary>
    public void SaveConfigBytesAsync(string filename, byte[]? bytes) => Background.Run(() => TrySave(filename, bytes)).Forget();

    private void TrySave(string filename, byte[]? bytes)
    {
        try
        {
            SaveConfigBytes(filename, bytes);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            EngineLog.Info($"{filename} was not copied: {failure.Message}");
        }
    }

    private string PathOf(string filename) => FolderPath.Inside(_basePath, filename);
}
