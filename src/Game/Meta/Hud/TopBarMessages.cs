/*
 * Turns calls on the dispatcher into visibility messages for the top bar. ShowCoins and HideCoins
 * only fix the counter and the flag, and SetCounterVisible fills the message and triggers it.
 */
using Tilewind.App.Messages;

namespace Tilewind.Meta.Hud;

/// <summary>Asks the top bar for its counters.</summary>
public static class TopBarMessages
{
    public static void ShowCoins(this IEventDispatcher dispatcher, float delaySeconds) =>
        dispatcher.SetCounterVisible(TopBarController.Widgets.Coins, isVisible: true, delaySeconds);

    public static void HideCoins(this IEventDispatcher dispatcher, float delaySeconds) =>
        dispatcher.SetCounterVisible(TopBarController.Widgets.Coins, isVisible: false, delaySeconds);

    public static void SetCounterVisible(
        this IEventDispatcher dispatcher, TopBarController.Widgets counter, bool isVisible, float delaySeconds = 0)
    {
        // The dispatcher supplies the message, so its fields are written on each call, even a
        // delay of 0.
        var message = dispatcher.GetMessage<TopBarController.ChangeTemporaryVisibilityEvent>();
        message.Widgets = counter;
        message.Visible = isVisible;
        message.Delay = delaySeconds;
        dispatcher.TriggerEvent(message);
    }
}
