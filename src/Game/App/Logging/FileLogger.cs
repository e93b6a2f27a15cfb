using Engine.Storage;
using Tilewind.Core;

namespace Tilewind.App.Logging;

/// <summary>Writes lines to a file of its own, once somebody has opened one.</summary>
public static class FileLogger
{
    private static readonly ProcessValue<StreamWriter?> _outputStream = new(null);

    /// <summary>Begins a new file, whose name also holds the time.</summary>
    public static void Create(string name)
    {
        _outputStream.Value?.Dispose();
        string folder = Directory.CreateDirectory(Path.Combine(GameFolders.Data, "Logs")).FullName;
        _outputStream.Value = new StreamWriter(Path.Combine(folder, $"{Util.UnixUtcTimestamp()}-{name}.log"), append: true)
        {
            AutoFlush = true,
        };
    }

    public static void Log(string message) => _outputStream.Value?.WriteLine(message);
}
