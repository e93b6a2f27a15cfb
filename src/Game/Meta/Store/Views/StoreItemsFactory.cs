using Tilewind.Core.Components;
using Tilewind.Core.Pools;
using Tilewind.Levels.Characters;

namespace Tilewind.Meta.Store.Views;

/// <summary>Keeps a pool of views for each template of the store's entries.</summary>
public sealed class StoreItemsFactory : QzvComponent
{
    [Authored]
    internal List<StringSceneObjectPair> _prefabsPairs = [];

    /// <summary>The parent of the idle views; null for this object.</summary>
    [Authored]
    internal Transform? _itemsHolder;

    private readonly Dictionary<SceneObject, GoPool> _spawnedItems = [];
    private Dictionary<string, GoPool>? _pools;

    private Dictionary<string, GoPool> Pools => _pools ??= CreatePools();

    /// <summary>Returns a view from the pool of that name, or logs an error and returns null.</summary>
    public SceneObject? Create(string name)
    {
        if (!Pools.TryGetValue(name, out GoPool? pool) || pool.Spawn() is not { } view)
        {
            EngineLog.Error("Couldn't find prefab for store item: " + name, this);
            return null;
        }

        _spawnedItems[view] = pool;
        return view;
    }

    /// <summary>Returns a view to its pool, or destroys it if there is no pool of that name.</summary>
    public void Release(string name, SceneObject view)
    {
        _spawnedItems.Remove(view);
        if (Pools.TryGetValue(name, out GoPool? pool))
            Return(view, pool);
        else
            view.Destroy();
    }

    public void ReleaseAll()
    {
        foreach ((SceneObject view, GoPool pool) in _spawnedItems)
            Return(view, pool);

        _spawnedItems.Clear();
    }

    private Dictionary<string, GoPool> CreatePools()
    {
        Dictionary<string, GoPool> pools = [];
        foreach (StringSceneObjectPair pair in _prefabsPairs)
        {
            if (pair.Value is { } template)
                pools[pair.Key] = new GoPool(template, _itemsHolder ?? Transform, quantity: 1);
            else
                EngineLog.Error("Prefab is null: " + pair.Key, this);
        }

        return pools;
    }

    private void Return(SceneObject view, GoPool pool)
    {
        pool.Release(view);
        view.Transform.SetParent(_itemsHolder ?? Transform, keepWorldPlace: false);
        view.Transform.LocalScale = pool.Template!.Transform.LocalScale;
    }
}
