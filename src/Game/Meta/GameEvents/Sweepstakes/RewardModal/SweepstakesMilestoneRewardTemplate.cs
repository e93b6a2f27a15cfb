/*
 * Builds the modal that celebrates a reached milestone and assigns its pieces to the presenter.
 * The dimmer, veil and rays are made first, then the ribbon, reward picture, text and buttons, and
 * last the path and holder for the flying item. The picture and text start empty, as they depend
 * on the milestone that Setup receives.
 */
using System.Numerics;
using Tilewind.Ui.Effects;
using Tilewind.Ui.Effects.Paths;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.GameEvents.Sweepstakes.RewardModal;

[Template("SweepstakesMilestoneRewardModal")]
internal static class SweepstakesMilestoneRewardTemplate
{
    /// <summary>
    /// Shared by the rays and the reward picture, so that both keep the same centre.
    /// </summary>
    private static readonly Vector2 s_middle = new(0, 110);

    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        var view = root.Add<SweepstakesMilestoneRewardViewPresenter>();
        ui.Dimmer(root).SceneObject.Add<DissolvingChange>();
        ui.Veil(root, alpha: 0.8f);
        ui.Rays(root, 1500, s_middle).Alpha = 0.75f;
        SceneObject ribbon = ui.Piece(root, "Ribbon", "ribbon-hard", new(800, 130), new(0, 600), scale: 1).SceneObject;
        ui.Label(ribbon, "Title", "GE_DAILYCOLLECT_GOAL_REACHED", TextStyle.HardRibbon, new(720, 130), new(0, 7));
        view._rewardImage = ui.Icon(root, "Reward", "", 560, s_middle);
        // A child of the picture, so the sparkles move along with it.
        view._iconChangeFx = ui.Sparkles(view._rewardImage.SceneObject, 340);
        view._rewardText = ui.Paragraph(root, "Text", "", TextStyle.Gold with { Size = 60 }, new(880, 220), new(0, -340))
            .SceneObject.Add<LocalizedTextPro>();
        // Milestones count from 1 but the array from 0, so SWEEPSTAKES_REWARD_1 is at index 0.
        view._rewardTexts =
            [.. Enumerable.Range(1, SweepstakesArtTemplates.Milestones).Select(static n => $"SWEEPSTAKES_REWARD_{n}")];
        view.CloseButton = ui.TapToContinue(root);
        view._termsButton = ui.TermsButton(root, new(0, -520));
        view._rewardPathHolder = ui.BonePath(root, "Path", bend: 0.2f);
        view._rewardHolder = ui.Object(root, "Flying").Transform;
        return root;
    }
}
