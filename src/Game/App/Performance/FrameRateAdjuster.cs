using Engine.Devices;

namespace Tilewind.App.Performance;

/// <summary>Chooses the target frame rate.</summary>
public static class FrameRateAdjuster
{
    private const int MinFrameRate = 30;
    private const int MaxFrameRate = 60;

    public static void AdjustFrameRateInGame() => SetFrameRateByMaxCap(MaxFrameRate);

    public static void AdjustFrameRateInMatch3() => SetFrameRateByMaxCap(MaxFrameRate);

    /// <summary>Follows the display's refresh rate, but stays between 30 frames a second and the cap.</summary>
    internal static void SetFrameRateByMaxCap(int maxCap) =>
        Device.TargetFrameRate = Math.Min(Math.Max(MinFrameRate, Device.Info.RefreshRate), maxCap);
}
