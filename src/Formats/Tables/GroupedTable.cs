using FBConfig;
using Google.FlatBuffers;

namespace Core.Configs;

/// <summary>
/// The part of a typed dictionary that is the same for all types. The game compares the hashes of all tables at each start,
/// and code that depends on a type would have to be compiled for each of them.
/// </summary>
public abstract class GroupedTable(FlatbufferConfig collectionProvider, int offset) : IFlatbufferWrapper
{
    /// <summary>All dictionaries are built alike, so the view of one reads the hash of any.</summary>
    public string Hash => (offset == 0 ? HashOfCollection : ReadCollection<FlatbufferConfigDict>()?.Hash) ?? "";

    protected abstract string? HashOfCollection { get; }

    protected TDict? ReadCollection<TDict>()
        where TDict : struct, IFlatbufferObject => collectionProvider.ReadTable<TDict>(offset);
}
