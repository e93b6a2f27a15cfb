using Engine.Devices;

namespace Tilewind.App.Performance;

/// <summary>Chooses how many frames a second the game tries to show.</summary>
public static class FrameRateAdjuster
{
    private const int MinFrameRate = 30;
    private const int MaxFrameRate = 60;

    public static void AdjustFrameRateInGame() => SetFrameRateByMaxCap(MaxFrameRate);

    public static void AdjustFrameRateInMatch3() => SetFrameRateByMaxCap(MaxFrameRate);

    /// <summary>No more than the display shows, unless that is very little.</summary>
    internal static void SetFrameRateByMaxCap(int maxCap) =>
        Device.TargetFrameRate = Math.Min(Math.Max(MinFrameRate, Device.Info.RefreshRate), maxCap);
}
