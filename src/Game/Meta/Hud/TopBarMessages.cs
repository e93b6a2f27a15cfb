using Tilewind.App.Messages;

namespace Tilewind.Meta.Hud;

/// <summary>Asks the top bar for its counters.</summary>
public static class TopBarMessages
{
    public static void ShowCoins(this IEventDispatcher dispatcher, float delaySeconds) =>
        ChangeCoins(dispatcher, isVisible: true, delaySeconds);

    public static void HideCoins(this IEventDispatcher dispatcher, float delaySeconds) =>
        ChangeCoins(dispatcher, isVisible: false, delaySeconds);

    private static void ChangeCoins(IEventDispatcher dispatcher, bool isVisible, float delaySeconds)
    {
        var message = dispatcher.GetMessage<TopBarController.ChangeTemporaryVisibilityEvent>();
        message.Widgets = TopBarController.Widgets.Coins;
        message.Visible = isVisible;
        message.Delay = delaySeconds;
        dispatcher.TriggerEvent(message);
    }
}
