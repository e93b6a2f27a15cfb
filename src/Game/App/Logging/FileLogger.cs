using Engine.Storage;
using Tilewind.Core;

namespace Tilewind.App.Logging;

/// <summary>Writes log lines to a file, once <see cref="Create"/> has opened one.</summary>
public static class FileLogger
{
    private static readonly ProcessValue<StreamWriter?> s_outputStream = new(null);

    /// <summary>Begins a new file, whose name also holds the time.</summary>
    public static void Create(string name)
    {
        s_outputStream.Value?.Dispose();
        string folder = Directory.CreateDirectory(Path.Combine(GameFolders.Data, "Logs")).FullName;
        s_outputStream.Value = new StreamWriter(Path.Combine(folder, $"{Util.UnixUtcTimestamp()}-{name}.log"), append: true)
        {
            AutoFlush = true,
        };
    }

    public static void Log(string message) => s_outputStream.Value?.WriteLine(message);
}
