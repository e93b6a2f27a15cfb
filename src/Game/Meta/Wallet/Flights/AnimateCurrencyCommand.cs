/*
 * Turns one currency of a reward into one flight and tells its listeners how the flight goes. Init
 * stores the inputs, SetInstanceBased may then add a reward object, and the first Execute picks a
 * single form of flight: a plain timer, the object itself or a set of icons. Landings lead through
 * Finish to Complete, which runs the ended callback. The status and Completed are separate
 * signals: the first lets the caller's queue move on, the second says that nothing more will land.
 * Timers, flights and effects are kept in lists, so that ForceComplete and Reset can end a run at
 * any moment.
 */
using System.Globalization;
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Core.Pools;
using Tilewind.Ui.Effects.Overlays;
using Tilewind.Ui.Effects.Paths;

namespace Tilewind.Meta.Wallet.Flights;

/// <summary>Flies one currency to its counter: as icons, as the reward's own object, or unseen.</summary>
/// <remarks>
/// The status becomes Success after the pause time, so that the next currency can start while this one is in the air.
/// <see cref="Completed"/> follows when everything has landed. A missing or blocked path fails and completes at once.
/// </remarks>
public sealed class AnimateCurrencyCommand : CommandBase
{
    /// <summary>
    /// Holds the flights that have not landed. The landing handlers take a flight out before any
    /// listener runs, so a listener that forces completion can't land the same flight twice.
    /// </summary>
    private readonly List<FlyingCurrency> _flying = [];
    private readonly List<SceneObject> _effects = [];
    /// <summary>
    /// Timers made by After stay here until Reset, even when they have run out. Those that fire
    /// after ForceComplete do nothing to the status or the callbacks, because LeaveQueue and
    /// Complete check the state first.
    /// </summary>
    private readonly List<Tween> _tweenersToKill = [];
    private string? _currencyUid;
    private ICurrencyObjectProvider? _objProvider;
    private CurrencyFlightSettings? _selectedSettings;
    private string _pathUid = "";
    private int _originalCount;
    /// <summary>
    /// The number of icons to fly, clamped by the settings. Callbacks and texts use _originalCount
    /// instead: an amount of 500 clamped to 10 icons is still announced as 500.
    /// </summary>
    private int _renderCount;
    private Action<string, int, float>? _currencyVisualizationStartedCallback;
    private Action<string>? _currencyVisualizationEndedCallback;
    private Action<string, int, int, Vector3>? _currencyCoinHitCallback;
    private OverlayEffectRenderer? _effectRenderer;
    private InstanceBasedCurrencyFlightSettings? _instanceBasedCurrencyFlightSettings;
    private SceneObject? _instance;
    private bool _replacedInstanceBased;
    private FollowingTransform? _followingTransform;
    private float _durationMultiplier = 1;
    private Curve _translationTimeCurve = Curve.Straight;
    private Tween? _hiddenFlight;
    private int _countFinished;
    private bool _visualisationStartedCallbackInvoked;
    private bool _forceCompleted;

    public AnimateCurrencyCommand() => IsTimeConstraint = false;

    /// <summary>The extra wait before this command starts, in seconds.</summary>
    public float GroupDelay { get; private set; }

    /// <summary>The flight is over and the ended callback has run.</summary>
    public bool Completed { get; private set; }

    /// <summary>
    /// Usable only between Init and Reset, as the field is null outside that span.
    /// </summary>
    private CurrencyFlightSettings Settings => _selectedSettings!;

    /// <summary>A tween from 0 to 1 that scales a transform by a curve.</summary>
    public static Tween GetScaleTween(float duration, Transform target, Vector3 targetScale, Curve easeCurve) =>
        GetNormalizedTween(duration, share => target.LocalScale = targetScale * easeCurve.At(share)).OwnedBy(target);

    /// <summary>
    /// The tween is linear, so the setter receives the plain share of elapsed time and can apply a
    /// curve of its own without a second easing on top.
    /// </summary>
    public static Tween GetNormalizedTween(float duration, Action<float> setter) =>
        Tweens.Value(0, 1, duration, setter).WithEase(Ease.Linear);

