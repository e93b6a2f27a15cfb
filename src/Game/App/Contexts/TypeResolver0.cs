namespace Tilewind.App.Contexts;

/// <summary>Calls a factory without arguments at each lookup.</summary>
internal sealed class TypeResolver0<TResolve>(Func<TResolve> ctor) : Resolver
{
    private readonly Func<TResolve> _ctor = ctor;

    public override T? Resolve<T>()
        where T : default =>
        As<T>(_ctor());
}
