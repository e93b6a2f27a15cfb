namespace Tilewind.App.Contexts;

/// <summary>A service that looks up other services once, when its context is registered.</summary>
public interface IContextInitializable
{
    void InitializeByContext(IContext context);

    /// <summary>Clears what a service of a reused context kept from its last use.</summary>
    void ResetDefaults()
    {
    }
}