    /// <param name="startedCallback">Runs once, with the uid, the amount and the seconds until the first landing.</param>
    /// <param name="endedCallback">Runs exactly once, with the uid.</param>
    /// <param name="coinHitCallback">Runs for each landing, with the path uid, its index, the total and the position.</param>
    public void Init(
        string currencyUid,
        ICurrencyObjectProvider currencyObjProvider,
        CurrencyFlightSettings selectedSettings,
        string pathUid,
        int count,
        Action<string, int, float>? startedCallback,
        Action<string>? endedCallback,
        Action<string, int, int, Vector3>? coinHitCallback,
        OverlayEffectRenderer? effectRenderer,
        float groupDelay)
    {
        // Must come before Reset, which clears the very fields that are checked here.
        ReportLeftovers();
        Reset();
        _currencyUid = currencyUid;
        _objProvider = currencyObjProvider;
        _selectedSettings = selectedSettings;
        _pathUid = pathUid;
        _originalCount = count;
        _renderCount = selectedSettings.ClampCount(count);
        _currencyVisualizationStartedCallback = startedCallback;
        _currencyVisualizationEndedCallback = endedCallback;
        _currencyCoinHitCallback = coinHitCallback;
        _effectRenderer = effectRenderer;
        GroupDelay = groupDelay;
    }

    /// <summary>Flies this object instead of icons. The command destroys it, whatever becomes of the flight.</summary>
    public void SetInstanceBased(SceneObject instance, InstanceBasedCurrencyFlightSettings settings)
    {
        // Call this after Init, because the Reset inside Init drops the instance and its settings.
        _instance = instance;
        _instanceBasedCurrencyFlightSettings = settings;
    }

    /// <summary>
    /// Reset leaves these two values alone, so they may be set before Init and hold for later runs
    /// until they are set again.
    /// </summary>
    public void SetupDurationMultiplier(float durationMultiplier, Curve translationTimeCurve)
    {
        _durationMultiplier = durationMultiplier;
        _translationTimeCurve = translationTimeCurve;
    }

    /// <summary>
    /// Read this before the command is reset, since it needs the settings. Icons that replaced an
    /// object add no delay of their own.
    /// </summary>
    public float GetDelayBeforeNextCurrency() => _replacedInstanceBased ? 0 : Settings.DelayBeforeNextCurrency;

    public override void Execute(IContext context)
    {
        // The caller may execute the command again in each frame while it waits for the pause to
        // end. Only a pending command starts a run, so repeated calls don't launch a second
        // flight.
        if (CurrentStatus == CommandStatus.Pending)
            StartRun();

        base.Execute(context);
    }

    /// <summary>Lands everything at once and completes without the completion delay.</summary>
    public void ForceComplete()
    {
        if (_forceCompleted)
            return;

        // Set before anything lands, because Finish reads it to complete at once instead of
        // starting the delay timer.
        _forceCompleted = true;
        // Listeners hear of the start before the hits and the end, even if the command was still
        // waiting in the queue. Zero seconds means that the landing is now; the call does nothing
        // if the start was already reported.
        InvokeVisualisationStartedCallback(0);
        _hiddenFlight?.Finish();
        // Works on a copy, as the landing handlers remove flights from the list.
        foreach (FlyingCurrency flight in _flying.ToArray())
            flight.Land();

        // Covers an object that never took off because the command had not started, as well as one
        // that is still shrinking after being replaced by icons.
        _instance.OrNull()?.Destroy();
        ReleaseEffects();
        Complete();
        CurrentStatus = CommandStatus.Success;
    }

