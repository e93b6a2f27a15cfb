namespace Engine.Devices;

/// <summary>Shows system notifications outside the game's window.</summary>
public interface INotificationDisplay
{
    bool IsAvailable { get; }

    /// <summary>Shows a message. A click on it is reported to <see cref="Notifications.Open"/> with this id.</summary>
    void Show(int id, string title, string text);

    /// <summary>Takes back all messages that are shown.</summary>
    void WithdrawAll();
}
