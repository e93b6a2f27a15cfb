namespace Tilewind.Config;

/// <summary>The configuration tables, by the type of their rows.</summary>
public interface IConfig
{
    /// <summary>The rows by their ids, or null while the table is not loaded.</summary>
    IDictionary<string, T>? Get<T>();

    /// <summary>The row "default" of a table that needs only one; an empty row when there is none.</summary>
    T TryGetDefaultFromDictionary<T>();
}
