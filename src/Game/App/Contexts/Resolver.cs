namespace Tilewind.App.Contexts;

/// <summary>An entry of a context: a service, or a way to build one. A missing result is the default value.</summary>
internal abstract class Resolver
{
    public virtual T? Resolve<T>() => throw NotHandled();

    public virtual T? Resolve<T, TArg1>(TArg1 arg1) => throw NotHandled();

    public virtual T? Resolve<T, TArg1, TArg2>(TArg1 arg1, TArg2 arg2) => throw NotHandled();

    public virtual T? Resolve<T, TArg1, TArg2, TArg3>(TArg1 arg1, TArg2 arg2, TArg3 arg3) => throw NotHandled();

    /// <summary>The value as the wanted type, or the default when it is of another one.</summary>
    protected static T? As<T>(object? value) => value is T wanted ? wanted : default;

    private InvalidOperationException NotHandled() =>
        new($"{GetType().Name.Split('`')[0]} resolver doesn't handle this method");
}
