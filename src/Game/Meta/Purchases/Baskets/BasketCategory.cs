/*
 * Ranks baskets; each value is the index of its mark in BasketSummary.
 */
namespace Tilewind.Meta.Purchases.Baskets;

public enum BasketCategory
{
    Bronze = 0,
    Silver = 1,
    Gold = 2,
}
