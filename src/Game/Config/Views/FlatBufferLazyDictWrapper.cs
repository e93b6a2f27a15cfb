using Core.Configs;
using FBConfig;
using Tilewind.Formats.Tables;

namespace Tilewind.Config.Views;

/// <summary>A dictionary over a table that looks up each row in the file on demand.</summary>
public sealed class FlatBufferLazyDictWrapper<TDict, TItem, TItemT>(TDict? collection)
    : ConfigWrapper<TItem, TItemT, TDict>(collection)
    where TDict : struct, IConfigTable, IFlatbufferConfigDict<TItem, TItemT>
    where TItem : struct, IConfigTable, IFlatbufferConfig<TItemT>
    where TItemT : class;
