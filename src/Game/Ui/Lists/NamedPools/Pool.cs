namespace Tilewind.Ui.Lists.NamedPools;

/// <summary>Keeps inactive copies of one template under a named holder and hands them out.</summary>
/// <remarks>The last free copy is never handed out before the pool has grown, because it is the model for new copies.</remarks>
public sealed class Pool
{
    private readonly Stack<PoolObject> _availableObjStack = [];
    private readonly SceneObject? _rootObj;
    private readonly PoolInflationType _inflationType;
    private readonly string _poolName = "";
    private int _objectsInUse;

    /// <summary>Creates the model and <paramref name="initialCount"/> more copies, at least one.</summary>
    /// <param name="template">Null gives a pool that stays empty.</param>
    public Pool(
        string poolName,
        SceneObject? template,
        Transform? parent,
        int initialCount,
        PoolInflationType inflationType,
        InitObject? initObject = null)
    {
        if (template is null)
            return;

        _poolName = poolName;
        _inflationType = inflationType;
        _rootObj = new SceneObject(poolName + "Pool", parent);
        AddCopyOf(template, initObject);
        Populate(Math.Max(1, initialCount));
    }

    /// <summary>The game time of the construction or of the last request.</summary>
    public double lastUsedTime { get; private set; } = FrameTime.Now;

    /// <summary>Returns a copy, or null when the pool cannot grow.</summary>
    public SceneObject? NextAvailableObject(bool autoActive)
    {
        lastUsedTime = FrameTime.Now;
        if (_availableObjStack.Count == 0 || (_availableObjStack.Count == 1 && !TryGrow()))
            return null;

        PoolObject copy = _availableObjStack.Pop();
        _objectsInUse++;
        copy.isPooled = false;
        if (autoActive)
            copy.SceneObject.SetActive(true);

        return copy.SceneObject;
    }

    /// <summary>A copy of another pool is refused with an error; one that is returned twice is stored once.</summary>
    public void ReturnObjectToPool(PoolObject copy)
    {
        if (copy.poolName != _poolName)
        {
            EngineLog.Error($"Trying to add object to incorrect pool {copy.poolName} {_poolName}");
            return;
        }

        _objectsInUse--;
        if (!copy.isPooled)
            Store(copy);
    }

    private bool TryGrow()
    {
        int count = _inflationType switch
        {
            PoolInflationType.INCREMENT => 1,
            PoolInflationType.DOUBLE => _availableObjStack.Count + Math.Max(0, _objectsInUse),
            _ => 0,
        };
        Populate(count);
        return count > 0;
    }

    private void Populate(int count)
    {
        for (int i = 0; i < count; i++)
            AddCopyOf(_availableObjStack.Peek().SceneObject, _availableObjStack.Peek().initObject);
    }

    private void AddCopyOf(SceneObject model, InitObject? initObject)
    {
        SceneObject copy = Templates.Copy(model, _rootObj!.Transform, active: false);
        initObject?.Invoke(copy);
        PoolObject marker = copy.GetOrAdd<PoolObject>();
        (marker.poolName, marker.initObject) = (_poolName, initObject);
        Store(marker);
    }

    private void Store(PoolObject copy)
    {
        copy.SceneObject.SetActive(false);
        copy.SceneObject.Name = _poolName;
        _availableObjStack.Push(copy);
        copy.isPooled = true;
        copy.OnReturnToPool?.Invoke();
        copy.Transform.SetParent(_rootObj!.Transform, keepWorldPlace: false);
    }
}