    public override void Reset()
    {
        base.Reset();
        IsTimeConstraint = false;
        // Timers stop first, so that none of them can act on fields that are cleared below.
        _tweenersToKill.ForEach(static timer => timer.Stop());
        _tweenersToKill.Clear();
        foreach (FlyingCurrency flight in _flying)
        {
            flight.Stop();
            // Discard compares the flyer with _instance to choose between destroying and
            // releasing, so _instance may only be cleared after this loop.
            Discard(flight);
        }

        _flying.Clear();
        ReleaseEffects();
        _currencyUid = null;
        _objProvider = null;
        _selectedSettings = null;
        _pathUid = "";
        _originalCount = _renderCount = _countFinished = 0;
        _currencyVisualizationStartedCallback = null;
        _currencyVisualizationEndedCallback = null;
        _currencyCoinHitCallback = null;
        _instanceBasedCurrencyFlightSettings = null;
        _instance = null;
        _hiddenFlight = null;
        Completed = _forceCompleted = _replacedInstanceBased = _visualisationStartedCallbackInvoked = false;
        GroupDelay = 0;
    }

    private void StartRun()
    {
        // Turns a destroyed object into null, so that the null checks below are enough for the
        // rest of the run.
        _instance = _instance.OrNull();
        ITransformDrivenPathHolder? holder = TransformDrivenPathsRegister.GetPathHolder(_pathUid);
        _followingTransform = holder?.GetFollowingTransformFromStartPosition(_instance?.Transform.Position);
        Vector3[] path = holder?.GetWaypointPositions() ?? [];
        bool isBlocked = holder?.IsBlocked == true;
        if (isBlocked || path.Length == 0)
        {
            // A blocked path is an expected state and fails silently; only a missing or empty one
            // is logged. Either way the ended callback runs without a started callback before it.
            if (!isBlocked)
                QzvDebug.LogError(LogCat.Wallet, "path is null or empty for " + _currencyUid);

            _instance?.Destroy();
            Fail();
            return;
        }

        // Done before the object may be replaced, so icons that take its place also set off from
        // where it stood.
        if (_instance is not null)
            BendTowards(path, _instance.Transform.Position);

        // Has to precede Pause: LeaveQueue changes only a running command, and with no pause time
        // it is called right away.
        CurrentStatus = CommandStatus.Running;
        _replacedInstanceBased = !Settings.HideCurrencyIcon && TryReplaceInstance();
        Pause(_replacedInstanceBased ? Settings.ReplacedPauseTime : Settings.PauseTime);
        // Hiding wins over an instance, and an instance wins over icons unless icons replace it.
        if (Settings.HideCurrencyIcon)
            FlyUnseen(path[^1]);
        else if (_instance is not null && !_replacedInstanceBased)
            FlyInstance(_instance, path);
        else
            FlyIcons(path);
    }

    /// <summary>Moves the start of the path to a point, and the following waypoints less and less.</summary>
    private static void BendTowards(Vector3[] path, Vector3 start)
    {
        // With five waypoints, last is 4 and the points move by 100, 75, 50 and 25 percent of the
        // shift, while the end stays put. A path of one point is left as it is, since the loop
        // doesn't run and nothing is divided by zero.
        int last = path.Length - 1;
        // Taken before the loop, whose first step overwrites path[0].
        Vector3 shift = start - path[0];
        for (int i = 0; i < last; i++)
            path[i] += shift * (last - i) / last;
    }

    private bool TryReplaceInstance()
    {
        if (_instance is not { } instance
            || _instanceBasedCurrencyFlightSettings is not { } settings
            || !settings.CurrenciesToReplaceInstance.Contains(_currencyUid))
        {
            return false;
        }

        // The object shrinks while the icons already fly. The curve multiplies the scale it has
        // now, and the local variable keeps it reachable for the destruction even if Reset has
        // cleared the field by then. This tween isn't among the timers that Reset stops.
        Curve shrink = settings.NotReplacedInstanceHidingScaleCurve;
        GetScaleTween(settings.NotReplacedInstanceHidingDuration, instance.Transform, instance.Transform.LocalScale, shrink)
            .WhenDone(() => instance.Destroy());
        return true;
    }

