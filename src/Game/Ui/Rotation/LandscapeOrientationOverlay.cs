using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Tutorials;

namespace Tilewind.Ui.Rotation;

/// <summary>Turns one holder, and covers the empty sides of a landscape screen while a tutorial asks for it.</summary>
public sealed class LandscapeOrientationOverlay : OrientationRotator
{
    [Authored]
    internal UiRect _holder = null!;

    [Authored]
    internal UiImage _leftFrame = null!;

    [Authored]
    internal UiImage _rightFrame = null!;

    [Authored]
    internal SceneObject _frameHolder = null!;

    /// <summary>The width of the holder and both frames together.</summary>
    [Authored]
    internal float _defaultWidth = 2200;

    private ISideOverlaySource? _tutorialPlaybackController;

    protected override void InitWithContextInternal(IContext context)
    {
        base.InitWithContextInternal(context);
        float width = (_defaultWidth - ((UiRect)Transform).Size.X) / 2;
        _leftFrame.Rect.SizeDelta = _leftFrame.Rect.SizeDelta with { X = width };
        _rightFrame.Rect.SizeDelta = _rightFrame.Rect.SizeDelta with { X = width };
        _frameHolder.SetActive(false);
    }

    protected override void RotateAction(bool instant) =>
        RotateToDirection(CurrentDeviceRotation, TargetDeviceRotation, [_holder], instant);

    protected override void OnLateFrame() => _frameHolder.SetActive(
        OrientationTracker.ENABLED && TargetDeviceRotation.IsLandscape() && FindTutorials()?.ShouldBeHiddenBySideOverlay == true);

    /// <summary>The tutorials come with the running game, later than this overlay.</summary>
    private ISideOverlaySource? FindTutorials() =>
        _tutorialPlaybackController ??= Context?.Resolve<ITutorialPlaybackController?>(allowNull: true) as ISideOverlaySource;
}
