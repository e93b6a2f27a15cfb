namespace Tilewind.App.Crashes;

/// <summary>Makes a report of every error line in the log.</summary>
public sealed class ErrorReporter
{
    /// <summary>The logger's own stack frames, which say nothing about the error.</summary>
    private static readonly string[] s_loggingCalls =
        [".EngineLog.", ".QzvDebug.Log", ".ErrorReporter.", "System.Environment.get_StackTrace"];

    public void Init()
    {
        Stop();
        EngineLog.Written += OnLogMessageReceivedThreaded;
    }

    public void Stop() => EngineLog.Written -= OnLogMessageReceivedThreaded;

    /// <summary>Runs on the logging thread, because the stack trace is available only there.</summary>
    private void OnLogMessageReceivedThreaded(LogEntry entry)
    {
        if (entry.Severity != LogSeverity.Error)
            return;

        string trace = Environment.StackTrace;
        GameLoop.Current.Post(() => Background.Run(() => LogError(entry.Text, trace)).Forget());
    }

    private static void LogError(string condition, string stackTrace)
    {
        IEnumerable<string> lines = stackTrace
            .Split('\n')
            .Where(static line => !Array.Exists(s_loggingCalls, line.Contains));
        CrashLoggerService.LogException(new CustomException(condition, string.Join('\n', lines)));
    }
}
