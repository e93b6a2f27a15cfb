/*
 * Chooses where the store opens: a pending basket notification leads to the featured category,
 * otherwise pending daily trivia leads to its entry, and with neither the caller's category is
 * used. News opens with a delay, the plain case immediately.
 */
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Store;

/// <summary>Opens the store where it has news.</summary>
public static class StoreModalHelper
{
    private const string DailyTriviaItem = "DailyTrivia";

    public static void ShowBasedOnNotifications(
        StoreModalController store, GameNotificationManager notifications, StoreCategory categoryToShow)
    {
        if (notifications.GetBasketNotifier().GetStatus() > 0)
            store.Show(StoreCategory.Featured, ShowMode.Delayed);
        else if (notifications.GetDailyTriviaNotifier().GetStatus() > 0)
            store.Show(DailyTriviaItem, focusInstantly: false, ShowMode.Delayed);
        else
            store.Show(categoryToShow, ShowMode.Immediate);
    }
}
