namespace Tilewind.App.Contexts;

/// <summary>Calls a factory with three arguments at each lookup.</summary>
internal sealed class TypeResolver3<TResolve, TCtorArg1, TCtorArg2, TCtorArg3>(
    Func<TCtorArg1?, TCtorArg2?, TCtorArg3?, TResolve> ctor) : Resolver
{
    private readonly Func<TCtorArg1?, TCtorArg2?, TCtorArg3?, TResolve> _ctor = ctor;

    public override T? Resolve<T, TArg1, TArg2, TArg3>(TArg1 arg1, TArg2 arg2, TArg3 arg3)
        where T : default =>
        As<T>(_ctor(As<TCtorArg1>(arg1), As<TCtorArg2>(arg2), As<TCtorArg3>(arg3)));
}
