using Engine.Loop;

namespace Engine.Devices;

/// <summary>The host's on-screen keyboard.</summary>
public static class ScreenKeyboard
{
    private static readonly ProcessValue<IScreenKeyboard?> s_current = new(null);

    /// <summary>Null on a desktop.</summary>
    public static IScreenKeyboard? Current
    {
        get => s_current.Value;
        set => s_current.Value = value;
    }
}
