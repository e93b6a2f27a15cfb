namespace Core.Configs;

/// <summary>A dictionary over one configuration table.</summary>
public interface IFlatbufferWrapper
{
    /// <summary>Changes with the table's content.</summary>
    string Hash { get; }
}
