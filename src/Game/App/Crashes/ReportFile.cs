using System.Collections.Concurrent;
using Engine.Storage;

namespace Tilewind.App.Crashes;

/// <summary>
/// Stands in for a crash reporting service by writing reports to a file among the logs. Only the newest are kept.
/// </summary>
internal sealed class ReportFile(string name)
{
    private const long LargestBytes = 1_000_000;

    /// <summary>The number of lines that are buffered while the file cannot be written. The oldest are dropped.</summary>
    private const int MostWaitingLines = 1000;

    private readonly string _path = Path.Combine(GameFolders.Data, "Logs", $"{name}.log");
    private readonly ConcurrentQueue<string> _waiting = [];
    private readonly Lock _fileLock = new();
    private int _isWriting;
    private bool _hasWarned;

    /// <summary>Writes in the background, in the order of the calls.</summary>
    public void Write(string text)
    {
        _waiting.Enqueue($"{GameLoop.Current.Clock.GetUtcNow():u} {text}");
        if (Interlocked.Exchange(ref _isWriting, 1) == 0)
            Background.Run(WriteWaiting).Forget();
    }

    private void WriteWaiting()
    {
        Interlocked.Exchange(ref _isWriting, 0);
        using Lock.Scope scope = _fileLock.EnterScope();
        try
        {
            Append();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // An error line here would bring the next report, and so on forever.
            if (!_hasWarned)
                EngineLog.Warning($"{_path} can't be written: {failure.Message}", this);

            _hasWarned = true;
            Dequeue(_waiting.Count - MostWaitingLines);
        }
    }

    private void Append()
    {
        Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
        if (File.Exists(_path) && new FileInfo(_path).Length > LargestBytes)
            File.Move(_path, _path + ".old", overwrite: true);

        string[] lines = [.. _waiting];
        File.AppendAllLines(_path, lines);
        Dequeue(lines.Length);
    }

    private void Dequeue(int count)
    {
        for (int i = 0; i < count; i++)
            _waiting.TryDequeue(out _);
    }
}