    private void Pause(float seconds)
    {
        // A pause of zero or less ends within this call, which lets the caller start the next
        // currency in the same frame.
        if (seconds > float.Epsilon)
            After(seconds, LeaveQueue);
        else
            LeaveQueue();
    }

    private void LeaveQueue()
    {
        // Both the pause timer and Finish come here, in either order. The check keeps a late timer
        // from turning a failure into a success.
        if (CurrentStatus == CommandStatus.Running)
            CurrentStatus = CommandStatus.Success;
    }

    private void FlyUnseen(Vector3 end)
    {
        // Nothing is drawn, but listeners get the same sequence as for a visible flight: start,
        // one hit at the end of the path, end. The hit carries index 0 and total 0.
        _instance?.Destroy();
        float seconds = DrawDuration();
        InvokeVisualisationStartedCallback(seconds);
        _hiddenFlight = After(seconds, () =>
        {
            ReportHit(0, 0, end);
            Finish();
        });
    }

    private void FlyInstance(SceneObject instance, Vector3[] path)
    {
        var flight = new FlyingCurrency(instance, isIcon: false, Settings, path)
        {
            Seconds = DrawDuration(),
            ScaleCurve = _instanceBasedCurrencyFlightSettings!.ScaleCurve,
            Progress = GetComposedTranslationCurve,
            Following = _followingTransform,
            Landed = OnInstanceLanded,
        };
        _flying.Add(flight);
        ShowAppearingFx(instance.Transform.Position);
        ShowImpactFx();
        flight.Launch(delaySeconds: 0);
        // The object leaves without delay, so the start is reported here and not when a path
        // begins, as it is for icons.
        InvokeVisualisationStartedCallback(flight.Seconds);
    }

    private void FlyIcons(Vector3[] path)
    {
        for (int index = 0; index < _renderCount; index++)
        {
            // Without an icon the command fails and completes at once. Icons launched earlier in
            // the loop remain in _flying until they land or Reset discards them, and their count
            // can no longer reach _renderCount.
            if (_objProvider!.GetCurrencyObject(_currencyUid!) is not { } icon)
            {
                Fail();
                return;
            }

            FlyIcon(icon, index, path);
        }

        ShowAppearingFx(_followingTransform?.Transform.Position ?? path[0]);
        // With no icons there is no landing to end the run, so it has to end here.
        if (_renderCount < 1)
            Finish();
    }

    private void FlyIcon(SceneObject icon, int index, Vector3[] path)
    {
        RouteSettings route = Settings.RouteSettings;
        float spreadSeconds = route.StartFromCenterButFlyToRadius ? route.FlyToRadiusTranslationDuration : 0;
        // Drawn anew for each icon, so icons of one currency can take different times and land in
        // another order than they left.
        float pathSeconds = DrawDuration();
        Vector3[] ownPath = Settings.ModifyOffsetPositions(path, index, icon.Transform.Parent?.WorldScale.X ?? 1);
        // With a spread of 0.2 and a path of 0.8 seconds, Seconds is 1, while the started callback
        // is told 0.8 because it runs from PathStarted. Only the icon with index 0 reports the
        // start and shows the number; the others just show the impact effect.
        var flight = new FlyingCurrency(icon, isIcon: true, Settings, ownPath)
        {
            Seconds = spreadSeconds + pathSeconds,
            SpreadSeconds = _followingTransform is null ? spreadSeconds : 0,
            SpreadFrom = path[0],
            ScaleCurve = route.ScaleCurve,
            Progress = GetComposedTranslationCurve,
            Following = _followingTransform,
            PathStarted = index == 0 ? () => OnTranslationStarted(ownPath[0], pathSeconds) : ShowImpactFx,
            Landed = OnIconLanded,
        };
        icon.Name = $"{_currencyUid}, {_renderCount}, {_originalCount}";
        // Written in both cases, because a pooled icon may still carry the number of an earlier
        // flight.
        icon.Get<GenericFlyingCurrencyItem>()?.SetEmbeddedCurrencyNumber(
            Settings.ShouldShowEmbeddedNumber ? _originalCount.ToString(CultureInfo.InvariantCulture) : "");
        if (icon.Get<Animator>() is { } animator)
        {
            // The number of a trigger is its delay in seconds. It counts from now, not from the
            // staggered start of this icon.
            foreach (NamedNumber trigger in Settings.AnimTriggers)
                After(trigger.Number, () => animator.OrNull()?.SetTrigger(trigger.Name));
        }

        _flying.Add(flight);
        flight.Launch(Settings.GetStartTimeOffset(index, _renderCount));
    }

