/*
 * Writes warning lines under the same mask test as information lines. The overloads narrow down to
 * two that take a mask and a name, one for a finished message and one for a format with arguments.
 */
using Tilewind.Core.Extensions;

namespace Tilewind.App.Logging;

public static partial class QzvDebug
{
    public static void LogWarning(object? message, object? context = null) => LogWarning(AllMask, DefaultName, message, context);

    public static void LogWarning<T>(T type, object? message, object? context = null)
        where T : struct, Enum
    {
        // With a log mask of 4, a category of value 2 shares no bit with it and stops here.
        long mask = type.ToLong();
        if (ShouldLogMessage(mask))
            LogWarning(mask, type.ToString(), message, context);
    }

    public static void LogWarning(long mask, string typeStr, object? message, object? context = null)
    {
        // Tested again although the enum overload has done so, because callers can also come here
        // directly.
        if (ShouldLogMessage(mask))
            EngineLog.Warning(Line(typeStr, message), context);
    }

    public static void LogWarningFormat(object? message, params object?[] args) => LogWarningFormat(AllMask, DefaultName, message, args);

    public static void LogWarningFormat<T>(T type, object? message, params object?[] args)
        where T : struct, Enum
    {
        long mask = type.ToLong();
        if (ShouldLogMessage(mask))
            LogWarningFormat(mask, type.ToString(), message, args);
    }

    public static void LogWarningFormat(long mask, string typeStr, object? message, params object?[] args)
    {
        // The format variant passes no context object to the engine's log.
        if (ShouldLogMessage(mask))
            EngineLog.Warning(Line(typeStr, Format(message, args)));
    }
}
