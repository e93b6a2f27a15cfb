using System.Collections;
using System.Numerics;
using Engine.Motion;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Core.Pools;
using Tilewind.Core.Routines;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Cells;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Effects.Simple;
using Tilewind.Match3.Render.Effects.Waves;
using Tilewind.Match3.Render.Resources;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Effects;

namespace Tilewind.Match3.Render.Effects;

/// <summary>
/// Shows every effect over the board. An effect that the level lacks is left out: what waits for it is told at once, so play
/// goes on.
/// </summary>
public sealed partial class FxRenderer
    : QzvComponent, IFxRenderer, IPreSwapInitialtedEffectRenderer, IContextInitializable, ICoroutineExecutor
{
    // From a cell's corner to its middle.
    private static readonly Vector2 s_centerOffset = new(0.5f);

    private readonly HashSet<Tween> _tweenersSet = [];
    private readonly HashSet<SceneObject> _releaseableGoSet = [];
    private readonly Dictionary<PreSwapInitialtedEffectId, IPreSwapInitiatedEffect> _preSwapInitialtedEffects = [];
    private IGridController _gridController = null!;
    private TileController _tileController = null!;
    private IGameController _gameController = null!;
    private RendererContainers _rendererContainers = null!;
    private TileResourceSelector _tileResourceSelector = null!;
    private ITurnsPanelController? _turnsPanel;
    private IVibrationsWrapper _vibrations = null!;
    private M3Settings _settings = null!;
    private TilesResources _tilesResources = null!;
    private ICellController _cellController = null!;

    public Component RoutineOwner => this;

    private Vector2 CellSize => _tilesResources.CellSize;

    /// <summary>The height of a cell in the world, where the board may be scaled.</summary>
    private float ShownCellHeight => CellSize.Y * _gridController.Transform.WorldScale.Y;

    public void InitializeByContext(IContext context)
    {
        _tilesResources = context.Resolve<TilesResources>();
        _gridController = context.Resolve<IGridController>();
        _tileController = context.Resolve<TileController>();
        _gameController = context.Resolve<IGameController>();
        _rendererContainers = context.Resolve<RendererContainers>();
        _tileResourceSelector = context.Resolve<TileResourceSelector>();
        _turnsPanel = context.Resolve<ITurnsPanelController>(allowNull: true);
        _vibrations = context.Resolve<IVibrationsWrapper>();
        _settings = context.Resolve<M3Settings>();
        _cellController = context.Resolve<ICellController>();
    }

    public Routine? StartCoroutine(IEnumerator routine) => StartRoutine(routine);

    public void StopCoroutine(Routine? routine) => StopRoutine(routine);

    /// <summary>Removes all effects that are still playing, when the player skips them.</summary>
    public void Complete()
    {
        StopTimers();
        foreach (SceneObject effect in _releaseableGoSet.ToArray())
            effect.Release();

        _releaseableGoSet.Clear();
    }

    public SceneObject? SpawnFx(FxType fxType)
    {
        SceneObject? effect;
        if (fxType == FxType.SlotMachineColorBombAppear)
        {
            var ball = _rendererContainers.SpawnFx<SlotMachineDiscoBallEffect>(fxType);
            ball?.SetDiscoBallType(_settings.IsSuperDiscoBallActive);
            effect = ball?.SceneObject;
        }
        else
        {
            effect = _rendererContainers.SpawnFx(fxType);
        }

        SetAutoreleaseComponentTimer(effect, _settings.SpawnFxReleaseTime);
        return effect;
    }

    public void ReleaseFx(SceneObject fx) => fx.Release();

    public SceneObject? StartShake(Coords coords, float shakeEffectTime)
    {
        if (_tileController.GetTileViewByCoord(coords, allowLogError: false) is not { } view)
            return null;

        view.Animator.Shake();
        return Spawn<ActivePoolItem>(FxType.ShakeOverlayEffect, coords, shakeEffectTime)?.SceneObject;
    }

    public void PlayHapticFeedback(ImpactPreset preset, bool allowMultiple) => _vibrations.PlayHaptic(preset, allowMultiple);

    public void PlayHapticSequence(ImpactPreset preset, int count, float duration) =>
        _vibrations.PlayHapticSequence(preset, count, duration);

    public void ShakeBoard(Coords coords, ShakeSettingsType shakeSettings) => _gridController.TweenShakeBoard(-1, shakeSettings);

    public void PlayGondolaFlagAnimation(Coords coords)
    {
        _cellController.GetCellView(coords)?.Animate(CellAnimation.FlagEndCollect);
        PlayHapticFeedback(ImpactPreset.HeavyImpact, allowMultiple: false);
    }

    public void SetTileHighlight(Coords coords, bool value) =>
        (_tileController.GetTileViewByCoord(coords, allowLogError: false) as TileView)?.SetGlow(value);

    public void ReduceOneTurn() => _turnsPanel?.ReduceTextNumber();

    public void StopRain() => RainEffect.StopRain();

    public void StopDim() => DimEverythingEffect.StopDim();

    /// <summary>Silences the effects, so that the hidden board is not heard behind the success screen.</summary>
    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopTimers();
    }

    private static SceneObject ObjectOf(object effect) => ((Component)effect).SceneObject;

    private static Vector3 Flat(Vector2 point) => new(point, 0);

    /// <summary>Spawns an effect that covers exactly one cell. The position may lie between cells.</summary>
    private T? Spawn<T>(FxType fxType, Vector2 position, float releaseTime, Action<T>? setUp = null)
        where T : class
    {
        if (_rendererContainers.SpawnFx<T>(fxType) is not { } effect)
            return null;

        setUp?.Invoke(effect);
        LocateEffectInLocalSpace(ObjectOf(effect), releaseTime, position);
        return effect;
    }

    private T? Spawn<T>(FxType fxType, Coords coords, float releaseTime, Action<T>? setUp = null)
        where T : class =>
        Spawn(fxType, coords.ToEngineVector2(), releaseTime, setUp);

    /// <summary>Spawns an effect centred on a cell.</summary>
    private T? SpawnAround<T>(FxType fxType, Vector2 point, float releaseTime, Action<T>? setUp = null)
        where T : Component
    {
        if (_rendererContainers.SpawnFx<T>(fxType) is not { } effect)
            return null;

        effect.Transform.LocalPosition = Flat(_gridController.ToLocalPosition(point));
        setUp?.Invoke(effect);
        SetAutoreleaseComponentTimer(effect.SceneObject, releaseTime);
        return effect;
    }

    private void LocateEffectInLocalSpace(SceneObject effect, float releaseTime, Vector2 position)
    {
        SetAutoreleaseComponentTimer(effect, releaseTime);
        if (effect.Transform is UiRect rect)
            RendererContainers.LeftBottomAlignment(rect, CellSize, position * CellSize);
    }

    private void LocateEffectInWorldSpace(SceneObject effect, float releaseTime, Vector3 worldPosition)
    {
        SetAutoreleaseComponentTimer(effect, releaseTime);
        effect.Transform.Position = worldPosition;
    }

    /// <summary>
    /// Returns the effect to its pool after <paramref name="time"/> seconds. With a negative time it must release itself.
    /// </summary>
    private void SetAutoreleaseComponentTimer(SceneObject? effect, float time)
    {
        if (effect?.Get<AutoReleaseEffect>() is not { } release)
            return;

        // An effect that is released before its time stays in the set, and is destroyed with its level's pools.
        _releaseableGoSet.RemoveWhere(static earlier => earlier.Destroyed);
        _releaseableGoSet.Add(effect);
        release.SetTime(time);
        release.SetCallback(() => _releaseableGoSet.Remove(effect));
    }

    private void StopTimers()
    {
        foreach (Tween tween in _tweenersSet)
            tween.Stop();

        _tweenersSet.Clear();
    }

    /// <summary>Calls later, unless the player skips the animation.</summary>
    private void InvokeUnlessCompleted(float delay, Action call)
    {
        Tween? tween = null;
        tween = Rx.Invoke(delay, _ =>
        {
            _tweenersSet.Remove(tween!);
            call();
        });
        _tweenersSet.Add(tween);
    }

    private void SetupEffectColorByKind(SceneObject effect, TileKinds kind) => WithKind(kind, tile =>
    {
        if (effect.Get<EffectDisplayStateConfiguratorComponent>() is not { } configurator)
            return;

        configurator.SetParticlesColor(tile.Color);
        configurator.SetSpritesColor(tile.Color);
    });

    /// <summary>Runs the callback once the level's view data for that colour is available.</summary>
    private void WithKind(TileKinds kind, Action<TileViewData> call)
    {
        async Task Find()
        {
            if (await _tilesResources.GetAsync(kind) is { } tile)
                call(tile);
        }

        Find().Forget();
    }
}
