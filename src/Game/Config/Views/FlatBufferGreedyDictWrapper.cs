using FBConfig;
using Tilewind.Formats.Tables;

namespace Tilewind.Config.Views;

/// <summary>A dictionary over a table that holds all rows as unpacked objects, shared by all callers.</summary>
public sealed class FlatBufferGreedyDictWrapper<TDict, TItem, TItemT>(TDict? collection)
    : IndexedTable<TDict, TItem, TItemT, TItemT>(collection, static row => row.UnPack())
    where TDict : struct, IConfigTable, IFlatbufferConfigDict<TItem, TItemT>
    where TItem : struct, IConfigTable, IFlatbufferConfig<TItemT>
    where TItemT : class
{
    public override void Override(string key, Action<object> change)
    {
        TItemT form = TryGetValue(key, out TItemT? known) ? known : TItem.CreateForm(key);
        change(form);
        this[key] = form;
    }
}
