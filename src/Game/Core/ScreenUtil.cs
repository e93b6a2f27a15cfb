using Engine.Devices;

namespace Tilewind.Core;

/// <summary>Pixels, and units that are as large on every screen.</summary>
public static class ScreenUtil
{
    private const float DotsPerInchOfUnit = 160;

    private static float Density => Device.Info.DotsPerInch / DotsPerInchOfUnit;

    public static int PxToDp(float px) => (int)(px / Density);

    public static int PxToDp(int px) => PxToDp((float)px);

    /// <summary>Takes only the whole part of the density.</summary>
    public static int DpToPx(int dp) => (int)Density * dp;
}
