/*
 * Builds a table of unpacked row objects at each reading and swaps it in with one assignment. The
 * cost of unpacking is paid during the reading, not at lookup. Rows are therefore served as
 * TItemT, although the default name and the reported row type come from TItem.
 */
using Core.Configs;
using FBConfig;
using Tilewind.Config.Views;
using Tilewind.Formats.Tables;

namespace Tilewind.Config.Resolvers;

/// <summary>A file with one table, whose rows are all turned into their object forms when it is read.</summary>
public sealed class FlatBufferGreedyConfigResolver<TDict, TItem, TItemT>(string name)
    : FlatBufferConfigResolverBase<TDict, TItem>(name)
    where TDict : struct, IConfigTable, IFlatbufferConfigDict<TItem, TItemT>
    where TItem : struct, IConfigTable, IFlatbufferConfig<TItemT>
    where TItemT : class
{
    private volatile FlatBufferGreedyDictWrapper<TDict, TItem, TItemT>? _config;

    public FlatBufferGreedyConfigResolver()
        : this(ConfigUtils.GetKey<TItem>())
    {
    }

    /// <summary>
    /// Succeeds for T = TItemT; asking for the struct type TItem gives null.
    /// </summary>
    public override IDictionary<string, T>? GetConfig<T>() => _config as IDictionary<string, T>;

    public override IOverridableTable? GetOverridableTable(Type configType) => _config;

    public override Type GetWrapperDictType(Type configType) => typeof(FlatBufferGreedyDictWrapper<TDict, TItem, TItemT>);

    protected override void CreateConfig(TDict? configParse) =>
        _config = new FlatBufferGreedyDictWrapper<TDict, TItem, TItemT>(configParse);
}
