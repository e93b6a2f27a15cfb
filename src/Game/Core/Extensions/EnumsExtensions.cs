using Engine.Devices;

namespace Tilewind.Core.Extensions;

/// <summary>Asks how a device is held; lying flat it is neither upright nor on its side.</summary>
public static class EnumsExtensions
{
    public static bool IsLandscape(this DeviceOrientation orientation) =>
        orientation is DeviceOrientation.LandscapeLeft or DeviceOrientation.LandscapeRight;

    public static bool IsPortrait(this DeviceOrientation orientation) =>
        orientation is DeviceOrientation.Portrait or DeviceOrientation.PortraitUpsideDown;
}
