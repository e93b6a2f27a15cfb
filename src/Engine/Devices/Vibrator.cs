using Engine.Loop;
using Engine.Ui;

namespace Engine.Devices;

/// <summary>Vibrates the device. On a desktop a call only notifies the listeners.</summary>
public static class Vibrator
{
    private static readonly ProcessValue<bool> s_isThere = new(false);
    private static readonly ProcessValue<bool> s_hasAmplitudeControl = new(true);
    private static readonly ProcessValue<Listeners<Vibration>> s_played =
        ProcessValue<Listeners<Vibration>>.MadeBy(static () => new Listeners<Vibration>());

    /// <summary>Whether the device can vibrate; tests may say so.</summary>
    public static bool IsThere
    {
        get => s_isThere.Value;
        set => s_isThere.Value = value;
    }

    /// <summary>Whether the strength of a vibration can be chosen.</summary>
    public static bool HasAmplitudeControl
    {
        get => s_hasAmplitudeControl.Value;
        set => s_hasAmplitudeControl.Value = value;
    }

    public static Listeners<Vibration> Played => s_played.Value;

    /// <param name="milliseconds">How long.</param>
    /// <param name="amplitude">How strongly, 1 to 255.</param>
    public static void Vibrate(int milliseconds, int amplitude = 255) => Played.Raise(new Vibration(milliseconds, amplitude));
}
