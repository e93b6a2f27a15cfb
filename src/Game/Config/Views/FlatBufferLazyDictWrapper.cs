using Core.Configs;
using FBConfig;
using Tilewind.Formats.Tables;

namespace Tilewind.Config.Views;

/// <summary>The lazy dictionary over a table: a row is looked for in the file when somebody asks for it.</summary>
public sealed class FlatBufferLazyDictWrapper<TDict, TItem, TItemT>(TDict? collection)
    : ConfigWrapper<TItem, TItemT, TDict>(collection)
    where TDict : struct, IConfigTable, IFlatbufferConfigDict<TItem, TItemT>
    where TItem : struct, IConfigTable, IFlatbufferConfig<TItemT>
    where TItemT : class;
