/*
 * Tells resource packs from booster packs by fixed numeric values.
 */
namespace Tilewind.Meta.Store.Items;

public enum StorePackType
{
    Resource = 0,
    Booster = 1,
}
