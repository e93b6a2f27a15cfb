/*
 * Builds the object tree of the claim modal in code and hands its parts to the authored fields of
 * GachaClaimModalViewPresenter. Build lays out the panel and draws the prize's backdrop with
 * PrizeStage. The texts set here are only starting values, since the presenter's Setup overwrites
 * the title and the amount, and shows or hides the moves caption.
 */
using System.Numerics;
using Tilewind.Meta.PrizeWheel.Views;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.PrizeWheel.Screens;

[Template("GachaClaimModal")]
internal static class GachaClaimTemplate
{
    public static SceneObject Build(UiBuilder ui) => ui.Modal<GachaClaimModalViewPresenter>(
        "GACHA_CLAIM_MODAL_TITLE",
        new(880, 980),
        (view, panel) =>
        {
            view._titleText = LookModals.TitleOf(panel);
            view._factory = ui.PrizeFactory(panel);
            SceneObject stage = ui.PrizeStage(panel, new(750, 580), new(0, 90));
            // Setup destroys the children of this holder before each prize, so nothing permanent
            // may be placed in it. Its scale of 2.6 enlarges the 150-unit box to 390.
            view._holder = ui.Object(stage, "Prize", new(150), new(0, 70)).Transform;
            view._holder.LocalScale = new Vector3(2.6f);
            TextStyle amount = TextStyle.Counter with { Size = 96, EdgeWidth = 7, Drop = 5, Edge = LookColors.ShadeEdge };
            view._giftName = ui.Label(stage, "Amount", "", amount, new(600, 130), new(0, -130)).Localized();
            TextStyle caption = amount with { Size = 56, EdgeWidth = 5, Drop = 4 };
            view._movesCaption = ui.Label(stage, "Moves", "LEVEL_MOVES", caption, new(600, 76), new(0, -214)).SceneObject;
            view._claimButton = ui.MainButton(panel, "ClaimButton", "GENERIC_COLLECT", at: new(0, -330));

            // The prize can only be claimed, so the back key claims too.
            view.CloseButton!.SceneObject.SetActive(false);
            view._claimButton.SceneObject.Add<InvokeButtonClickOnBackButtonPress>();
        });

    /// <summary>A sunset card with turning rays, on which a prize is presented.</summary>
    public static SceneObject PrizeStage(this UiBuilder ui, SceneObject parent, Vector2 size, Vector2 at)
    {
        SceneObject card = ui.Piece(parent, "Stage", "card-offer", size, at).SceneObject;
        // For the claim modal's card of 750 by 580 the glow is 722 by 540. The rays get 750 * 1.2
        // = 900, so they reach past the glow's sides.
        SceneObject glow = ui.Object(card, "Glow", size - new Vector2(28, 40), new(0, 5));
        glow.Add<UiClip>(static clip => clip.Radius = 32);
        ui.Rays(glow, size.X * 1.2f, new(0, 40));
        return card;
    }
}