    private float DrawDuration() => Settings.GetRandomDuration() * _durationMultiplier;

    /// <summary>
    /// The shared curve bends time first, and the route's curve is read at the result. If the
    /// shared curve gives 0.25 at half time, the icon is where the route puts it at 0.25.
    /// </summary>
    private float GetComposedTranslationCurve(float share) =>
        Settings.RouteSettings.TranslationCurve.At(_translationTimeCurve.At(share));

    private void OnTranslationStarted(Vector3 start, float secondsTillLanding)
    {
        ShowImpactFx();
        // A single icon gets no floating number. The text shows the full amount, not the number of
        // icons.
        if (_renderCount > 1 && Settings.ShouldShowNumber)
        {
            var amount = new IncrementNumberTextParams(_currencyUid!, _originalCount);
            _effectRenderer.OrNull()?.SpawnDelayedEffect(
                this, Settings.DelayBeforeShowNumber, OverlayEffect.IncrementNumberText, start, amount);
        }

        InvokeVisualisationStartedCallback(secondsTillLanding);
    }

    private void OnIconLanded(FlyingCurrency flight)
    {
        _flying.Remove(flight);
        // The index follows the order of landing and counts from 0: three icons report 0, 1 and 2
        // of 3, and the third landing ends the run.
        ReportHit(_countFinished, _renderCount, flight.End);
        Discard(flight);
        if (++_countFinished == _renderCount)
            Finish();
    }

    private void OnInstanceLanded(FlyingCurrency flight)
    {
        _flying.Remove(flight);
        Discard(flight);
        ReportHit(++_countFinished, 1, flight.End);
        Finish();
    }

    /// <summary>
    /// Icons belong to a pool and go back to it; the reward object belongs to this command and is
    /// destroyed.
    /// </summary>
    private void Discard(FlyingCurrency flight)
    {
        if (flight.Flyer == _instance)
            _instance.OrNull()?.Destroy();
        else
            flight.Flyer.OrNull().Release();
    }

    private void Finish()
    {
        // A flight may be shorter than the pause. With a pause of 2 seconds and a flight of 1, the
        // command leaves the queue after 1 second.
        LeaveQueue();
        if (_forceCompleted)
            Complete();
        else
            After(Settings.CompletionDelay, Complete);
    }

    private void Fail()
    {
        CurrentStatus = CommandStatus.Failure;
        Complete();
    }

    private void Complete()
    {
        if (Completed)
            return;

        // Set before the callback, so that a listener which forces completion finds the work done
        // and the callback isn't run again.
        Completed = true;
        Guard(() => _currencyVisualizationEndedCallback?.Invoke(_currencyUid!));
    }

    private void InvokeVisualisationStartedCallback(float secondsTillLanding)
    {
        // The first caller decides the seconds that listeners get; later calls are ignored.
        if (_visualisationStartedCallbackInvoked)
            return;

        _visualisationStartedCallbackInvoked = true;
        Guard(() => _currencyVisualizationStartedCallback?.Invoke(_currencyUid!, _originalCount, secondsTillLanding));
    }

    private void ReportHit(int index, int total, Vector3 position) =>
        Guard(() => _currencyCoinHitCallback?.Invoke(_pathUid, index, total, position));

    /// <summary>A listener that fails must not keep the flight from ending.</summary>
    private void Guard(Action callback)
    {
        // Without the catch, an exception from a hit listener would skip the counting in
        // OnIconLanded. The command would then never complete, and the animator would wait for it.
        try
        {
            callback();
        }
        catch (Exception failure)
        {
            string data = $"{_currencyUid} x {_originalCount} on {_pathUid}";
            QzvDebug.LogError(LogCat.Wallet, $"Exception: {failure.Message}, Data: {data}, {failure.StackTrace}");
        }
    }

