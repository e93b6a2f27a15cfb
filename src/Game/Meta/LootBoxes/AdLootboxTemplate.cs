/*
 * Builds the scene of the loot box modal: an offer with a gift, a text and a watch button, and a
 * reward screen that starts hidden. It also fills the presenter's authored fields, through which
 * the presenter later switches between the two.
 */
using System.Numerics;
using Tilewind.Ui.Look;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.Rewards;

namespace Tilewind.Meta.LootBoxes;

[Template("AdLootboxModal")]
internal static class AdLootboxTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Modal<AdLootboxViewPresenter>("AD_LOOTBOX_TITLE", new(900, 1000), (view, panel) =>
        {
            view._offer = panel;
            SceneObject stage = ui.SunnyWindow(panel, new(760, 440), new(0, 150));
            ui.Floating(stage, "Gift", "gift", 320, Vector2.Zero);
            ui.Paragraph(panel, "Text", AdLootboxViewPresenter.ADLootBoxSubtitle, TextStyle.Lead, new(740, 160), new(0, -170));
            view._watchAdButton = ui.MainButton(panel, "WatchButton", "AD_MODAL_WATCH", 534, new(0, -350), icon: "video");
        });

        // Built on the root and not on the panel, because the panel is the offer that ShowReward
        // turns off.
        GenericRewardScreen reveal = root.Get<AdLootboxViewPresenter>()!._genericRewardScreen = ui.RewardScreen(root);
        reveal.SceneObject.SetActive(false);
        return root;
    }
}
