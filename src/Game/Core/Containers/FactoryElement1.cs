/*
 * Runs a stored one-argument constructor; an argument or result of another type becomes the
 * default.
 */
namespace Tilewind.Core.Containers;

public sealed class FactoryElement1<TResolve, TCtorArg1>(Func<TCtorArg1?, TResolve> ctor) : FactoryElement
{
    private readonly Func<TCtorArg1?, TResolve> _ctor = ctor;

    public override T? Create<T, TArg1>(TArg1 argument)
        where T : default =>
        As<T>(_ctor(As<TCtorArg1>(argument)));
}
