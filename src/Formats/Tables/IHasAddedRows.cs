namespace Core.Configs;

/// <summary>A table whose enumeration covers only its file, although overrides can add rows to it.</summary>
public interface IHasAddedRows<out TRow>
{
    /// <summary>The rows that overrides have set under keys which the file lacks.</summary>
    IEnumerable<TRow> AddedRows { get; }
}
