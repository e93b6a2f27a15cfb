using Engine.Loop;

namespace Engine.Devices;

/// <summary>The text that other programs can paste. Without a window it stays within the game.</summary>
public static class Clipboard
{
    private static readonly ProcessValue<string> s_own = new("");
    private static readonly ProcessValue<(Func<string> Read, Action<string> Write)?> s_system = new(null);

    public static string Text
    {
        get => s_system.Value is { } system ? system.Read() : s_own.Value;
        set
        {
            s_own.Value = value;
            s_system.Value?.Write(value);
        }
    }

    /// <summary>The host hands over the clipboard of the desktop here.</summary>
    public static void Connect(Func<string> read, Action<string> write) => s_system.Value = (read, write);
}
