/*
 * Builds the reward modal's object tree and fills the presenter's authored fields. The reward
 * screen and the video button both hang under Content, so hiding that one object hides them
 * together. ModalMotion gets the dimmer and Content's group.
 */
using Engine.Clips;
using Tilewind.Ui.Look;

namespace Tilewind.Ui.Rewards;

[Template("CurrenciesRewardModal")]
internal static class CurrenciesRewardModalTemplate
{
    public static SceneObject Build(UiBuilder ui)
    {
        SceneObject root = ui.Root();
        CurrenciesRewardModalViewPresenter view = root.Add<CurrenciesRewardModalViewPresenter>();
        UiImage dimmer = ui.Dimmer(root);
        SceneObject content = ui.Object(root, "Content");
        UiGroup group = content.Add<UiGroup>();
        view._genericRewardScreen = ui.RewardScreen(content);

        LookButton video = ui.Button(
            content, "AdButton", "REWARD_DOUBLE_BUTTON", new(480, 120), new(0, -690), ButtonKind.Secondary, "video");
        view._adButton = video;
        view._adButtonHolder = video.SceneObject;
        view._cardsInterruptedHoldersToDisable = [content];
        // The clip's name must equal the trigger that the presenter sets in FadeOut.
        view._animator = root.Add<Animator>(static animator => animator.Clips = new ClipSet([], [new Clip("Clean", 0.1f)]));
        root.Add<ModalMotion>(motion => (motion._dimmer, motion._panel) = (dimmer, group));
        return root;
    }
}
