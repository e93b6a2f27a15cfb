/*
 * Passes the wild card given to SetWildCard to the view's animation, or hides the screen at once
 * if there is none or it was destroyed.
 */
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>The screen that follows a full token bar.</summary>
public sealed class WildCardRewardScreenController : EventBaseModalsController<IWildCardRewardScreenViewPresenter>
{
    private WildCardItem? _wildCard;

    public void SetWildCard(WildCardItem wildCard) => _wildCard = wildCard;

    protected override void OnShow()
    {
        base.OnShow();
        if (_wildCard.OrNull() is { } wildCard)
            View!.StartWcReceiveAnimation(wildCard).Forget();
        else
            Hide();

        // One showing uses up the card, so the next needs a new SetWildCard.
        _wildCard = null;
    }
}
