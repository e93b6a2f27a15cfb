using Tilewind.Core.Extensions;

namespace Tilewind.Core.Pools;

/// <summary>A pool of copies of one template, for objects that are spawned and released often.</summary>
public class GoPool : IGoPool
{
    private readonly Stack<SceneObject> _pool;
    private readonly HashSet<SceneObject> _spawnedObjectsSet = [];
    private Action<SceneObject>? _onCreate;

    // Null until the first copy was looked at; all copies have the same components.
    private bool? _hasPooledComponentInPrototype;

    /// <summary>Creates an empty pool whose template is loaded later by its name.</summary>
    public GoPool(string? templateName, Transform? parent, int quantity, Action<SceneObject>? onCreate = null)
    {
        TemplateName = templateName;
        Parent = parent;
        _onCreate = onCreate;
        _pool = new Stack<SceneObject>(quantity);
    }

    /// <summary>Makes that many copies at once.</summary>
    public GoPool(SceneObject template, Transform? parent, int quantity, Action<SceneObject>? onCreate = null)
        : this((string?)null, parent, quantity, onCreate)
    {
        Template = template;
        Fill(quantity);
    }

    public string? TemplateName { get; set; }

    public SceneObject? Template { get; set; }

    /// <summary>The number of free copies.</summary>
    public int PoolCount => _pool.Count;

    /// <summary>The number of copies that are in use.</summary>
    public int SpawnedCount => _spawnedObjectsSet.Count(static spawned => !spawned.Destroyed);

    /// <summary>The parent of the pooled copies.</summary>
    protected Transform? Parent { get; }

    /// <summary>Ensures that at least <paramref name="quantity"/> instances are free.</summary>
    public virtual void Prewarm(int quantity) => Fill(quantity);

    /// <summary>A copy that is shown at once; null only without a template.</summary>
    public SceneObject? Spawn()
    {
        SceneObject? spawned = TakeFree() ?? Create();
        if (spawned is null)
            return null;

        spawned.SetActive(true);
        HandOut(spawned);
        return spawned;
    }

    /// <summary>Spawns an instance and returns its component, or null if it has none of that type.</summary>
    public T? Spawn<T>()
        where T : class =>
        ComponentOf<T>(Spawn());

    /// <summary>Takes a copy back; whatever is not handed out by this pool is left alone.</summary>
    public virtual void Release(SceneObject? sceneObject)
    {
        if (sceneObject is null || !_spawnedObjectsSet.Remove(sceneObject) || sceneObject.Destroyed)
            return;

        sceneObject.SetActive(false);
        _pool.Push(sceneObject);
        sceneObject.Get<IPoolItem>()?.OnRelease();
    }

    public void ForceReleaseAll()
    {
        _spawnedObjectsSet.RemoveWhere(static spawned => spawned.Destroyed);
        foreach (SceneObject spawned in _spawnedObjectsSet.ToArray())
            spawned.Release();
    }

    /// <summary>Destroys the free copies; those that are handed out stay.</summary>
    public void Cleanup()
    {
        while (_pool.TryPop(out SceneObject? free))
        {
            free.SetActive(false);
            if (free.IsAlive())
                free.Destroy();
        }

        _onCreate = null;
    }

    protected SceneObject? Create()
    {
        if (Template.OrNull() is not { } template)
        {
            EngineLog.Error($"Pool {TemplateName} has no template and cannot create");
            return null;
        }

        SceneObject copy = Templates.Copy(template, Parent, active: false);
        SetUp(copy);
        return copy;
    }

    /// <summary>Makes a new copy one of this pool's.</summary>
    protected void SetUp(SceneObject copy)
    {
        PoolItem item = copy.GetOrAdd<PoolItem>();
        _onCreate.SafeInvoke(copy);
        item.Pool = this;
        copy.Get<IPoolItem>()?.OnInstantiate();
    }

    protected void AddFree(SceneObject copy) => _pool.Push(copy);

    /// <summary>The copy that came back last, if one is free.</summary>
    protected SceneObject? TakeFree()
    {
        while (_pool.TryPop(out SceneObject? free))
        {
            // A free copy may have been destroyed with its parent.
            if (free.IsAlive())
                return free;
        }

        return null;
    }

    protected void HandOut(SceneObject spawned)
    {
        _spawnedObjectsSet.Add(spawned);
        if (_hasPooledComponentInPrototype == false)
            return;

        IPoolItem? item = spawned.Get<IPoolItem>();
        _hasPooledComponentInPrototype ??= item is not null;
        item?.OnSpawn();
    }

    protected static T? ComponentOf<T>(SceneObject? spawned)
        where T : class
    {
        if (spawned is null)
            return null;

        T? component = spawned.Get<T>();
        if (component is null)
            EngineLog.Error($"Spawned item '{spawned.Name}' doesn't have target component: {typeof(T).Name}", spawned);

        return component;
    }

    private void Fill(int quantity)
    {
        for (int missing = quantity - _pool.Count; missing > 0; missing--)
        {
            if (Create() is not { } copy)
                return;

            AddFree(copy);
        }
    }
}
