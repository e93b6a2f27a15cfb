/*
 * Sends the player down one of two paths. Setup requests a review token in the background, and the
 * positive button spends it on the store's dialog, then closes the modal; without a token, or when
 * the launch fails, the store page is the fallback. The other two buttons report a complaint,
 * close the modal and open the help centre.
 */
using Tilewind.App.Constants;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.Promotions.Views;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Services.HelpDesk;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Promotions.Questions;

/// <summary>Asks whether the player likes the game. Yes leads to a review, the other answers to the help centre.</summary>
public sealed class RateUsPromotionView : PromotionView
{
    [Authored]
    internal UiButton _positiveButton = null!;

    [Authored]
    internal UiButton _neutralButton = null!;

    [Authored]
    internal UiButton _negativeButton = null!;

    private IHelpDeskManager _helpDeskManager = null!;
    private IReviewManager _reviewManager = null!;
    private PromotionPages _pages = null!;

    /// <summary>The token for one review, asked for in advance so that the review can start at once.</summary>
    private string? _playReviewInfo;

    protected override void OnInitWithContextInternal(IContext context)
    {
        _helpDeskManager = context.Resolve<IHelpDeskManager>();
        _reviewManager = context.Resolve<IReviewManager>();
        _pages = new PromotionPages(context);
    }

    protected override void OnSetup()
    {
        _positiveButton.ReplaceOnClick(PositiveButtonHandler);
        _neutralButton.ReplaceOnClick(() => Complain("confused"));
        _negativeButton.ReplaceOnClick(() => Complain("not_happy"));
        // Not awaited, so the modal does not wait for the store. A tap that comes before the
        // answer finds no token and takes the fallback.
        RequestReviewFlow().Forget();
    }

    /// <summary>A platform without the service is no fault, so that is only a warning.</summary>
    private static void Log(ReviewErrorCode error)
    {
        if (error == ReviewErrorCode.Unavailable)
            QzvDebug.LogWarning(LogCat.General, error.ToString());
        else if (error != ReviewErrorCode.NoError)
            QzvDebug.LogError(LogCat.General, error.ToString());
    }

    private async Task RequestReviewFlow()
    {
        (ReviewErrorCode error, _playReviewInfo) = await _reviewManager.RequestReviewFlowAsync();
        Log(error);
    }

    private void PositiveButtonHandler()
    {
        // The modal stays open while the review runs, so a second tap would otherwise report and
        // launch it again.
        _positiveButton.RemoveOnClickListeners();
        Analytics.LogEvent(new PositiveRateEvent());
        LogTapEvent();
        MarkAsInteracted();
        ReviewAsync().Forget();
    }

    private async Task ReviewAsync()
    {
        bool isReviewed = await LaunchReviewFlow();
        await Frames.Next();
        // The view may have been destroyed during the awaits, and then there is nothing left to
        // close and no page to open.
        if (!this.IsAlive())
            return;

        CloseButtonHandler();
        if (!isReviewed)
            _pages.OpenOrThank(GameConstants.AppStoreAppPageUrl);
    }

    private async Task<bool> LaunchReviewFlow()
    {
        if (_playReviewInfo is not { } token)
        {
            EngineLog.Warning("Couldn't load review flow, invoking fallback behaviour via direct link", this);
            return false;
        }

        // Cleared before the await, because a token is good for one review only.
        _playReviewInfo = null;
        ReviewErrorCode error = await _reviewManager.LaunchReviewFlowAsync(token);
        Log(error);
        // Any error counts as not reviewed, which makes ReviewAsync open the store page.
        return error == ReviewErrorCode.NoError;
    }

    private void Complain(string rate)
    {
        Analytics.LogEvent(new NegativeRateEvent(rate));
        LogTapEvent();
        MarkAsInteracted();
        CloseButtonHandler();
        _helpDeskManager.ShowHelpCenter().Forget();
    }
}
