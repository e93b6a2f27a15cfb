namespace Tilewind.App.Contexts;

/// <summary>The root of all contexts; start-up adds services to it step by step.</summary>
public class IncrementalContext : ContextBase, IIncrementalContext
{
    private readonly OrderedDictionary<UniqType, object> _registerWaiting = [];
    private readonly HashSet<object> _contextInitialized = new(ReferenceEqualityComparer.Instance);

    public virtual void AddServiceToRegister<TKey>(TKey service, string? tag = null)
        where TKey : class
    {
        if (!_registerWaiting.TryAdd(new UniqType(typeof(TKey), tag), service))
            throw new ArgumentException($"{typeof(TKey).Name} already exists");
    }

    public virtual void RegisterContext()
    {
        OnRegisterContext();
        foreach (UniqType key in _registerWaiting.Keys)
        {
            if (Resolvers[key] is not InstanceResolver { Instance: IContextInitializable service })
                continue;

            if (_contextInitialized.Contains(service))
                continue;

            service.InitializeByContext(this);
            _contextInitialized.Add(service);
        }

        _registerWaiting.Clear();
    }

    protected override void OnRegisterContext()
    {
        foreach ((UniqType key, object service) in _registerWaiting)
            RegisterInstance(key.Type, service, key.Tag);

        SnapshotResolvers();
    }
}
