namespace Tilewind.Services.Haptics;

/// <summary>Switches the device's haptic engine, which is stopped while a video plays.</summary>
public static class QZVHapticManager
{
    private static readonly ProcessValue<bool> s_isRunning = new(true);

    public static bool IsRunning => s_isRunning.Value;

    public static void StopHapticEngine() => s_isRunning.Value = false;

    public static void TryStartHapticEngine() => s_isRunning.Value = true;
}
