using Engine.Devices;

namespace Tilewind.DevTools.Journeys;

/// <summary>Plays the desktop's notification service in a <see cref="Journey"/>.</summary>
internal sealed class NotificationTray : INotificationDisplay
{
    /// <summary>Raised with the title of each message.</summary>
    public event Action<string>? Arrived;

    /// <summary>The messages that the player can see and click.</summary>
    public List<(int Id, string Title, string Text)> Shown { get; } = [];

    public bool IsAvailable => true;

    public void Show(int id, string title, string text)
    {
        Shown.Add((id, title, text));
        Arrived?.Invoke(title);
    }

    public void WithdrawAll() => Shown.Clear();
}
