/*
 * Decides which orientation the UI should have and tells listeners about it. Init has to run
 * first: it hooks the screen changes and works out whether this device may rotate. OnFrame then
 * polls the device and announces a new upright orientation while a listed screen is shown, and
 * OnScreenChanged returns to portrait on any other screen. Both go through Announce, which stores
 * the orientation that GetOrientationRotatedVector and Gravity use.
 */
using System.Numerics;
using Engine.Devices;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Ui.Rotation;

/// <summary>Follows the device into other orientations, on wide screens and only while certain screens are shown.</summary>
public sealed class OrientationTracker : QzvComponent, IOrientationTracker
{
    private const float MinWidthInInches = 0;

    /// <summary>Screens that are this many times as high as wide, or more, stay in portrait.</summary>
    private const float MaxAspectRatio = 1.6f;

    private const float GRAVITY = 9.81f;

    private static readonly ProcessValue<bool> s_enabled = new(false, endsWithScene: true);

    /// <summary>The screens that may rotate.</summary>
    [Authored]
    internal List<ScreenType> _screens =
        [ScreenType.SideMapLevelScreen, ScreenType.LevelScreen, ScreenType.EpisodeScreen, ScreenType.SideMapScreen];

    /// <summary>Allows rotation on any device.</summary>
    [Authored]
    internal bool _forceDebugEnable;

    /// <summary>Forbids rotation on every device; wins over <see cref="_forceDebugEnable"/>.</summary>
    [Authored]
    internal bool _forceDisableEveryWhere;

    private IScreensManager? _screensManager;
    private DeviceOrientation _lastDeviceOrientation = DeviceOrientation.Portrait;
    private ScreenType _currentScreen;

    public event Action<DeviceOrientation>? OrientationChanged;

    /// <summary>Whether this device may rotate at all; decided by <see cref="Init"/>.</summary>
    public static bool ENABLED => s_enabled.Value;

    /// <summary>The pull of gravity in the portrait space of the screen.</summary>
    public Vector3 Gravity => new(GetOrientationRotatedVector(new Vector2(0, -GRAVITY), inverseLandscape: false), 0);

    public void Init(IScreensManager screensManager)
    {
        // A repeated call must not leave the handler on the earlier manager, or hook it twice to
        // the same one.
        _screensManager?.OnScreenChanged -= OnScreenChanged;
        _screensManager = screensManager;
        screensManager.OnScreenChanged += OnScreenChanged;

        // A 1200 by 1600 screen has a ratio of 1.33 and counts as wide; 1080 by 1920 gives 1.78
        // and does not. With a minimum of 0 inches, the ratio decides.
        bool isWide = GameScreen.Width / Device.Info.DotsPerInch >= MinWidthInInches
            && GameScreen.Height / GameScreen.Width < MaxAspectRatio;
        s_enabled.Value = (isWide || _forceDebugEnable) && !_forceDisableEveryWhere;
    }

    public DeviceOrientation GetCurrentDeviceOrientation() => _lastDeviceOrientation;

    public float GetAngleOfRotationFromTo(DeviceOrientation from, DeviceOrientation to)
    {
        float angle = AngleRelativeToPortrait(to) - AngleRelativeToPortrait(from);
        // The raw difference can reach 270 degrees. From LandscapeLeft (-90) to PortraitUpsideDown
        // (180) it is 270, and taking off a full circle gives the shorter turn of -90. Exactly
        // half a circle is left as it is, with either sign.
        return angle < -MathF.PI ? angle + MathF.Tau : angle > MathF.PI ? angle - MathF.Tau : angle;
    }

    public bool IsRotationFlip(DeviceOrientation from, DeviceOrientation to) =>
        from != to && ((from.IsPortrait() && to.IsPortrait()) || (from.IsLandscape() && to.IsLandscape()));

    public Vector2 GetOrientationRotatedVector(Vector2 vector, bool inverseLandscape)
    {
        // In LandscapeLeft, for example, the gravity vector (0, -9.81) is turned by -90 degrees to
        // about (-9.81, 0).
        Vector2 turned = Vector2.Transform(vector, Matrix3x2.CreateRotation(AngleRelativeToPortrait(_lastDeviceOrientation)));
        return inverseLandscape && _lastDeviceOrientation.IsLandscape() ? turned with { Y = -turned.Y } : turned;
    }

    protected override void OnFrame()
    {
        DeviceOrientation orientation = ENABLED ? Device.Orientation : DeviceOrientation.Portrait;
        if (orientation > DeviceOrientation.FaceDown)
        {
            EngineLog.Error("Unhandled Device Orientation: " + orientation, this);
            return;
        }

        // A device that lies flat reports neither portrait nor landscape; the last announced
        // orientation then stays in force.
        bool isUpright = orientation.IsPortrait() || orientation.IsLandscape();
        if (isUpright && orientation != _lastDeviceOrientation && _screens.Contains(_currentScreen))
            Announce(orientation);
    }

    protected override void OnDestroyed() => _screensManager?.OnScreenChanged -= OnScreenChanged;

    private static float AngleRelativeToPortrait(DeviceOrientation orientation) => orientation switch
    {
        DeviceOrientation.PortraitUpsideDown => MathF.PI,
        DeviceOrientation.LandscapeLeft => -MathF.PI / 2,
        DeviceOrientation.LandscapeRight => MathF.PI / 2,
        _ => 0,
    };

    private void OnScreenChanged(ScreenType screen, IScreensController? controller, IViewPresenter? view)
    {
        // A listed screen announces nothing here. The next OnFrame compares the device with the
        // last orientation and turns the UI if they differ.
        _currentScreen = screen;
        if (!_screens.Contains(screen))
            Announce(DeviceOrientation.Portrait);
    }

    private void Announce(DeviceOrientation orientation)
    {
        // Stored before the event is raised, so that a listener asking for the current orientation
        // gets the new one.
        _lastDeviceOrientation = orientation;
        OrientationChanged?.Invoke(orientation);
    }
}
