/*
 * Runs the photograph sequence as one asynchronous flow. OnShow resets the parts and sets an
 * animator trigger, which leads to StartCaptureAnimation; CaptureAsync then plays the flash and
 * the pop, waits, and hands over to FlyAsync. Tweens are started without being awaited, so the
 * delays alone set the pace and decide when the events are raised. Setup and PostcardPosition must
 * be given before the flight starts, because FlyAsync reads the position only then.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Engine.Particles;
using Tilewind.App.Contexts;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Episodes.Completion;

/// <summary>A flash, the photograph popping up tilted, and its flight to the postcard button. Durations are in seconds.</summary>
public sealed class SnapshotTaskModalViewPresenter : ModalsViewPresenter, ISnapshotTaskModalViewPresenter
{
    /// <summary>
    /// Shared by OnShow and the attribute on StartCaptureAnimation, which must name the same
    /// trigger.
    /// </summary>
    private const string CaptureTrigger = "Capture";

    /// <summary>The photograph with its frame.</summary>
    [Authored]
    internal UiRect _snapshotRoot = null!;

    [Authored]
    internal UiImage _snapshot = null!;

    [Authored]
    internal LocalizedTextPro _caption = null!;

    [Authored]
    internal UiImage _whiteOverlay = null!;

    [Authored]
    internal Animator _animator = null!;

    /// <summary>The dark backdrop after the flash.</summary>
    [Authored]
    internal UiImage _scrimView = null!;

    [Authored]
    internal float _lightFlashOpacity = 0.95f;

    [Authored]
    internal float _lightFlashFadeInDuration = 0.06f;

    /// <summary>
    /// Counted from the start of the fade-in, so by default the flash stays at its peak for 0.16 -
    /// 0.06 = 0.1 seconds.
    /// </summary>
    [Authored]
    internal float _lightFlashScreenTime = 0.16f;

    [Authored]
    internal float _lightFlashFadeOutDuration = 0.45f;

    [Authored]
    internal float _startingScaleDuration = 0.55f;

    /// <summary>
    /// Shrinks from 1.3 to 0.97 during the first 70% of the time, about 0.39 of 0.55 seconds, and
    /// then settles at 1.
    /// </summary>
    [Authored]
    internal Curve _startingScaleCurve = Curve.Lines((0, 1.3f), (0.7f, 0.97f), (1, 1));

    /// <summary>
    /// Counted from the moment the flash begins to fade out, so by default the flight starts about
    /// 0.16 + 1.6 = 1.76 seconds after the capture.
    /// </summary>
    [Authored]
    internal float _onScreenTimeDuration = 1.6f;

    /// <summary>The tilt in degrees.</summary>
    [Authored]
    internal float _rotationAngle = 5;

    [Authored]
    internal float _flyingDuration = 0.6f;

    [Authored]
    internal Curve _flyingScaleCurve = Curve.Lines((0, 1), (0.15f, 1.03f), (1, 0.12f));

    [Authored]
    internal Ease _flyingEasingX = Ease.InOutSine;

    /// <summary>
    /// Differs from the easing of X, which bends the path; InBack first pulls away from the target.
    /// </summary>
    [Authored]
    internal Ease _flyingEasingY = Ease.InBack;

    [Authored]
    internal ParticleEffect _impactFX = null!;

    /// <summary>
    /// The wait between the impact and PhotoFinishFlying.
    /// </summary>
    [Authored]
    internal float _impactFXDuration = 0.5f;

    [Authored]
    internal float _scrimFadeDuration = 0.3f;

    /// <summary>The share of the flight after which <see cref="PhotoStartsFlying"/> is raised.</summary>
    [Authored]
    internal float _flyingDurationSplitter = 0.5f;

    private IVibrationsWrapper? _vibrations;

    public event Action? OnSceneCaptured;

    public event Action? PhotoStartsFlying;

    public event Action? OnPhotoImpact;

    public event Action? PhotoFinishFlying;

    public Vector2 PostcardPosition { get; set; }

    /// <summary>
    /// Disables the image when there is no sprite, so that only the frame is shown.
    /// </summary>
    public void Setup(Sprite? snapshot) => (_snapshot.Sprite, _snapshot.Enabled) = (snapshot, snapshot is not null);

    public void SetCaption(string textId) => _caption.SetTextId(textId);

    [AnimationTriggered(CaptureTrigger)]
    public void StartCaptureAnimation() => CaptureAsync().ForgetInFlow();

    /// <summary>
    /// Vibrations are optional: without the service the haptic calls do nothing.
    /// </summary>
    protected override void OnContextInitialized(IContext context) =>
        _vibrations = context.Resolve<IVibrationsWrapper?>(allowNull: true);

    protected override void OnShow()
    {
        base.OnShow();
        // Undoes the previous showing, whose flight left the frame at the postcard. CaptureAsync
        // switches the frame on again.
        _snapshotRoot.SceneObject.SetActive(false);
        _snapshotRoot.AnchoredPosition = Vector2.Zero;
        _scrimView.SceneObject.SetActive(false);
        (_scrimView.Alpha, _whiteOverlay.Alpha) = (1, 0);
        _animator.SetTrigger(CaptureTrigger);
    }

    /// <summary>
    /// Waits carry ActiveToken, so that the sequence can be cancelled between its steps.
    /// </summary>
    private Task Delay(float seconds) => Frames.Delay(seconds, ActiveToken);

    private void PlayLightHaptic() => _vibrations?.PlayHaptic(ImpactPreset.LightImpact, allowMultiple: false);

    private void ScaleAlong(Curve curve, float seconds)
    {
        // Applies the first value at once, so the frame does not appear at the scale left by the
        // last flight.
        _snapshotRoot.LocalScale = new Vector3(curve.At(0));
        // Linear, because the curve already shapes the motion and a second easing would distort
        // it.
        Tweens.Value(0, 1, seconds, share => _snapshotRoot.LocalScale = new Vector3(curve.At(share)), this).WithEase(Ease.Linear);
    }

    private async Task CaptureAsync()
    {
        _snapshotRoot.SceneObject.SetActive(true);
        _vibrations?.PlayHaptic(ImpactPreset.MediumImpact, allowMultiple: false);
        OnSceneCaptured?.Invoke();
        ScaleAlong(_startingScaleCurve, _startingScaleDuration);
        _snapshotRoot.TurnTo(_rotationAngle, _startingScaleDuration);
        _whiteOverlay.FadeTo(_lightFlashOpacity, _lightFlashFadeInDuration);
        await Delay(_lightFlashScreenTime);

        _scrimView.SceneObject.SetActive(true);
        _whiteOverlay.FadeTo(0, _lightFlashFadeOutDuration).WhenDone(PlayLightHaptic);
        await Delay(_onScreenTimeDuration);
        await FlyAsync();
    }

    private async Task FlyAsync()
    {
        _scrimView.FadeTo(0, _scrimFadeDuration);
        _snapshotRoot.TurnTo(0, _flyingDuration);
        ScaleAlong(_flyingScaleCurve, _flyingDuration);
        _snapshotRoot.MoveXTo(PostcardPosition.X, _flyingDuration).WithEase(_flyingEasingX);
        _snapshotRoot.MoveYTo(PostcardPosition.Y, _flyingDuration).WithEase(_flyingEasingY).WhenDone(PlayLightHaptic);
        // The two delays add up to the whole flight: with the defaults, 0.3 seconds before the
        // event and 0.3 after it.
        await Delay(_flyingDuration * _flyingDurationSplitter);
        PhotoStartsFlying?.Invoke();

        await Delay(_flyingDuration * (1 - _flyingDurationSplitter));
        OnPhotoImpact?.Invoke();
        // Placed only now, because the target is set anew by the controller's Setup.
        _impactFX.Transform.Position = new Vector3(PostcardPosition, 0);
        _impactFX.Play();
        _snapshotRoot.SceneObject.SetActive(false);

        await Delay(_impactFXDuration);
        PhotoFinishFlying?.Invoke();
    }
}
