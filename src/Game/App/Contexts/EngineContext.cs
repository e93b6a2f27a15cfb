namespace Tilewind.App.Contexts;

/// <summary>A context whose services are queued first and registered together over a parent.</summary>
public class EngineContext : ContextBase
{
    private readonly OrderedDictionary<UniqType, object> _registerWaiting = [];

    public EngineContext()
    {
    }

    public EngineContext(bool copyResolvers)
    {
        CopyResolvers = copyResolvers;
    }

    public void AddServiceToRegister<TKey>(TKey service, string? tag = null)
        where TKey : class
    {
        if (!_registerWaiting.TryAdd(new UniqType(typeof(TKey), tag), service))
            throw new ArgumentException($"{typeof(TKey).Name} already exists");
    }

    /// <summary>Queues a service, replacing one that is already queued under the same key.</summary>
    public void AddServiceToRegisterOverride<TKey>(TKey service, string? tag = null)
        where TKey : class =>
        _registerWaiting[new UniqType(typeof(TKey), tag)] = service;

    protected override void OnRegisterContext()
    {
        foreach ((UniqType key, object service) in _registerWaiting)
            RegisterInstance(key.Type, service, key.Tag);

        _registerWaiting.Clear();
    }
}
