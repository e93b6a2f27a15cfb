namespace Core.Configs;

/// <summary>A table in which live overrides can change single rows.</summary>
public interface IOverridableTable
{
    /// <summary>Changes the object form of a row. A row that is missing begins with nothing but its key.</summary>
    void Override(string key, Action<object> change);
}
