namespace Tilewind.App.Contexts;

/// <summary>Calls a factory with two arguments at each lookup.</summary>
internal sealed class TypeResolver2<TResolve, TCtorArg1, TCtorArg2>(Func<TCtorArg1?, TCtorArg2?, TResolve> ctor) : Resolver
{
    private readonly Func<TCtorArg1?, TCtorArg2?, TResolve> _ctor = ctor;

    public override T? Resolve<T, TArg1, TArg2>(TArg1 arg1, TArg2 arg2)
        where T : default =>
        As<T>(_ctor(As<TCtorArg1>(arg1), As<TCtorArg2>(arg2)));
}
