namespace FBConfig;

/// <summary>All rows of one table.</summary>
public interface IFlatbufferConfigDict<TItem, TItemT>
    where TItem : struct, IFlatbufferConfig<TItemT>
    where TItemT : class
{
    TItem? Values(int j);

    TItem? ValuesByKey(string? key);

    int ValuesLength { get; }

    string? Hash { get; }
}
