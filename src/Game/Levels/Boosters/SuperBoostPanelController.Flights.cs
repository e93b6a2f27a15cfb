/*
 * Flies stars between the board and the round charge meter, and moves the meter's fill. A gain in
 * charge sends a star to the end of the fill, and the fill starts to move only when that star
 * lands. Using the charge sends a star the other way, and its landing hands the booster to the
 * super boost system. Both flights go through Fly, and the running fill and fade are kept in two
 * fields so that a new charge can end them.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.Core.Extensions;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Effects;

namespace Tilewind.Levels.Boosters;

// Stars bring the charge to the meter and its booster to the board.
public sealed partial class SuperBoostPanelController
{
    private const float FlightSeconds = 0.65f;

    /// <summary>A star that nobody took back goes by itself.</summary>
    private const float SpareSeconds = 12;

    [Authored]
    internal float _starFlyStepsDelay = 0.1f;

    [Authored]
    internal float _starFlyMinPrepOffset;

    [Authored]
    internal float _starFlyMaxPrepOffset = 0.2f;

    [Authored]
    internal Ease _starFlyEaseType = Ease.InOutSine;

    [Authored]
    internal float _soundDelay = 0.05f;

    [Authored]
    internal string _startSoundUid = "TileKindFly";

    [Authored]
    internal float _secondsToHideProgressBar = 1;

    [Authored]
    internal UiImage _progressBarImage = null!;

    /// <summary>Its distance from the middle is the radius on which the bar's end moves.</summary>
    [Authored]
    internal Transform _fakeThumbTransform = null!;

    /// <summary>
    /// Null when no fill is running; FillTo stops the old tween before it starts another.
    /// </summary>
    private Tween? _currentProgressBarTweener;
    private Tween? _fadeOut;

    /// <summary>Where the fill ends: below the middle when empty, and from there with the clock.</summary>
    private Vector3 ThumbPosition
    {
        get
        {
            // A fill of 0 gives -90 degrees, straight below the middle. A fill of 0.25 gives -180
            // degrees, the left side.
            float angle = (-MathF.Tau * _progressBarImage.FillAmount) - (MathF.PI / 2);
            float radius = _fakeThumbTransform.LocalPosition.X;
            return _progressBarImage.Transform.ToWorld(new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0) * radius);
        }
    }

    private void FlyStarTo(Coords cell, bool isEndGame, Action? onLanded)
    {
        Vector3 start = ThumbPosition;
        _fxRenderer.SpawnStarExplosion(start);
        Fly(start, _gridController.ToDisplacedWorldPosition(cell.ToEngineVector2()), () =>
        {
            AudioProxy.PlaySound("StarLanding");
            _vibrations.PlayHaptic(ImpactPreset.MediumImpact, allowMultiple: false);
            // The system gets the booster only when the star lands, and onLanded runs after that.
            _superBoostSystem!.UseSuperBoost(new AutoBoostInstance(BoosterName, cell), isEndGame);
            onLanded?.Invoke();
        });
    }

    private void OnProgressIncreased()
    {
        // Progress and target are read at take-off, so the star keeps its course even if the fill
        // moves before it lands.
        float progress = _superBoostSystem!.CurrentProgress;
        Vector3 end = ThumbPosition;
        Fly(new Vector3(_superBoostSystem.LastVec, 0), new Vector2(end.X, end.Y), () =>
        {
            FillTo(progress);
            _fxRenderer.SpawnStarExplosion(end);
        });
    }

    private void Fly(Vector3 from, Vector2 to, Action onLanded) => DoFlyAnimator.Instance.Launch(
        new DoFlySettings
        {
            fromPos = new Vector2(from.X, from.Y),
            toPos = to,
            stepsCount = 1,
            stepDelay = _starFlyStepsDelay,
            flightDuration = FlightSeconds,
            minPrepOffset = _starFlyMinPrepOffset,
            maxPrepOffset = _starFlyMaxPrepOffset,
            easeType = _starFlyEaseType,
            startSoundUid = _startSoundUid,
            startSoundDelay = _soundDelay,
            factoryMethod = SpawnStar,
            releaseMethod = static star => star.Release(),
            onTargetReachedCallback = _ => onLanded(),
        },
        AudioProxy.PlaySound);

    private SceneObject? SpawnStar()
    {
        SceneObject? star = _rendererContainers.SpawnFx(FxType.DoFlyStar);
        if (star is null)
            return null;

        star.Transform.LocalScale = Vector3.One;
        // The time must outlast the flight, or the star would vanish on its way: 0.65 + 12 gives
        // 12.65 seconds.
        star.Get<AutoReleaseEffect>()?.SetTime(FlightSeconds + SpareSeconds);
        return star;
    }

    private void FillTo(float progress)
    {
        // A charge that lands while the used one still fades must not go with it.
        _fadeOut?.Finish();
        _currentProgressBarTweener?.Stop();
        float speed = _superBoostSystem!.FillSpeed;
        // Distance over speed gives the duration: from 0.2 to 0.7 at speed 0.5 takes 1 second. A
        // speed of zero or less gives a duration of 0 and avoids the division.
        float way = Math.Abs(_progressBarImage.FillAmount - progress);
        _currentProgressBarTweener = Tweens.Change(
            () => _progressBarImage.FillAmount,
            value => _progressBarImage.FillAmount = value,
            progress,
            speed > 0 ? way / speed : 0,
            this);
        _currentProgressBarTweener.WithEase(Ease.OutCubic).WhenDone(() =>
        {
            _currentProgressBarTweener = null;
            if (progress >= 1)
                _vibrations.PlayHaptic(ImpactPreset.LightImpact, allowMultiple: false);
        });
        _progressBarAnimator.SafeSetTrigger(PlayReceive);
    }

    /// <summary>
    /// The bar keeps its length while it fades. EmptyAtOnce then sets the fill to 0 and makes the
    /// bar opaque for the next charge.
    /// </summary>
    private void OnProgressReset() =>
        _fadeOut = _progressBarImage.FadeTo(0, _secondsToHideProgressBar).OwnedBy(this).WhenDone(EmptyAtOnce);

    private void EmptyAtOnce()
    {
        _fadeOut = null;
        this.StopTweens();
        _currentProgressBarTweener = null;
        _progressBarImage.FillAmount = 0;
        _progressBarImage.Alpha = 1;
        _progressBarAnimator.Rebind();
    }
}
