/*
 * Runs a stored two-argument constructor; each argument is cast separately, so a mismatch turns
 * only that one into its default.
 */
namespace Tilewind.Core.Containers;

public sealed class FactoryElement2<TResolve, TCtorArg1, TCtorArg2>(Func<TCtorArg1?, TCtorArg2?, TResolve> ctor) : FactoryElement
{
    private readonly Func<TCtorArg1?, TCtorArg2?, TResolve> _ctor = ctor;

    public override T? Create<T, TArg1, TArg2>(TArg1 argument1, TArg2 argument2)
        where T : default =>
        As<T>(_ctor(As<TCtorArg1>(argument1), As<TCtorArg2>(argument2)));
}
