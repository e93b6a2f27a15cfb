namespace Tilewind.App.Contexts;

/// <summary>Makes a new object at each lookup.</summary>
internal sealed class TypeResolver<TResolve> : Resolver
    where TResolve : new()
{
    public override T? Resolve<T>()
        where T : default =>
        As<T>(new TResolve());
}
