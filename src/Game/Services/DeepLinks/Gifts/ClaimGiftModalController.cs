/*
 * Queues gift announcements and turns each one into a reward modal. Show enqueues the gift and
 * PrepareView fills in its texts. Whether the window is hidden or the gift is dropped, ShowReward
 * runs, so the gift's OnRewardClose is handed on by either path.
 */
using Tilewind.Ui.Modals;
using Tilewind.Ui.Rewards;

namespace Tilewind.Services.DeepLinks.Gifts;

/// <summary>Announces a gift. However it is closed, the reward modal follows.</summary>
public sealed class ClaimGiftModalController : QueuedModalsController<IClaimGiftModalViewPresenter, ClaimGiftShowing>
{
    /// <summary>A text that consists of its argument, because the reward modal takes text ids only.</summary>
    private const string VerbatimTextId = "GIFT_VERBATIM_TEXT";

    public void Show(ClaimGiftShowing gift) => Enqueue(gift, gift.Options.ShowMode, playHaptic: true);

    protected override void PrepareView(ClaimGiftShowing showing) =>
        View!.Setup(showing.Options.GiftTitle, showing.Options.Message);

    protected override void OnHide()
    {
        // Current is read before the base class finishes the hiding. The reward is shown at once
        // here, while a dropped gift uses the mode it is given.
        ShowReward(Current!, ShowMode.Immediate);
        base.OnHide();
    }

    protected override void OnDropped(ClaimGiftShowing showing, ShowMode showMode) => ShowReward(showing, showMode);

    private void ShowReward(ClaimGiftShowing gift, ShowMode showMode)
    {
        // A null subtitle counts as an empty one: its text id becomes "" and its line is switched
        // off. A subtitle such as "Enjoy" is passed as the argument of the verbatim text instead.
        bool hasSubtitle = !string.IsNullOrEmpty(gift.Options.Subtitle);
        var reward = new CurrenciesRewardViewModel
        {
            RewardDict = gift.Gifts,
            TitleText = string.IsNullOrEmpty(gift.Options.Title) ? "" : VerbatimTextId,
            TitleTextLocParams = [RichText.Escape(gift.Options.Title)],
            SubtitleText = hasSubtitle ? VerbatimTextId : "",
            SubtitleTextLocParams = [RichText.Escape(gift.Options.Subtitle)],
            SubtitleTextActiveState = hasSubtitle,
        };
        var modal = ModalsBuilder.CreateModalView<CurrenciesRewardModalController>(ModalsType.CurrenciesRewardModal)!;
        modal.SetupInitialParams(reward, gift.OnRewardClose);
        modal.ShowModal(showMode);
    }
}
