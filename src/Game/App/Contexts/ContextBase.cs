namespace Tilewind.App.Contexts;

/// <summary>A table of services that asks the context it was registered over for whatever it lacks.</summary>
public abstract partial class ContextBase : IContext
{
    private ContextBase? _previousContext;

    protected ContextBase()
    {
        Releaser = new ContextReleaser(this);
    }

    public virtual IContextReleaser Releaser { get; }

    /// <summary>The entries in the order in which their keys came.</summary>
    internal OrderedDictionary<UniqType, Resolver> Resolvers { get; } = [];

    /// <summary>The context's own entries as they were when it was registered; the release goes over them.</summary>
    internal List<Resolver> CurrentResolvers { get; private set; } = [];

    /// <summary>Takes the parent's entries in at registration, so that a lookup needs one probe.</summary>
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

    /// <summary>The same for a context in use again: the parent's entries win, and the services are reset first.</summary>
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

    /// <summary>Notes the entries there are now as the context's own.</summary>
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

    /// <summary>Each service once, in the order of its first key.</summary>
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
}
