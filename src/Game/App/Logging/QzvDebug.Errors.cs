/*
 * Builds error lines and sends them to EngineLog. The other overloads end in the LogError that
 * takes a mask, which also raises AnyErrorPendingToView.
 */
using Tilewind.Core.Extensions;

namespace Tilewind.App.Logging;

// Errors are written whatever the mask says.
public static partial class QzvDebug
{
    public static void LogError<T>(T type, object? message)
        where T : struct, Enum =>
        LogError(type.ToLong(), type.ToString(), message);

    public static void LogError(long mask, string typeStr, object? message)
    {
        EngineLog.Error(Line(typeStr, message));
        AnyErrorPendingToView = true;
    }

    public static void LogErrorFormat<T>(T type, object? message, params object?[] args)
        where T : struct, Enum =>
        LogErrorFormat(type.ToLong(), type.ToString(), message, args);

    /// <summary>
    /// Formatting comes first, so if it throws, nothing is logged and the flag stays as it was.
    /// </summary>
    public static void LogErrorFormat(long mask, string typeStr, object? message, params object?[] args) =>
        LogError(mask, typeStr, Format(message, args));
}
