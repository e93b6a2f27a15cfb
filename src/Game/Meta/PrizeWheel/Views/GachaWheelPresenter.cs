using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.PrizeWheel.Views;

/// <summary>Draws and turns one prize wheel. It knows nothing of rules or prices.</summary>
/// <remarks>
/// While a spin is available the wheel turns at a constant speed. When the player stops it, the screen draws a slot; the wheel
/// runs on, eases into that slot, pauses and raises <see cref="WheelStopped"/>. Angles are in degrees and fall as it turns, and
/// slot i faces the pointer at i sectors.
/// </remarks>
public sealed class GachaWheelPresenter : QzvComponent
{
    private const string SecondsWithSuffixTime = "SECONDS_WITH_SUFFIX_TIME";
    private const string MinutesSecondsWithSuffixTime = "MINUTES_SECONDS_WITH_SUFFIX_TIME";
    private const float FullTurn = 360;

    /// <summary>Degrees per second while a spin is available.</summary>
    [Authored]
    internal float _wheelRotationSpeed = 4;

    [Authored]
    internal float _wheelSlowRotationSpeed = 4;

    [Authored]
    internal float _accelerationTime = 0.5f;

    /// <summary>The angle that the final easing covers.</summary>
    [Authored]
    internal float _minimumAngleToRotateBeforeFocusing = 270;

    [Authored]
    internal float _delayAfterStopping = 0.6f;

    [Authored]
    internal Curve _rotationStartCurve = Curve.Smooth;

    /// <summary>How far the final easing has taken over from a plain slow-down; it must end at 1.</summary>
    [Authored]
    internal Curve _decelerationBlendingCurve = Curve.Smooth;

    [Authored]
    internal WheelStopParams _winningWheelStopParams = null!;

    [Authored]
    internal WheelStopParams _losingWheelStopParams = null!;

    [Authored]
    internal UiButton _spinButton = null!;

    [Authored]
    internal SceneObject _spinningHolder = null!;

    [Authored]
    internal SceneObject _cooldownHolder = null!;

    [Authored]
    internal UiText _cooldownTimerText = null!;

    [Authored]
    internal Transform _rotationHolder = null!;

    /// <summary>One child of the disc for each slot. They turn against it, so that the prizes stay upright.</summary>
    [Authored]
    internal Transform[] _wheelItemHolders = [];

    [Authored]
    internal PrizesGOFactory _factory = null!;

    [Authored]
    internal string _wheelSoundUid = "GachaSpin";

    private ILocalizationManager _localization = null!;
    private int _maxPrizesNumber;
    private float _angle;
    private float _rotationSpeed;
    private bool _isIdling;
    private bool _isPlayingWheelSound;
    private Tween? _accelerationTween;

    public event Action? TriedToStopSpin;

    public event Action? WheelStopped;

    /// <summary>The slot that is nearest to the pointer.</summary>
    public int SlotAtPointer => (int)MathF.Round(Normalize(_angle) / Sector) % _maxPrizesNumber;

    private float Sector => FullTurn / _maxPrizesNumber;

    public void Init(IContext context)
    {
        _localization = context.Resolve<ILocalizationManager>();
        _spinButton.ReplaceOnClick(OnTriedToStopSpin);
    }

    public void InitFactoryBoosterIcons(IConfig config) => _factory.ProvideAdditionalSprites(config, updatedConfigs: null);

    public void ProvideListOfPrizes(IReadOnlyList<Prize> rewardsList, int limit)
    {
        _maxPrizesNumber = limit;
        if (_wheelItemHolders.Length < limit)
            EngineLog.Error("Incorrect number of wheel slots", this);

        foreach ((Transform holder, Prize prize) in _wheelItemHolders.Zip(rewardsList).Take(limit))
        {
            holder.DestroyChildren();
            _factory.Create(prize, showNumber: true, holder);
        }
    }

    public void SetAvailableToSpinState()
    {
        ShowSpinButton(isInteractable: true);
        StartWheelSpin();
    }

    public void SetWaitingForTheEndOfTheSpin() => ShowSpinButton(isInteractable: false);

    /// <param name="remainingTime">The seconds until the free spin.</param>
    /// <param name="shouldSpin">Turns slowly instead of standing still.</param>
    public void SetCooldownState(long remainingTime, bool shouldSpin)
    {
        _cooldownHolder.SetActive(true);
        _spinningHolder.SetActive(false);
        _cooldownTimerText.Text = FormatWait(TimeSpan.FromSeconds(remainingTime));
        if (shouldSpin)
            StartSlowWheelSpin();
        else
            StopWheel();
    }

