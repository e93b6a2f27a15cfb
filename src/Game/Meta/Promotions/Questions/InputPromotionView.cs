using Tilewind.App.Contexts;
using Tilewind.Meta.Promotions.Views;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Promotions.Questions;

/// <summary>Asks for a text, reports it to analytics and pays for it. Only the button submits, not the enter key.</summary>
public class InputPromotionView : PromotionView
{
    private const string EmailPromotionEmpty = "EMAIL_PROMOTION_EMPTY";

    [Authored]
    internal InputPromotionConfig _config = new();

    [Authored]
    internal UiInputField _inputField = null!;

    [Authored]
    internal UiButton _submitButton = null!;

    [Authored]
    internal RewardView? _rewardView;

    [Authored]
    internal Transform _floatingTextAnchor = null!;

    private IOverlayDialogManager _overlayDialogManager = null!;
    private PromotionRewarder _rewarder = null!;

    /// <summary>True keeps what the player typed out of analytics.</summary>
    protected virtual bool IsInputPersonal => false;

    protected override void OnInitWithContextInternal(IContext context)
    {
        _rewarder = new PromotionRewarder(context);
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
    }

    protected override void OnSetup()
    {
        _submitButton.ReplaceOnClick(SubmitButtonHandler);
        _rewardView?.SetupReward(PayOnce(_config.Reward));
    }

    protected virtual bool IsInputValid(string text) => text.Length > 0;

    protected virtual void OnSubmit(string text)
    {
        // The mark comes first: it is saved with the reward, and ends the promotion in the refresh that follows the close.
        MarkAsInteracted();
        CloseButtonHandler();
        _rewarder.Grant(PayOnce(_config.Reward), CurrencyFlow.Promotions.Input, _config.AnalyticsUid);
    }

    private void SubmitButtonHandler()
    {
        LogTapEvent();
        string text = _inputField.Text.Trim();
        if (!IsInputValid(text))
        {
            _overlayDialogManager.ShowFloatingText(_floatingTextAnchor, EmailPromotionEmpty);
            return;
        }

        OnSubmit(text);
        Analytics.LogEvent(
            new DauInteractionsEvent(DauInteractions.Promotions.Input, _config.AnalyticsUid, IsInputPersonal ? null : text, 0));
    }
}
