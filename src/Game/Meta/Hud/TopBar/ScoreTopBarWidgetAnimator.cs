/*
 * Raises the score labels to an event's score in steps of one, each with an animation trigger, a
 * sound, a haptic and an effect. Animate finds the active event for the currency that lands and
 * starts the routine; InterruptAnimation stops it and jumps to the final score. Both return early
 * when the last written score already equals the event's. Init must run before Animate, which
 * looks the event up through the manager.
 */
using System.Collections;
using System.Globalization;
using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Core.Routines;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Formats.Tables.Values;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Effects.Overlays;

namespace Tilewind.Meta.Hud.TopBar;

/// <summary>Counts the score of a side-map event up point by point when score currencies land.</summary>
public sealed class ScoreTopBarWidgetAnimator : QzvComponent
{
    private const string PressedTrigger = "Pressed";

    [Authored]
    internal Animator? _animator;

    [Authored]
    internal UiText[] _scoresText = [];

    /// <summary>Seconds for the whole count, however many points it has.</summary>
    [Authored]
    internal float _animationDuration = 0.6f;

    [Authored]
    internal string _soundId = "CurrencyFlyEnd";

    [Authored]
    internal ImpactPreset _hapticType = ImpactPreset.LightImpact;

    [Authored]
    internal OverlayEffect _effectToSpawn = OverlayEffect.CurrencyHit;

    [Authored]
    internal Transform _effectTarget = null!;

    private IGameEventManager _gameEventManager = null!;
    private IVibrationsWrapper _vibrations = null!;
    private OverlayEffectRenderer _effectRenderer = null!;
    private Routine? _countUp;
    /// <summary>
    /// The number last written by this class; the score widget writes to the same label without
    /// changing this field.
    /// </summary>
    private long _lastScore;

    public void Init(IContext context)
    {
        _gameEventManager = context.Resolve<IGameEventManager>();
        _vibrations = context.Resolve<IVibrationsWrapper>();
        _effectRenderer = context.Resolve<OverlayEffectRenderer>();
    }

    /// <summary>
    /// Counts up to the event's score. The callback is not run if there is nothing to count or the count is cut off.
    /// </summary>
    public void Animate(string currency, long delta, float timeTillFirstLand, Action? onComplete)
    {
        if (FindEventOf(currency) is not { } gameEvent || _lastScore == gameEvent.CurrentScore)
            return;

        // Two routines must not raise the same labels, so a count under way is stopped, and its
        // callback is lost with it.
        StopRoutine(_countUp);
        _countUp = StartRoutine(CountUp(gameEvent, delta, timeTillFirstLand, onComplete));
    }

    /// <summary>Stops counting and shows the event's score at once.</summary>
    public void InterruptAnimation(GameEventBase? gameEvent)
    {
        StopRoutine(_countUp);
        _countUp = null;
        // Tested only after the stop, so that a running count ends even without an event.
        if (gameEvent is null || _lastScore == gameEvent.CurrentScore)
            return;

        _animator?.SetTrigger(PressedTrigger);
        SetScore(gameEvent.CurrentScore);
        // The points now count as shown; otherwise the score widget would subtract them again at
        // its next show.
        gameEvent.ClearLastAddedScoreToShow();
    }

    private GameEventBase? FindEventOf(string currency)
    {
        // Only these two currencies lead to an event; for any other the null result makes Animate
        // return.
        if (currency is not (InventoryItems.SideMapEventScore or InventoryItems.EndOfContentEventScore))
        {
            QzvDebug.LogError(LogCat.Hud, $"Can't find event for {currency} currency");
            return null;
        }

        GameEventGameplayType type = InventoryItems.GetGameplayTypeByScoreUid(currency);
        return _gameEventManager.GetHighestPriorityEvent(
            gameEvent => gameEvent.Status == GameEventStatus.Active && gameEvent.GameplayType == type);
    }

    private IEnumerator CountUp(GameEventBase gameEvent, long delta, float timeTillFirstLand, Action? onComplete)
    {
        // With a score of 120 and a delta of 15 the labels start at 105, then take 15 steps of
        // 0.04 seconds at the default duration.
        SetScore(gameEvent.CurrentScore - delta);
        // Cleared at the start, so that a count which is cut off leaves no points pending.
        gameEvent.ClearLastAddedScoreToShow();
        yield return WaitCache.Seconds(timeTillFirstLand);
        // The score is read anew for each step, so points won meanwhile lengthen the count at the
        // same pace.
        while (_lastScore < gameEvent.CurrentScore)
        {
            PlayStepEffect();
            SetScore(_lastScore + 1);
            // The divisor is at least 1, so a delta of zero can't give an endless wait.
            yield return WaitCache.Seconds(_animationDuration / Math.Max(1, delta));
        }

        // Cleared before the callback, because the callback may start a new count, whose routine
        // must not be overwritten with null.
        _countUp = null;
        onComplete?.Invoke();
    }

    private void PlayStepEffect()
    {
        _animator?.SetTrigger(PressedTrigger);
        AudioProxy.PlaySound(_soundId);
        _vibrations.PlayHaptic(_hapticType, allowMultiple: false);
        if (_effectToSpawn != OverlayEffect.None)
            _effectRenderer.SpawnEffect(_effectToSpawn, _effectTarget.Position).Forget();
    }

    private void SetScore(long score)
    {
        _lastScore = score;
        foreach (UiText label in _scoresText)
            label.Text = score.ToString(CultureInfo.InvariantCulture);
    }
}
