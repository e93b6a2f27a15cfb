/*
 * Fills an announcement from its config and pays the config's reward on a tap.
 * OnInitWithContextInternal must run first, since the tap needs the rewarder and the openers that
 * it sets. A tap enters RewardButtonHandler, which logs it, closes the view and calls
 * RewardButtonAction; that grants the reward and ends in ButtonAction, where a subclass opens its
 * own page. Override LeadsToPage together with ButtonAction, so that the label matches what the
 * tap does.
 */
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.App.Links;
using Tilewind.Meta.Promotions.Views;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Promotions.Announcements;

/// <summary>A picture with a caption. Its button closes it, pays its reward and opens its link.</summary>
public class AnnouncementPromotionView : PromotionView
{
    [Authored]
    internal AnnouncementPromotionConfig _config = new();

    [Authored]
    internal LocalizedTextPro _titleText = null!;

    [Authored]
    internal LocalizedTextPro _imageText = null!;

    [Authored]
    internal UiImage _image = null!;

    [Authored]
    internal UiButton? _rewardButton;

    [Authored]
    internal RewardView? _rewardView;

    private PromotionRewarder _rewarder = null!;
    /// <summary>
    /// Stops a second payment. EpisodeAnnouncementPromotionView claims while it closes, so
    /// RewardButtonHandler reaches RewardButtonAction twice on one tap.
    /// </summary>
    private bool _isClaimed;

    protected IUrlOpener URLOpener { get; private set; } = null!;

    protected IExternalLinksOpener ExternalLinksOpener { get; private set; } = null!;

    private protected PromotionPages Pages { get; private set; } = null!;

    /// <summary>False renames a button that would promise a page without an address.</summary>
    protected virtual bool LeadsToPage => true;

    protected override void OnInitWithContextInternal(IContext context)
    {
        _rewarder = new PromotionRewarder(context);
        URLOpener = context.Resolve<IUrlOpener>();
        ExternalLinksOpener = context.Resolve<IExternalLinksOpener>();
        Pages = new PromotionPages(context);
    }

    protected override void OnSetup()
    {
        SetupByConfig();
        _rewardButton.AddOnClick(RewardButtonHandler);
        // The pattern passes over a missing button, a button of another type and one without a
        // label.
        if (!LeadsToPage && _rewardButton is LookButton { Label: { } label })
            label.SceneObject.Get<LocalizedTextPro>()?.SetTextId("GENERIC_OK");
    }

    /// <summary>Pays the reward and runs <see cref="ButtonAction"/>, once for each showing.</summary>
    protected void RewardButtonAction()
    {
        if (_isClaimed)
            return;

        // Set before the grant, so that a call made during it returns at once.
        _isClaimed = true;
        _rewarder.Grant(PayOnce(_config.Reward), CurrencyFlow.Promotions.WhatsNew, _config.Uid);
        ButtonAction();
    }

    protected virtual void ButtonAction() => URLOpener.OpenUrl(_config.Link);

    private void SetupByConfig()
    {
        _titleText.SetTextId(_config.Title);
        _imageText.SetTextId(_config.ImageText);
        _image.Sprite = _config.Image;
        _rewardView?.SetupReward(PayOnce(_config.Reward));
    }

    private void RewardButtonHandler()
    {
        LogTapEvent();
        MarkAsInteracted();
        CloseButtonHandler();
        RewardButtonAction();
    }
}
