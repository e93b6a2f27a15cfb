using System.Numerics;
using Tilewind.App.Logging;
using Tilewind.Core.Pools;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Match3.Render.Containers;

public sealed partial class RendererContainers
{
    private Dictionary<TileLayerState, GoPool>? _layersPool;
    private Dictionary<FxType, GoPool>? _fxPool;

    /// <summary>Where a layer's views get their objects. A layer that the level did not announce gets its pool late.</summary>
    public GoPool GetLayersPool(TileLayerState state)
    {
        if (_layersPool?.GetValueOrDefault(state) is { } pool)
            return pool;

        QzvDebug.LogError(LogCat.Match3, $"{state} not found in _layersPool");
        if (_layersPool is null)
            throw new InvalidOperationException("No level is set up");

        return _layersPool[state] = MakeLayersPool(new TileResourceInfo(state), count: 0);
    }

    public GoPool GetFxPool(FxType type) =>
        _fxPool?.GetValueOrDefault(type) ?? throw new KeyNotFoundException($"There is no pool of the effect {type}");

    /// <summary>The component of an effect; null, with an error in the log, when the open level has no such effect.</summary>
    public TEffect? SpawnFx<TEffect>(FxType type)
        where TEffect : class =>
        FindFxPool(type)?.Spawn<TEffect>();

    /// <summary>An effect that the caller has to grow from nothing.</summary>
    public SceneObject? SpawnFx(FxType type)
    {
        SceneObject? effect = FindFxPool(type)?.Spawn();
        if (effect is not null)
            effect.Transform.LocalScale = Vector3.Zero;

        return effect;
    }

    public void PrewarmEventFx(FxType fxType, int count) => GetFxPool(fxType).Prewarm(count);

    /// <summary>Takes back whatever the last level showed. The next level makes pools of its own, so the copies go too.</summary>
    public void ForceReleaseAllSpawned()
    {
        foreach (GoPool pool in _layersPool?.Values.ToArray() ?? [])
            Clear(pool);

        foreach (GoPool pool in _fxPool?.Values.ToArray() ?? [])
            Clear(pool);

        if (TilesViewPool is { } tiles)
            Clear(tiles);

        _layersPool = null;
        _fxPool = null;
        TilesViewPool = null;
    }

    private static void Clear(GoPool pool)
    {
        pool.ForceReleaseAll();
        pool.Cleanup();
    }

    private GoPool? FindFxPool(FxType type)
    {
        if (_fxPool?.GetValueOrDefault(type) is { } pool)
            return pool;

        // Some effects come a moment after their cause, when the level may be closed already.
        if (_fxPool is not null)
            QzvDebug.LogError(LogCat.Match3, $"FxType key {type} not found: the level has no such effect");

        return null;
    }
}
