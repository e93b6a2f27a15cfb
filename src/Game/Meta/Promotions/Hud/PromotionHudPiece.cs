/*
 * Gives the HUD a PromotionHudManager, placed in the root that the HudSlotsManager already on the
 * HUD holds, with one button template built here. The usual icon serves as the loading picture,
 * and the empty View object is where PromotionHudViewHandler.SetupPrefab later copies the
 * promotion's own view.
 */
using Tilewind.Content;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Tutorials.Highlighting;

namespace Tilewind.Meta.Promotions.Hud;

/// <summary>Adds the manager of the promotions' side buttons to the HUD.</summary>
[TemplatePiece(GenericResKeys.HudPrefab)]
internal static class PromotionHudPiece
{
    private const string ElementType = "hud_promo";

    public static void Build(UiBuilder ui, SceneObject hud) => hud.Add<PromotionHudManager>(manager =>
        (manager._root, manager._promotionHudViewHandler) = (hud.Get<HudSlotsManager>()!._awaitingRoot, BuildHandler(ui)));

    /// <summary>A side button without plates and badge, since the promotion's view brings its own.</summary>
    private static SceneObject BuildHandler(UiBuilder ui)
    {
        SceneObject root = ui.HudButton<PromotionHudViewHandler>("offer", "pinwheel", build: (handler, face) =>
        {
            handler._loadingHandler = face.Transform.Find("Icon")!.SceneObject;
            handler._root = ui.Object(face, "View").Transform;
        });
        PromotionHudViewHandler button = root.Get<PromotionHudViewHandler>()!;
        // This element type stays in force unless the promotion's view has a non-empty
        // _overrideElementType, which SetupPrefab writes over it.
        button._tutorialElementsHighlighter = root.NameForTutorials(ElementType).Get<TutorialElementsHighlighter>();
        button._clockCountdown = null;
        button._clockCountdownHolder.SetActive(false);
        button._textHolder.SetActive(false);
        return root;
    }
}
