/*
 * Builds the template of a basket's side button and hands it to a BasketHudManager on the HUD,
 * which copies it for each bought basket. The copies go under the awaiting root of
 * HudSlotsManager, so that component must already be on the HUD.
 */
using System.Numerics;
using Tilewind.Content;
using Tilewind.Meta.Hud;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets.Images;

namespace Tilewind.Meta.Purchases.Baskets;

/// <summary>Adds the manager of the baskets' side buttons to the HUD.</summary>
[TemplatePiece(GenericResKeys.HudPrefab)]
internal static class BasketHudPiece
{
    public static void Build(UiBuilder ui, SceneObject hud) => hud.Add<BasketHudManager>(manager =>
    {
        manager._root = hud.Get<HudSlotsManager>()!._awaitingRoot;
        manager._hudItemTemplate = ui.HudButton<IAPBasketHud>("basket", "basket-bronze", "GENERIC_COLLECT", (button, face) =>
        {
            // Found by name, so the child that HudButton creates has to keep the name Icon.
            var icon = (UiRect)face.Transform.Find("Icon")!;
            icon.SizeDelta = new Vector2(112);
            button._basketImage = icon.SceneObject.Add<AsyncLoadableImage>();
            // Badge returns an inner element; the holder is its parent.
            button._collectButtonHolder = ui.Badge(face, "Collect", "!", 54, new Vector2(50, 54)).Transform.Parent!.SceneObject;
        });
    });
}