    private void ShowAppearingFx(Vector3 position) =>
        ShowEffect(Settings.AppearingFxPrefab, Settings.AppearingFxDelay, Settings.AppearingFxLifetime, () => position);

    /// <summary>
    /// The position is looked up when the effect appears and not when it is requested, so a target
    /// that moves during the delay is still met. A path without positions gives zero.
    /// </summary>
    private void ShowImpactFx() => ShowEffect(
        Settings.ImpactFxPrefab,
        Settings.ImpactFxDelay,
        Settings.ImpactFxLifetime,
        () => TransformDrivenPathsRegister.GetPositions(_pathUid)?.LastOrDefault() ?? Vector3.Zero);

    private void ShowEffect(string? templateName, float delay, float lifetime, Func<Vector3> position)
    {
        if (templateName is null || Templates.Get(templateName) is not { } template)
            return;

        if (_objProvider!.GetImpactFx(template) is not { } effect)
            return;

        // The effect is spawned now but hidden until its delay is over. With a delay of 0.2 and a
        // lifetime of 1, it shows at 0.2 and is released at 1.2 seconds.
        effect.SetActive(false);
        _effects.Add(effect);
        After(delay, () =>
        {
            if (!effect.IsAlive() || !_effects.Contains(effect))
                return;

            effect.Transform.Position = position();
            effect.SetActive(true);
        });
        After(delay + lifetime, () =>
        {
            // Being in the list means that this command still owns the effect. If ReleaseEffects
            // was quicker, Remove returns false and the effect isn't released twice.
            if (_effects.Remove(effect))
                effect.OrNull().Release();
        });
    }

    private void ReleaseEffects()
    {
        _effects.ForEach(static effect => effect.OrNull().Release());
        _effects.Clear();
    }

    /// <summary>
    /// Start the command's delays through this method, or Reset can't stop them.
    /// </summary>
    private Tween After(float seconds, Action action)
    {
        Tween timer = Tweens.Delay(seconds, action);
        _tweenersToKill.Add(timer);
        return timer;
    }

    /// <summary>Logs each field that shows that the command was not reset since its last use.</summary>
    private void ReportLeftovers()
    {
        Report(IsTimeConstraint, nameof(IsTimeConstraint));
        Report(_currencyUid is not null, nameof(_currencyUid));
        Report(_objProvider is not null, nameof(_objProvider));
        Report(_selectedSettings is not null, nameof(_selectedSettings));
        Report(_pathUid.Length > 0, nameof(_pathUid));
        Report(_originalCount != 0, nameof(_originalCount));
        Report(_renderCount != 0, nameof(_renderCount));
        Report(_currencyVisualizationStartedCallback is not null, nameof(_currencyVisualizationStartedCallback));
        Report(_currencyVisualizationEndedCallback is not null, nameof(_currencyVisualizationEndedCallback));
        Report(_currencyCoinHitCallback is not null, nameof(_currencyCoinHitCallback));
        Report(Completed, nameof(Completed));
        Report(_flying.Count > 0, nameof(_flying));
        Report(_forceCompleted, nameof(_forceCompleted));
        Report(_instanceBasedCurrencyFlightSettings is not null, nameof(_instanceBasedCurrencyFlightSettings));
        Report(_instance is not null, nameof(_instance));
        Report(_tweenersToKill.Count > 0, nameof(_tweenersToKill));
        Report(GroupDelay > 0, nameof(GroupDelay));

        // Init has not stored its arguments yet, so the logged uid is that of the previous use.
        void Report(bool isLeftOver, string name)
        {
            if (isLeftOver)
                QzvDebug.LogError(LogCat.Wallet, $"AnimateCurrencyCommand {_currencyUid} incorrect state of {name}");
        }
    }
}