    public void StartWheelSpin()
    {
        StopWheel();
        Accelerate(_wheelRotationSpeed);
        _isPlayingWheelSound = ActiveAndEnabled;
        if (_isPlayingWheelSound)
            AudioProxy.PlaySound(_wheelSoundUid, loop: true, allowDuplicate: true);
    }

    public void StartSlowWheelSpin() => Accelerate(_wheelSlowRotationSpeed);

    /// <summary>Halts the wheel where it is, also on its way to a slot; <see cref="WheelStopped"/> does not follow.</summary>
    public void StopWheel()
    {
        this.StopTweens();
        (_rotationSpeed, _isIdling) = (0, false);
        StopSound();
    }

    public void Hide() => StopWheel();

    public void SpinToSlot(int targetSlot, bool winning)
    {
        WheelStopParams stop = winning ? _winningWheelStopParams : _losingWheelStopParams;
        float spread = Math.Min(Math.Abs(stop.WheelEndPositionRandomOffsetDeg), Sector);
        float from = Normalize(_angle);
        float travel = Normalize(from - (Sector * targetSlot) - ShowRandom.Between(-spread, spread));
        while (travel < _minimumAngleToRotateBeforeFocusing)
            travel += FullTurn;

        StopSound();
        _isIdling = false;
        _accelerationTween?.Finish();

        float run = travel - _minimumAngleToRotateBeforeFocusing;
        Tweens.Value(from, from - run, _rotationSpeed > 0 ? run / _rotationSpeed : 0, TurnTo, this)
            .WithEase(Ease.Linear)
            .WhenDone(() => EaseInto(from - travel, stop));
    }

    protected override void OnFrame()
    {
        if (_isIdling)
            TurnTo(Normalize(_angle - (_rotationSpeed * FrameTime.Delta)));
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopSound();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        TriedToStopSpin = WheelStopped = null;
    }

    private static float Normalize(float angle) => angle - (FullTurn * MathF.Floor(angle / FullTurn));

    private void ShowSpinButton(bool isInteractable)
    {
        _cooldownHolder.SetActive(false);
        _spinningHolder.SetActive(true);
        _spinButton.Interactable = isInteractable;
    }

    private void Accelerate(float speed)
    {
        _accelerationTween?.Stop();
        _accelerationTween = Tweens.Value(_rotationSpeed, speed, _accelerationTime, now => _rotationSpeed = now, this)
            .WithEase(_rotationStartCurve);
        _isIdling = true;
    }

    private void EaseInto(float target, WheelStopParams stop)
    {
        (float start, float coasting, float speed) = (_angle, _angle, _rotationSpeed);
        Tweens.Value(0, 1, stop.DecelerationTime, Decelerate, this).WithEase(Ease.Linear).WhenDone(() =>
        {
            _rotationSpeed = 0;
            Tweens.Delay(_delayAfterStopping, OnRested, this);
        });

        void Decelerate(float share)
        {
            coasting -= FrameTime.Delta * speed * (1 - share);
            float eased = float.Lerp(target, start, stop.DecelerationCurve.At(share));
            TurnTo(float.Lerp(coasting, eased, Math.Clamp(_decelerationBlendingCurve.At(share), 0, 1)));
        }
    }

    private void OnRested()
    {
        if (ActiveAndEnabled)
            WheelStopped?.Invoke();
    }

    private void TurnTo(float angle)
    {
        _rotationHolder.LocalAngle = _angle = angle;
        foreach (Transform holder in _wheelItemHolders)
            holder.LocalAngle = -angle;
    }

    private void StopSound()
    {
        if (_isPlayingWheelSound)
            AudioProxy.StopSound(_wheelSoundUid);

        _isPlayingWheelSound = false;
    }

    private void OnTriedToStopSpin()
    {
        TriedToStopSpin?.Invoke();
        AudioProxy.PlaySound("GachaSpinStop");
    }

    private string FormatWait(TimeSpan wait) => wait switch
    {
        { TotalHours: >= 1 } => wait.ToLocalizedTimeFormat(_localization),
        { Minutes: 0 } => _localization.getLocalizedTextWithArgs(SecondsWithSuffixTime, wait.Seconds),
        _ => _localization.getLocalizedTextWithArgs(MinutesSecondsWithSuffixTime, wait.Minutes, wait.Seconds),
    };
}
