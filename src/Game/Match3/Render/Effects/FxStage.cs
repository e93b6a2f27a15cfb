using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Core.Pools;
using Tilewind.Core.Routines;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Effects.Simple;
using Tilewind.Match3.Render.Resources;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Effects;

namespace Tilewind.Match3.Render.Effects;

/// <summary>Puts effects onto the board and takes them away again.</summary>
/// <remarks>An effect that the level lacks is null.</remarks>
internal sealed class FxStage(SceneObject board, IContext context)
{
    /// <summary>The way from a cell's corner to its middle.</summary>
    public static readonly Vector2 CellCenter = new(0.5f);

    private readonly HashSet<Tween> _tweenersSet = [];
    private readonly HashSet<SceneObject> _releaseableGoSet = [];

    public TilesResources TilesResources { get; } = context.Resolve<TilesResources>();

    public IGridController GridController { get; } = context.Resolve<IGridController>();

    public TileController TileController { get; } = context.Resolve<TileController>();

    public IGameController GameController { get; } = context.Resolve<IGameController>();

    public RendererContainers Containers { get; } = context.Resolve<RendererContainers>();

    public TileResourceSelector TileResourceSelector { get; } = context.Resolve<TileResourceSelector>();

    public ITurnsPanelController? TurnsPanel { get; } = context.Resolve<ITurnsPanelController>(allowNull: true);

    public IVibrationsWrapper Vibrations { get; } = context.Resolve<IVibrationsWrapper>();

    public M3Settings Settings { get; } = context.Resolve<M3Settings>();

    public ICellController CellController { get; } = context.Resolve<ICellController>();

    public bool IsShown => board.ActiveInHierarchy;

    public Vector2 CellSize => TilesResources.CellSize;

    /// <summary>The height of a cell in the world, where the board may be scaled.</summary>
    public float ShownCellHeight => CellSize.Y * GridController.Transform.WorldScale.Y;

    public void PlayHapticFeedback(ImpactPreset preset, bool allowMultiple) => Vibrations.PlayHaptic(preset, allowMultiple);

    public void ShakeBoard(Coords coords, ShakeSettingsType shakeSettings) => GridController.TweenShakeBoard(-1, shakeSettings);

    public void ReduceOneTurn() => TurnsPanel?.ReduceTextNumber();

    /// <summary>Removes all effects that are still playing.</summary>
    public void Complete()
    {
        StopTimers();
        foreach (SceneObject effect in _releaseableGoSet.ToArray())
            effect.Release();

        _releaseableGoSet.Clear();
    }

    public static SceneObject ObjectOf(object effect) => ((Component)effect).SceneObject;

    public static Vector3 Flat(Vector2 point) => new(point, 0);

    /// <summary>Spawns an effect that covers exactly one cell. The position may lie between cells.</summary>
    public T? Spawn<T>(FxType fxType, Vector2 position, float releaseTime, Action<T>? setUp = null)
        where T : class
    {
        if (Containers.SpawnFx<T>(fxType) is not { } effect)
            return null;

        setUp?.Invoke(effect);
        LocateEffectInLocalSpace(ObjectOf(effect), releaseTime, position);
        return effect;
    }

    public T? Spawn<T>(FxType fxType, Coords coords, float releaseTime, Action<T>? setUp = null)
        where T : class =>
        Spawn(fxType, coords.ToEngineVector2(), releaseTime, setUp);

    /// <summary>Spawns an effect centred on a cell.</summary>
    public T? SpawnAround<T>(FxType fxType, Vector2 point, float releaseTime, Action<T>? setUp = null)
        where T : Component
    {
        if (Containers.SpawnFx<T>(fxType) is not { } effect)
            return null;

        effect.Transform.LocalPosition = Flat(GridController.ToLocalPosition(point));
        setUp?.Invoke(effect);
        SetAutoreleaseComponentTimer(effect.SceneObject, releaseTime);
        return effect;
    }

    public void LocateEffectInLocalSpace(SceneObject effect, float releaseTime, Vector2 position)
    {
        SetAutoreleaseComponentTimer(effect, releaseTime);
        if (effect.Transform is UiRect rect)
            RendererContainers.LeftBottomAlignment(rect, CellSize, position * CellSize);
    }

    public void LocateEffectInWorldSpace(SceneObject effect, float releaseTime, Vector3 worldPosition)
    {
        SetAutoreleaseComponentTimer(effect, releaseTime);
        effect.Transform.Position = worldPosition;
    }

    /// <summary>
    /// Returns the effect to its pool after <paramref name="time"/> seconds. With a negative time it must release itself.
    /// </summary>
    public void SetAutoreleaseComponentTimer(SceneObject? effect, float time)
    {
        if (effect?.Get<AutoReleaseEffect>() is not { } release)
            return;

        // An effect that is released before its time stays in the set, and is destroyed with its level's pools.
        _releaseableGoSet.RemoveWhere(static earlier => earlier.Destroyed);
        _releaseableGoSet.Add(effect);
        release.SetTime(time);
        release.SetCallback(() => _releaseableGoSet.Remove(effect));
    }

    public void StopTimers()
    {
        foreach (Tween tween in _tweenersSet)
            tween.Stop();

        _tweenersSet.Clear();
    }

    /// <summary>Calls later, unless the player skips the animation.</summary>
    public void InvokeUnlessCompleted(float delay, Action call)
    {
        Tween? tween = null;
        tween = Rx.Invoke(delay, _ =>
        {
            _tweenersSet.Remove(tween!);
            call();
        });
        _tweenersSet.Add(tween);
    }

    public void SetupEffectColorByKind(SceneObject effect, TileKinds kind) => WithColor(kind, Tint.White, color =>
    {
        if (effect.Get<EffectDisplayStateConfiguratorComponent>() is not { } configurator)
            return;

        configurator.SetParticlesColor(color);
        configurator.SetSpritesColor(color);
    });

    /// <summary>Runs the callback once the level's colour of that kind is available.</summary>
    /// <param name="kind">The kind of a tile.</param>
    /// <param name="colorless">The colour for boosters and others whose kind has none.</param>
    /// <param name="call">Takes the colour.</param>
    public void WithColor(TileKinds kind, Tint colorless, Action<Tint> call)
    {
        async Task Find() => call((await TilesResources.GetAsync(kind))?.Color ?? colorless);

        Find().Forget();
    }
}
