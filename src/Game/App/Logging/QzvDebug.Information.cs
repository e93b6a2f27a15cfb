/*
 * Writes information lines for categories that the log mask lets through. Calls without a category
 * use AllMask and the default name, and enum categories are turned into a mask and a name before
 * the overloads with a mask write the line.
 */
using Tilewind.Core.Extensions;

namespace Tilewind.App.Logging;

public static partial class QzvDebug
{
    public static void Log(object? message, object? context = null) => Log(AllMask, DefaultName, message, context);

    public static void Log<T>(T type, object? message, object? context = null)
        where T : struct, Enum
    {
        // Checked before ToString, so a dropped line doesn't cost the making of its category name.
        long mask = type.ToLong();
        if (ShouldLogMessage(mask))
            Log(mask, type.ToString(), message, context);
    }

    public static void Log(long mask, string typeStr, object? message, object? context = null)
    {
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
        // Checked before Format, so a dropped line can't fail on a bad format.
        if (ShouldLogMessage(mask))
            EngineLog.Info(Line(typeStr, Format(message, args)));
    }
}
