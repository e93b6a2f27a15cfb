/*
 * Tells how a product is sold; an unset StoreProduct.Kind is Consumable, the zero value.
 */
namespace Engine.Devices;

public enum StoreProductKind
{
    Consumable = 0,
    NonConsumable = 1,
    Subscription = 2,
}
