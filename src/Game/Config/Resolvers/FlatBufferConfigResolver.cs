/*
 * Keeps one table in a field and replaces it whole at each reading. The base class parses the file
 * and calls CreateConfig, which stores what CreateTable builds. A subclass changes the kind of
 * table through CreateTable and must then override GetWrapperDictType to match.
 */
using Core.Configs;
using FBConfig;
using Tilewind.Config.Views;
using Tilewind.Formats.Tables;

namespace Tilewind.Config.Resolvers;

/// <summary>A file with one table, whose rows are indexed when it is read.</summary>
public class FlatBufferConfigResolver<TDict, TItem, TItemT>(string name) : FlatBufferConfigResolverBase<TDict, TItem>(name)
    where TDict : struct, IConfigTable, IFlatbufferConfigDict<TItem, TItemT>
    where TItem : struct, IConfigTable, IFlatbufferConfig<TItemT>
    where TItemT : class
{
    /// <summary>
    /// Volatile, because a worker stores the finished table while other threads read the field.
    /// </summary>
    private volatile IDictionary<string, TItem>? _config;

    public FlatBufferConfigResolver()
        : this(ConfigUtils.GetKey<TItem>())
    {
    }

    /// <summary>
    /// The cast yields null before the first reading.
    /// </summary>
    public override IDictionary<string, T>? GetConfig<T>() => _config as IDictionary<string, T>;

    public override IOverridableTable? GetOverridableTable(Type configType) => _config as IOverridableTable;

    public override Type GetWrapperDictType(Type configType) => typeof(FlatbufferDictWrapper<TDict, TItem, TItemT>);

    protected sealed override void CreateConfig(TDict? configParse) => _config = CreateTable(configParse);

    protected virtual IDictionary<string, TItem> CreateTable(TDict? configParse) =>
        new FlatbufferDictWrapper<TDict, TItem, TItemT>(configParse);
}
