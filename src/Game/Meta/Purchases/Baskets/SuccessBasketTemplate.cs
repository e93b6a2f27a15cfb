/*
 * Builds the view shown after a basket purchase from the shared success layout; IAPBasketManager
 * fetches it by Name.
 */
using Tilewind.Meta.Purchases.Views;

namespace Tilewind.Meta.Purchases.Baskets;

/// <summary>The success view of a basket's purchase.</summary>
[Template(Name)]
internal static class SuccessBasketTemplate
{
    public const string Name = "SuccessBasket";

    public static SceneObject Build(UiBuilder ui) => IapPurchaseTemplate.AddSuccess(ui, ui.Root(), "BASKET_SUCCESS").SceneObject;
}
