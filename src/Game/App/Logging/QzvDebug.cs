using Engine.Loop;

namespace Tilewind.App.Logging;

/// <summary>The log of the game, by category.</summary>
public static class QzvDebug
{
    public static void LogError<T>(T type, object? message)
        where T : struct, Enum
        => EngineLog.Error($"[{type}] {message}");
}
