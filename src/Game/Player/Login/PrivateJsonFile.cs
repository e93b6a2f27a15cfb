using System.Text.Json;
using Engine.Storage;
using Tilewind.App.Logging;
using Tilewind.Core.Serialization;

namespace Tilewind.Player.Login;

/// <summary>A small file in the data folder that holds secrets, and that only the user can read.</summary>
internal sealed class PrivateJsonFile<T>(string fileName)
    where T : class
{
    private string FilePath => Path.Combine(GameFolders.Data, fileName);

    /// <summary>Returns null when there is no file. A damaged file is set aside and counts as missing.</summary>
    public T? Read()
    {
        try
        {
            return LastingFiles.Read(FilePath) is { } json ? JsonSerializer.Deserialize<T>(json, GameJson.Options) : null;
        }
        catch (JsonException)
        {
            LastingFiles.SetAside(FilePath);
            QzvDebug.LogError(LogCat.Login, $"{fileName} is damaged and was set aside.");
            return null;
        }
    }

    public void Write(T content) =>
        LastingFiles.Write(FilePath, JsonSerializer.SerializeToUtf8Bytes(content, GameJson.Options), isPrivate: true);

    public void Delete() => LastingFiles.Delete(FilePath);
}
