namespace Engine.Loop;

/// <summary>The log of the engine and the game. It can be written from any thread.</summary>
public static class EngineLog
{
    private static readonly ProcessValue<Action<LogEntry>?> s_written = new(null);

    private static readonly ProcessValue<LogSeverity> s_leastSeverity = new(LogSeverity.Info);

    /// <summary>Entries below it are dropped.</summary>
    public static LogSeverity LeastSeverity
    {
        get => s_leastSeverity.Value;
        set => s_leastSeverity.Value = value;
    }

    /// <summary>Raised for every entry, on the thread that wrote it.</summary>
    public static event Action<LogEntry> Written
    {
        add => s_written.Value += value;
        remove => s_written.Value -= value;
    }

    public static void Info(string text, object? source = null) => Write(LogSeverity.Info, text, source, null);

    public static void Warning(string text, object? source = null) => Write(LogSeverity.Warning, text, source, null);

    public static void Error(string text, object? source = null) => Write(LogSeverity.Error, text, source, null);

    public static void Exception(Exception failure, object? source = null) =>
        Write(LogSeverity.Exception, $"{failure.GetType().Name}: {failure.Message}", source, failure);

    private static void Write(LogSeverity severity, string text, object? source, Exception? failure)
    {
        if (severity >= s_leastSeverity.Value)
            s_written.Value?.Invoke(new LogEntry(severity, text, source, failure));
    }
}
