namespace Tilewind.Ui.Lists;

/// <summary>The one pool that all recycling lists take their rows from, kept for each template.</summary>
public sealed class SimpleGOPool : Component
{
    private static readonly ProcessValue<SimpleGOPool?> s_instance = new(null, endsWithScene: true);

    /// <summary>Every instance of each template, pooled or in use, in the order of creation.</summary>
    private readonly Dictionary<SceneObject, List<PooledItem>> _pool = [];
    private readonly Dictionary<SceneObject, Transform> _poolSubObjects = [];

    /// <summary>The pool of the current scene, created on first use.</summary>
    public static SimpleGOPool Instance =>
        s_instance.Value.OrNull() ?? (s_instance.Value = new SceneObject(nameof(SimpleGOPool)).Add<SimpleGOPool>());

    /// <summary>Creates instances until the template has <paramref name="count"/> of them, those in use included.</summary>
    public void PreWarmPool(SceneObject template, int count)
    {
        if (count < 1)
            return;

        List<PooledItem> items = ItemsOf(template);
        while (items.Count < count)
            CreateNewItemInPool(items, template, remainPooled: true);
    }

    /// <summary>Takes a free instance, or creates one. The caller parents and activates it.</summary>
    public SceneObject GetObjectFromPool(SceneObject template) => GetNextAvailableObject(ItemsOf(template), template);

    /// <summary>Deactivates and parks an instance. An object that this pool did not create is left alone.</summary>
    public void ReturnObjectToPool(SceneObject instance)
    {
        if (instance.OrNull()?.Get<PooledItem>() is not { } item)
            return;

        foreach ((SceneObject template, List<PooledItem> items) in _pool)
        {
            if (!items.Contains(item))
                continue;

            item.isPooled = true;
            instance.SetActive(false);
            instance.Transform.SetParent(_poolSubObjects[template], keepWorldPlace: false);
            item.OnRelesed();
            return;
        }
    }

    private List<PooledItem> ItemsOf(SceneObject template) => _pool.GetValueOrDefault(template) ?? CreatePool(template);

    private List<PooledItem> CreatePool(SceneObject template)
    {
        // Templates that were part of a screen are destroyed with it, so their instances can never be requested again.
        foreach (SceneObject gone in _pool.Keys.Where(static known => known.Destroyed).ToArray())
        {
            _poolSubObjects[gone].SceneObject.Destroy();
            _poolSubObjects.Remove(gone);
            _pool.Remove(gone);
        }

        _poolSubObjects[template] = new SceneObject("[Pool]" + template.Name, Transform).Transform;
        return _pool[template] = [];
    }

    private SceneObject GetNextAvailableObject(List<PooledItem> items, SceneObject template)
    {
        items.RemoveAll(static item => item.Destroyed);
        PooledItem taken = items.Find(static item => item.isPooled) ?? CreateNewItemInPool(items, template, remainPooled: false);
        taken.isPooled = false;
        taken.OnSpawned();
        return taken.SceneObject;
    }

    private PooledItem CreateNewItemInPool(List<PooledItem> items, SceneObject template, bool remainPooled)
    {
        SceneObject instance = Templates.Copy(template, remainPooled ? _poolSubObjects[template] : null, active: !remainPooled);
        PooledItem item = instance.GetOrAdd<PooledItem>();
        item.isPooled = remainPooled;
        items.Add(item);
        return item;
    }
}
