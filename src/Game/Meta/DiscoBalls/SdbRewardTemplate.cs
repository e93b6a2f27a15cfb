/*
 * Builds the reward screen for a filled streak: a figure with rays and sparkles, a title ribbon, a
 * message and a tap area that closes it. The view receives the figure and the close button, and
 * ModalMotion receives the dimmer and the content, which it needs as separate parts.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.Content;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.DiscoBalls;

[Template("ZozaRewardScreen")]
internal static class SdbRewardTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        SdbRewardViewPresenter view = root.Add<SdbRewardViewPresenter>();
        UiImage dimmer = ui.Dimmer(root);
        SceneObject content = ui.Object(root, "Content");
        ui.Veil(content, alpha: 0.98f);
        SceneObject prize = ui.Object(content, "Prize", Vector2.Zero, new(0, 110));
        ui.Rays(prize, 1700);
        view._skeletonGraphic = ui.Object(prize, "Figure", new(480)).Add<SkeletonView>(static figure =>
        {
            // Without a content folder the rig is null, and the rest of the screen is still built.
            figure.Rig = BuiltInContent.Folder?.ReadRig("SuperPinwheel");
            // Lets taps on the figure go through to what lies behind it.
            figure.CatchesPointer = false;
        });
        ui.Sparkles(prize, 420);
        SceneObject ribbon = ui.Piece(content, "Ribbon", "ribbon", new(872, 130), new(0, 680), scale: 1).SceneObject;
        ui.Label(ribbon, "Title", "SDB_REWARD_TITLE", TextStyle.Ribbon, new(790, 130), new(0, 7));
        ui.Paragraph(content, "Message", "SDB_REWARD_MESSAGE", TextStyle.Gold, new(900, 260), new(0, -400));
        view.CloseButton = ui.TapToContinue(content);
        // The group is added to the content rather than the root, so the panel part does not
        // include the dimmer.
        root.Add<ModalMotion>(motion => (motion._dimmer, motion._panel) = (dimmer, content.Add<UiGroup>()));
        return root;
    }
}
