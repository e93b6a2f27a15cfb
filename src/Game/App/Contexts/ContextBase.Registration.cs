namespace Tilewind.App.Contexts;

// An entry replaces an earlier one of its key without notice; factories of all arities share the key of their result.
public abstract partial class ContextBase
{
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
