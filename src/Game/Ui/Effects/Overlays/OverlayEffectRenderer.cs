/*
 * Turns requests for an effect at a position into pooled objects under one canvas transform.
 * InitializeByContext must come first, as it supplies the settings without which SpawnEffect
 * returns at once. A request finds or loads the pool of its kind, then passes the position lock
 * and the drop flag before a controller is launched; a delayed request takes the same path when
 * its timer ends. Active controllers and pending timers are recorded so that an interruption can
 * end them, and each controller leaves the record through its release callback.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Content;
using Tilewind.Core.Components;
using Tilewind.Core.Pools;
using Tilewind.Meta.Flow;

namespace Tilewind.Ui.Effects.Overlays;

/// <summary>Spawns pooled effects above the interface.</summary>
/// <remarks>
/// When the reward flow of a level is interrupted, its effects vanish and new ones are refused until
/// <see cref="ResetDropFlag"/> or <see cref="Refresh"/> is called.
/// </remarks>
public sealed class OverlayEffectRenderer : QzvComponent, IContextInitializable
{
    private const float ShortestDelaySeconds = 0.01f;

    private static readonly OverlayEffect[] s_interruptableTypes = [OverlayEffect.IncrementNumberText, OverlayEffect.CurrencyHit];
    /// <summary>
    /// Loaded ahead of use; the other kind loads its template when it is first spawned.
    /// </summary>
    private static readonly OverlayEffect[] s_effectsToLoad = [OverlayEffect.CurrencyHit];

    [Authored]
    internal Transform _canvasTransform = null!;

    private readonly Dictionary<OverlayEffect, GoPool> _poolMap = [];
    /// <summary>
    /// The time of the last spawn for each kind and exact position, which Spawn compares with the
    /// lock time.
    /// </summary>
    private readonly Dictionary<(OverlayEffect, Vector3), double> _startTimesOfEffectsAtPosition = [];
    private readonly Dictionary<OverlayEffectController, OverlayEffect> _currentyActiveEffects = [];
    private readonly List<(OverlayEffect Effect, Tween Timer)> _delayedEffectsList = [];
    private IEventDispatcher? _eventDispatcher;
    private GenericResourceProvider _genericResourceProvider = null!;
    private OverlayEffectSettings? _effectSettings;
    private bool _dropInterruptableEffects;

    public void InitializeByContext(IContext context)
    {
        _genericResourceProvider = context.Resolve<GenericResourceProvider>();
        _effectSettings = _genericResourceProvider.GetPreloaded<OverlayEffectSettings>(GenericResKeys.OverlayEffectSettings);
        // Must follow the assignment of the settings, because LoadPool gives up while they are
        // null.
        Prewarm().Forget();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        // Removed before it is added, so initialising again does not leave the handler registered
        // twice.
        _eventDispatcher.RemoveListener<LevelRewardInterruptionEvent>(OnInterrupted);
        _eventDispatcher.AddListener<LevelRewardInterruptionEvent>(OnInterrupted);
    }

    /// <summary>Shows an effect at a world position. The first one of a kind waits for its template.</summary>
    public async Task SpawnEffect(OverlayEffect effect, Vector3 position, IAdditionalEffectParams? parameters = null)
    {
        if (_effectSettings?.GetSetting(effect) is not { } setting)
            return;

        // The wait may span several frames, so Spawn makes its checks afterwards, against the
        // state at that time.
        if ((_poolMap.GetValueOrDefault(effect) ?? await LoadPool(effect)) is { } pool)
            Spawn(pool, setting, position, parameters);
    }

    /// <param name="caller">Owns the timer: if it is a component that gets destroyed, the effect is dropped.</param>
    /// <param name="delay">In seconds, at least 0.01.</param>
    public void SpawnDelayedEffect(
        object caller, float delay, OverlayEffect effect, Vector3 position, IAdditionalEffectParams? parameters = null)
    {
        if (delay < ShortestDelaySeconds)
        {
            QzvDebug.LogError(
                LogCat.General,
                $"SpawnDelayedEffect: forbidden to use such a small delay: {delay}use synchronous method instead");
            return;
        }

        // Refused here, the effect gets no timer, so it does not appear later even if the flag is
        // reset in the meantime.
        if (IsDropped(effect))
            return;

        // Timers that have ended are cleared out on each new request, which keeps the list from
        // growing.
        _delayedEffectsList.RemoveAll(static entry => !entry.Timer.Playing);
        _delayedEffectsList.Add((effect, Tweens.Delay(delay, () => SpawnEffect(effect, position, parameters).Forget(), caller)));
    }

    public void ResetDropFlag() => _dropInterruptableEffects = false;

    /// <summary>Accepts effects again and forgets the scheduled ones, which still appear.</summary>
    public void Refresh()
    {
        ResetDropFlag();
        _delayedEffectsList.Clear();
    }

    /// <summary>Empties the pools. Nothing is spawned until the renderer is initialised again.</summary>
    public void ResetState()
    {
        foreach (GoPool pool in _poolMap.Values)
            pool.Cleanup();

        _poolMap.Clear();
        _eventDispatcher?.RemoveListener<LevelRewardInterruptionEvent>(OnInterrupted);
        // Doubles as the mark of a reset: SpawnEffect returns early, and a load still under way
        // makes no pool.
        _effectSettings = null;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        ResetState();
    }

    private async Task Prewarm()
    {
        foreach (OverlayEffect effect in s_effectsToLoad)
            await LoadPool(effect);
    }

    /// <summary>Returns null if the renderer was reset while the template loaded.</summary>
    private async Task<GoPool?> LoadPool(OverlayEffect effect)
    {
        string name = OverlayEffectExtensions.EffectsFolder + effect.ToPrefabName();
        var template = await _genericResourceProvider.CacheAndLoadAsync<SceneObject>(this, name, AssetLoadPriority.InQueue);
        // A pool made now would be added after the reset had emptied the map.
        if (_effectSettings is null)
            return null;

        // Prewarming and a first spawn can wait for the same template. Whichever resumes first
        // makes the pool, and the other must use it instead of replacing it.
        if (!_poolMap.TryGetValue(effect, out GoPool? pool))
            _poolMap[effect] = pool = new GoPool(template, _canvasTransform, effect.ToPoolSize());

        return pool;
    }

    private void Spawn(GoPool pool, SingleEffectSetting setting, Vector3 position, IAdditionalEffectParams? parameters)
    {
        (OverlayEffect, Vector3) key = (setting.Effect, position);
        // With a lock of 0.1, a hit at 2.00 seconds blocks another at the same position at 2.05
        // but not at 2.15. A position that differs at all has a lock of its own.
        bool isLocked = FrameTime.Now - _startTimesOfEffectsAtPosition.GetValueOrDefault(key) < setting.LockTime;
        if (isLocked || IsDropped(setting.Effect) || pool.Spawn<OverlayEffectController>() is not { } controller)
            return;

        // Recorded only once a controller was obtained, so a refused request does not extend the
        // lock.
        _startTimesOfEffectsAtPosition[key] = FrameTime.Now;
        controller.Launch(setting.AutoReleaseTime, position, ReleaseCallback);
        controller.Transform.MoveToFront();
        // Kept until the release callback, so that an interruption can tell which kind each
        // controller shows.
        _currentyActiveEffects[controller] = setting.Effect;
        if (parameters is not null)
            controller.SceneObject.Get<IParamsAppliable>()?.Apply(parameters);
    }

    private void ReleaseCallback(OverlayEffectController controller) => _currentyActiveEffects.Remove(controller);

    private bool IsDropped(OverlayEffect effect) => _dropInterruptableEffects && s_interruptableTypes.Contains(effect);

    private void OnInterrupted(LevelRewardInterruptionEvent message)
    {
        // Set first, because IsDropped reads it in both loops below.
        _dropInterruptableEffects = true;
        foreach ((OverlayEffectController controller, OverlayEffect effect) in _currentyActiveEffects)
        {
            // ForceRelease only sets a flag for the next frame. Releasing here would call back
            // into ReleaseCallback and change the dictionary during the loop.
            if (IsDropped(effect))
                controller.ForceRelease();
        }

        foreach ((OverlayEffect effect, Tween timer) in _delayedEffectsList)
        {
            if (IsDropped(effect))
                timer.Stop();
        }

        _delayedEffectsList.RemoveAll(static entry => !entry.Timer.Playing);
    }
}
