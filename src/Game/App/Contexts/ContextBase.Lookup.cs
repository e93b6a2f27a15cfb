namespace Tilewind.App.Contexts;

public abstract partial class ContextBase
{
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

    /// <summary>An object that was built just now has not met its context yet.</summary>
    private T? Initialized<T>(Resolver resolver, T? value)
    {
        if (resolver is not InstanceResolver && value is IContextInitializable service)
            service.InitializeByContext(this);

        return value;
    }

    private static InvalidOperationException Missing(UniqType key) => new($"Can't find resolver by {key}");
}
