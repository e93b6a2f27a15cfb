namespace Tilewind.App.Contexts;

/// <summary>A service container that falls back to its parent context for services that it lacks.</summary>
public abstract class ContextBase : IContext
{
    private ContextBase? _previousContext;

    protected ContextBase()
    {
        Releaser = new ContextReleaser(this);
    }

    public virtual IContextReleaser Releaser { get; }

    /// <summary>The entries in insertion order.</summary>
    internal OrderedDictionary<UniqType, Resolver> Resolvers { get; } = [];

    /// <summary>The context's own entries at the time of registration. These are the ones that it releases.</summary>
    internal List<Resolver> CurrentResolvers { get; private set; } = [];

    /// <summary>Whether the parent's entries are copied at registration, so that a lookup needs only one probe.</summary>
    protected bool CopyResolvers { get; init; }

    /// <summary>Registers the context over its parent and initialises its services.</summary>
    public void RegisterContext(IContext? previousContext)
    {
        FillFrom(previousContext);
        if (CopyResolvers && _previousContext is not null)
            CopyParentEntries(_previousContext);

        foreach (IContextInitializable service in OwnServices())
            service.InitializeByContext(this);
    }

    /// <summary>Registers a reused context. The parent's entries take precedence, and the services are reset first.</summary>
    public void RegisterContextOverride(IContext? previousContext)
    {
        FillFrom(previousContext);
        if (CopyResolvers && _previousContext is not null)
            TakeParentEntries(_previousContext);

        foreach (IContextInitializable service in OwnServices())
        {
            ContextUtils.ForceValuesIfNeeded(service);
            service.InitializeByContext(this);
        }
    }

    internal void UnregisterContext()
    {
        foreach (Resolver resolver in CurrentResolvers)
        {
            if (resolver is InstanceResolver { Instance: IContextReleasable service })
                service.ReleaseByContext(this);
        }

        _previousContext = null;
        Resolvers.Clear();
        CurrentResolvers.Clear();
    }

    /// <summary>Fills the table; runs at each registration, before any service is initialised.</summary>
    protected abstract void OnRegisterContext();

    /// <summary>Records the current entries as the context's own.</summary>
    private protected void SnapshotResolvers() => CurrentResolvers = [.. Resolvers.Values];

    private void FillFrom(IContext? previousContext)
    {
        _previousContext = previousContext as ContextBase;
        OnRegisterContext();
        SnapshotResolvers();
    }

    private void CopyParentEntries(ContextBase parent)
    {
        foreach ((UniqType key, Resolver resolver) in parent.Resolvers)
        {
            if (!Resolvers.TryAdd(key, resolver))
                throw new InvalidOperationException($"{key} already exists in an available context!");
        }
    }

    private void TakeParentEntries(ContextBase parent)
    {
        foreach ((UniqType key, Resolver resolver) in parent.Resolvers)
        {
            bool displaces = Resolvers.TryGetValue(key, out Resolver? own) && !ReferenceEquals(own, resolver);
            if (displaces && own is InstanceResolver { Instance: IContextReleasable service })
                service.ReleaseByContext(this);

            Resolvers[key] = resolver;
        }
    }

    /// <summary>Returns each service once, in the order of its first key.</summary>
    private List<IContextInitializable> OwnServices()
    {
        var met = new HashSet<object>(ReferenceEqualityComparer.Instance);
        var services = new List<IContextInitializable>();
        foreach (Resolver resolver in CurrentResolvers)
        {
            if (resolver is InstanceResolver { Instance: IContextInitializable service } && met.Add(service))
                services.Add(service);
        }

        return services;
    }

    public virtual T Resolve<T>(string? tag = null, bool allowNull = false)
    {
        var key = new UniqType(typeof(T), tag);
        T? value = default;
        if (Resolvers.TryGetValue(key, out Resolver? resolver))
            value = Initialized(resolver, resolver.Resolve<T>());

        if (value is null && _previousContext is not null)
            return _previousContext.Resolve<T>(tag, allowNull);

        return value is not null || allowNull ? value! : throw Missing(key);
    }

    public virtual T Resolve<T, TArg1>(TArg1 arg1, string? tag = null)
    {
        var key = new UniqType(typeof(T), tag);
        T? value = default;
        if (Resolvers.TryGetValue(key, out Resolver? resolver))
            value = Initialized(resolver, resolver.Resolve<T, TArg1>(arg1));

        if (value is null && _previousContext is not null)
            return _previousContext.Resolve<T, TArg1>(arg1, tag);

        return value ?? throw Missing(key);
    }

    public virtual T Resolve<T, TArg1, TArg2>(TArg1 arg1, TArg2 arg2, string? tag = null)
    {
        var key = new UniqType(typeof(T), tag);
        if (Resolvers.TryGetValue(key, out Resolver? resolver))
            return Initialized(resolver, resolver.Resolve<T, TArg1, TArg2>(arg1, arg2))!;

        return _previousContext is null ? throw Missing(key) : _previousContext.Resolve<T, TArg1, TArg2>(arg1, arg2, tag);
    }

    public virtual T Resolve<T, TArg1, TArg2, TArg3>(TArg1 arg1, TArg2 arg2, TArg3 arg3, string? tag = null)
    {
        var key = new UniqType(typeof(T), tag);
        if (Resolvers.TryGetValue(key, out Resolver? resolver))
            return Initialized(resolver, resolver.Resolve<T, TArg1, TArg2, TArg3>(arg1, arg2, arg3))!;

        return _previousContext is null
            ? throw Missing(key)
            : _previousContext.Resolve<T, TArg1, TArg2, TArg3>(arg1, arg2, arg3, tag);
    }

    /// <summary>Initialises a newly constructed object with this context.</summary>
    private T? Initialized<T>(Resolver resolver, T? value)
    {
        if (resolver is not InstanceResolver && value is IContextInitializable service)
            service.InitializeByContext(this);

        return value;
    }

    private static InvalidOperationException Missing(UniqType key) => new($"Can't find resolver by {key}");

    protected void RegisterInstance<TKey>(TKey instance, string? tag = null) =>
        RegisterInstance(typeof(TKey), instance, tag);

    protected void RegisterInstance(Type keyType, object? instance, string? tag = null) =>
        Put(keyType, tag, new InstanceResolver(instance));

    protected void RegisterType<TKey, TResolve>(string? tag = null)
        where TResolve : TKey, new() =>
        Put(typeof(TKey), tag, new TypeResolver<TResolve>());

    protected void RegisterType<TResolve>(Func<TResolve> ctor, string? tag = null) =>
        Put(typeof(TResolve), tag, new TypeResolver0<TResolve>(ctor));

    protected void RegisterType<TResolve, TArg1>(Func<TArg1?, TResolve> ctor, string? tag = null) =>
        Put(typeof(TResolve), tag, new TypeResolver1<TResolve, TArg1>(ctor));

    protected void RegisterType<TResolve, TArg1, TArg2>(Func<TArg1?, TArg2?, TResolve> ctor, string? tag = null) =>
        Put(typeof(TResolve), tag, new TypeResolver2<TResolve, TArg1, TArg2>(ctor));

    protected void RegisterType<TResolve, TArg1, TArg2, TArg3>(Func<TArg1?, TArg2?, TArg3?, TResolve> ctor, string? tag = null) =>
        Put(typeof(TResolve), tag, new TypeResolver3<TResolve, TArg1, TArg2, TArg3>(ctor));

    private void Put(Type type, string? tag, Resolver resolver) => Resolvers[new UniqType(type, tag)] = resolver;
}
