using Tilewind.Core.Extensions;

namespace Tilewind.App.Logging;

/// <summary>The log of the game, by category. Error lines are always written and also reach the crash reports.</summary>
public static partial class QzvDebug
{
    private const long AllMask = long.MaxValue;
    private const string DefaultName = "Default";

    private static readonly ProcessValue<long> s_logMask = new(AllMask);
    private static readonly ProcessValue<bool> s_anyErrorPendingToView = new(false);

    /// <summary>An error was written since the log was last looked at.</summary>
    public static bool AnyErrorPendingToView
    {
        get => s_anyErrorPendingToView.Value;
        set => s_anyErrorPendingToView.Value = value;
    }

    /// <summary>From here on only errors reach the log's listeners, and the build's settings say which categories are written.</summary>
    public static void Initialize()
    {
        EngineLog.LeastSeverity = LogSeverity.Error;
        if (DataAssets.Get<DebugLogConfig>(nameof(DebugLogConfig)) is { } config)
            SetupLogMask(config._logMask);
    }

    public static void SetupLogMask(long mask) => s_logMask.Value = mask;

    public static void SetupLogMask<T>(T mask)
        where T : struct, Enum =>
        SetupLogMask(mask.ToLong());

    public static bool ShouldLogMessage(long intType) => (intType & s_logMask.Value) != 0;

    public static void LogDebugError(object? message) => LogError(LogCat.General, message);

    public static void LogErrorIfNull(object? obj, object? message)
    {
        if (!obj.IsAlive())
            LogError(LogCat.General, message);
    }

    private static string Line(string typeStr, object? message) => $"[{typeStr}] {message}";

    private static string Format(object? message, object?[] args) =>
        string.Format(System.Globalization.CultureInfo.InvariantCulture, message?.ToString() ?? "", args);
}
