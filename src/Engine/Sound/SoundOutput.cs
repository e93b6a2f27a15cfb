using Engine.Loop;

namespace Engine.Sound;

/// <summary>The device that sound sources play on. Without one they keep their time and nothing is heard.</summary>
public static class SoundOutput
{
    private static readonly ProcessValue<ISoundDevice?> s_device = new(null);

    public static ISoundDevice? Device
    {
        get => s_device.Value;
        set => s_device.Value = value;
    }
}
