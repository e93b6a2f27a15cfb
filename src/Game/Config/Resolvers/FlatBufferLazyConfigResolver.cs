/*
 * Swaps the pre-indexed table of the base class for one that looks rows up in the file, which
 * avoids a pass over a large table at reading time. CreateTable and GetWrapperDictType are
 * overridden as a pair and must name the same wrapper type.
 */
using FBConfig;
using Tilewind.Config.Views;
using Tilewind.Formats.Tables;

namespace Tilewind.Config.Resolvers;

/// <summary>A file with one large table, whose rows are read on demand.</summary>
public sealed class FlatBufferLazyConfigResolver<TDict, TItem, TItemT>(string name)
    : FlatBufferConfigResolver<TDict, TItem, TItemT>(name)
    where TDict : struct, IConfigTable, IFlatbufferConfigDict<TItem, TItemT>
    where TItem : struct, IConfigTable, IFlatbufferConfig<TItemT>
    where TItemT : class
{
    public FlatBufferLazyConfigResolver()
        : this(ConfigUtils.GetKey<TItem>())
    {
    }

    public override Type GetWrapperDictType(Type configType) => typeof(FlatBufferLazyDictWrapper<TDict, TItem, TItemT>);

    protected override IDictionary<string, TItem> CreateTable(TDict? configParse) =>
        new FlatBufferLazyDictWrapper<TDict, TItem, TItemT>(configParse);
}
