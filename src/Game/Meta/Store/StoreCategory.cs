/*
 * Lists the store's categories, whose lower-cased names StoreModalController uses as category
 * uids.
 */
namespace Tilewind.Meta.Store;

public enum StoreCategory
{
    Regular = 0,
    Featured = 1,
    Premium = 2,
    Boosts = 3,
    VIP = 4,
}
