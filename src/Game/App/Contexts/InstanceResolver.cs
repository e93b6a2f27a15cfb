namespace Tilewind.App.Contexts;

internal sealed class InstanceResolver(object? instance) : Resolver
{
    public object? Instance { get; } = instance;

    public override T? Resolve<T>()
        where T : default =>
        As<T>(Instance);
}
