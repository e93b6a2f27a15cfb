namespace Tilewind.App.Contexts;

/// <summary>Resolves services by type and optional tag, from this context or its parents.</summary>
public interface IContext
{
    IContextReleaser Releaser { get; }

    /// <summary>Returns the service. A missing one is an error unless <paramref name="allowNull"/> is set.</summary>
    T Resolve<T>(string? tag = null, bool allowNull = false);

    /// <summary>Returns an object that a registered factory builds from the argument.</summary>
    T Resolve<T, TArg1>(TArg1 arg1, string? tag = null);

    T Resolve<T, TArg1, TArg2>(TArg1 arg1, TArg2 arg2, string? tag = null);

    T Resolve<T, TArg1, TArg2, TArg3>(TArg1 arg1, TArg2 arg2, TArg3 arg3, string? tag = null);
}
