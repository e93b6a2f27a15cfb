using Tilewind.App.Logging;
using Tilewind.Match3.Simulation;

namespace Tilewind.Match3.Model;

/// <summary>The log of the board and its rules: every error carries the seed that repeats it.</summary>
public static class M3Debug
{
    private static readonly ProcessValue<bool> s_disabled = new(false);

    public static bool Disabled
    {
        get => s_disabled.Value;
        set => s_disabled.Value = value;
    }

    public static void LogError(string text)
    {
        if (!Disabled && !string.IsNullOrEmpty(text))
            QzvDebug.LogError(LogCat.Match3, $"{text}\n{RandomSystem.SeedToString()}\n");
    }

    /// <summary>Does nothing, because a simulation would log thousands of lines.</summary>
    public static void Log(string text)
    {
    }

    /// <inheritdoc cref="Log"/>
    public static void LogWarning(string text)
    {
    }
}
