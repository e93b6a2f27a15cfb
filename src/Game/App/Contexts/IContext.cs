namespace Tilewind.App.Contexts;

/// <summary>Finds services by their type and an optional tag, here or in the contexts above.</summary>
public interface IContext
{
    IContextReleaser Releaser { get; }

    /// <summary>The service. One that is missing is an error, unless <paramref name="allowNull"/> is set.</summary>
    T Resolve<T>(string? tag = null, bool allowNull = false);

    /// <summary>An object that a registered factory builds from the argument.</summary>
    T Resolve<T, TArg1>(TArg1 arg1, string? tag = null);

    T Resolve<T, TArg1, TArg2>(TArg1 arg1, TArg2 arg2, string? tag = null);

    T Resolve<T, TArg1, TArg2, TArg3>(TArg1 arg1, TArg2 arg2, TArg3 arg3, string? tag = null);
}
