namespace Tilewind.App.Contexts;

/// <summary>A context that grows in steps: services are added and then registered together.</summary>
public interface IIncrementalContext : IContext
{
    void AddServiceToRegister<TKey>(TKey service, string? tag = null)
        where TKey : class;

    void RegisterContext();
}
