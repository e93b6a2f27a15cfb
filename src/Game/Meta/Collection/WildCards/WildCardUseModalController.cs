/*
 * Connects the view of the use modal with the collection. SetupAsync waits for the view, fills it
 * with the missing cards and only then passes the button to the base class. While the modal is
 * shown, a pressed card goes to Collection.SelectedForWildCard, and closing is reported to the
 * collection as well.
 */
using FBConfig;
using Tilewind.Services.Analytics;

namespace Tilewind.Meta.Collection.WildCards;

/// <summary>Lets the player spend a wild card on a missing card.</summary>
public sealed class WildCardUseModalController : WildCardModalControllerBase<IWildCardUseModalViewPresenter>
{
    /// <summary>Fills the modal; false if it has no view.</summary>
    public async Task<bool> SetupAsync(
        IReadOnlyDictionary<CollectionSetConfigT, List<CollectionCardsConfig>> lockedCards, WildCardButtonWidget button)
    {
        if (!await this.WaitForViewAsync())
            return false;

        await View!.SetupAsync(lockedCards);
        Setup(button);
        return true;
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Added on each show, so Unsubscribe has to run before the next one, or a single press
        // would select the card twice.
        View!.OnCardItemPressed += Collection.SelectedForWildCard;
    }

    protected override void OnHide()
    {
        base.OnHide();
        Collection.OnWildCardUseClosed();
    }

    protected override void Unsubscribe()
    {
        base.Unsubscribe();
        View?.OnCardItemPressed -= Collection.SelectedForWildCard;
    }

    protected override void OnUse()
    {
        CollectionScreens.LogTap(DauInteractions.Collection.UseWildCArd);
        base.OnUse();
    }
}
