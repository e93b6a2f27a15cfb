namespace Tilewind.App.Contexts;

/// <summary>Calls a factory with one argument at each lookup.</summary>
internal sealed class TypeResolver1<TResolve, TCtorArg1>(Func<TCtorArg1?, TResolve> ctor) : Resolver
{
    private readonly Func<TCtorArg1?, TResolve> _ctor = ctor;

    public override T? Resolve<T, TArg1>(TArg1 arg1)
        where T : default =>
        As<T>(_ctor(As<TCtorArg1>(arg1)));
}
