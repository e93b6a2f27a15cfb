/*
 * Filters log lines by category before they reach EngineLog. A category is a bit mask, given as an
 * enum value or a long, and ShouldLogMessage compares it with the shared mask that Initialize or
 * SetupLogMask sets. Information and warnings pass that test, while errors skip it and raise
 * AnyErrorPendingToView. Line and Format build the text for all three kinds. Until a mask is set,
 * AllMask applies.
 */
using Tilewind.App.Constants;
using Tilewind.Core.Extensions;

namespace Tilewind.App.Logging;

/// <summary>The log of the game, by category. Error lines are always written and also reach the crash reports.</summary>
public static class QzvDebug
{
    /// <summary>
    /// Has bits 0 to 62 set. As a category it passes any mask that has one of these bits, but not a
    /// mask of 0.
    /// </summary>
    private const long AllMask = long.MaxValue;
    private const string DefaultName = "Default";

    private static readonly ProcessValue<long> s_logMask = new(AllMask);
    private static readonly ProcessValue<bool> s_anyErrorPendingToView = new(false);

    /// <summary>Whether an error was logged since the log was last viewed.</summary>
    public static bool AnyErrorPendingToView
    {
        // LogError sets this; it stays true until a caller resets it.
        get => s_anyErrorPendingToView.Value;
        set => s_anyErrorPendingToView.Value = value;
    }

    /// <summary>Applies the build's log categories, and from then on drops all but errors, unless logging is on.</summary>
    public static void Initialize()
    {
        EngineLog.LeastSeverity = AppDefinesConverter.QzvLog ? LogSeverity.Info : LogSeverity.Error;
        // Without the asset the present mask stays in force.
        if (DataAssets.Get<DebugLogConfig>(nameof(DebugLogConfig)) is { } config)
            SetupLogMask(config._logMask);
    }

    /// <summary>
    /// Replaces the mask rather than adding to it, so pass the categories combined.
    /// </summary>
    public static void SetupLogMask(long mask) => s_logMask.Value = mask;

    public static void SetupLogMask<T>(T mask)
        where T : struct, Enum =>
        SetupLogMask(mask.ToLong());

    /// <summary>
    /// One common bit is enough. With a mask of 6, the categories 2 and 3 pass, 1 does not, and a
    /// category of value 0 never does.
    /// </summary>
    public static bool ShouldLogMessage(long intType) => (intType & s_logMask.Value) != 0;

    public static void LogDebugError(object? message) => LogError(LogCat.General, message);

    public static void LogErrorIfNull(object? obj, object? message)
    {
        // Decided by IsAlive and not by a plain null comparison.
        if (!obj.IsAlive())
            LogError(LogCat.General, message);
    }

    /// <summary>
    /// The category General with the message "ready" gives "[General] ready".
    /// </summary>
    private static string Line(string typeStr, object? message) => $"[{typeStr}] {message}";

    /// <summary>
    /// The invariant culture keeps numbers and dates alike on devices of any language. A null
    /// message counts as an empty format, and literal braces in a message must be doubled.
    /// </summary>
    private static string Format(object? message, object?[] args) =>
        string.Format(System.Globalization.CultureInfo.InvariantCulture, message?.ToString() ?? "", args);

    public static void LogError<T>(T type, object? message)
        where T : struct, Enum =>
        LogError(type.ToLong(), type.ToString(), message);

    /// <summary>
    /// The mask is not tested here; it only keeps the signature in line with the other kinds.
    /// </summary>
    public static void LogError(long mask, string typeStr, object? message)
    {
        EngineLog.Error(Line(typeStr, message));
        AnyErrorPendingToView = true;
    }

    public static void LogErrorFormat<T>(T type, object? message, params object?[] args)
        where T : struct, Enum =>
        LogErrorFormat(type.ToLong(), type.ToString(), message, args);

    public static void LogErrorFormat(long mask, string typeStr, object? message, params object?[] args) =>
        LogError(mask, typeStr, Format(message, args));

    public static void Log(object? message, object? context = null) => Log(AllMask, DefaultName, message, context);

    public static void Log<T>(T type, object? message, object? context = null)
        where T : struct, Enum
    {
        // An early test that spares making the name of a dropped category.
        long mask = type.ToLong();
        if (ShouldLogMessage(mask))
            Log(mask, type.ToString(), message, context);
    }

    public static void Log(long mask, string typeStr, object? message, object? context = null)
    {
        // Repeated for callers that pass a mask themselves and so skip the enum overload.
        if (ShouldLogMessage(mask))
            EngineLog.Info(Line(typeStr, message), context);
    }

    public static void LogFormat(object? message, params object?[] args) => LogFormat(AllMask, DefaultName, message, args);

    public static void LogFormat<T>(T type, object? message, params object?[] args)
        where T : struct, Enum
    {
        long mask = type.ToLong();
        if (ShouldLogMessage(mask))
            LogFormat(mask, type.ToString(), message, args);
    }

    public static void LogFormat(long mask, string typeStr, object? message, params object?[] args)
    {
        // Must precede Format, which is then run only for lines that are written.
        if (ShouldLogMessage(mask))
            EngineLog.Info(Line(typeStr, Format(message, args)));
    }

    public static void LogWarning(object? message, object? context = null) => LogWarning(AllMask, DefaultName, message, context);

    public static void LogWarning<T>(T type, object? message, object? context = null)
        where T : struct, Enum
    {
        long mask = type.ToLong();
        if (ShouldLogMessage(mask))
            LogWarning(mask, type.ToString(), message, context);
    }

    public static void LogWarning(long mask, string typeStr, object? message, object? context = null)
    {
        if (ShouldLogMessage(mask))
            EngineLog.Warning(Line(typeStr, message), context);
    }

    /// <summary>
    /// Without a category the line is marked "[Default]" and passes unless the mask shuts out
    /// everything.
    /// </summary>
    public static void LogWarningFormat(object? message, params object?[] args) =>
        LogWarningFormat(AllMask, DefaultName, message, args);

    public static void LogWarningFormat<T>(T type, object? message, params object?[] args)
        where T : struct, Enum
    {
        long mask = type.ToLong();
        if (ShouldLogMessage(mask))
            LogWarningFormat(mask, type.ToString(), message, args);
    }

    public static void LogWarningFormat(long mask, string typeStr, object? message, params object?[] args)
    {
        // Arguments are formatted only once the category has passed, so costly ToString calls are
        // avoided for dropped warnings.
        if (ShouldLogMessage(mask))
            EngineLog.Warning(Line(typeStr, Format(message, args)));
    }
}
