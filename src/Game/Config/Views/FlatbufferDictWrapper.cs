/*
 * Holds rows in their packed form, so an override has to go through the object form: unpack the
 * row, change it, pack it again and store the result.
 */
using FBConfig;
using Tilewind.Formats.Tables;

namespace Tilewind.Config.Views;

/// <summary>A dictionary over a table that indexes all rows in advance.</summary>
public sealed class FlatbufferDictWrapper<TDict, TItem, TItemT>(TDict? collection)
    : IndexedTable<TDict, TItem, TItemT, TItem>(collection, static row => row)
    where TDict : struct, IConfigTable, IFlatbufferConfigDict<TItem, TItemT>
    where TItem : struct, IConfigTable, IFlatbufferConfig<TItemT>
    where TItemT : class
{
    public override void Override(string key, Action<object> change)
    {
        TItemT form = TryGetValue(key, out TItem row) ? row.UnPack() : TItem.CreateForm(key);
        // If the change throws, nothing has been stored yet and the old row stays.
        change(form);
        this[key] = RowForm.Pack<TItem, TItemT>(form);
    }
}
