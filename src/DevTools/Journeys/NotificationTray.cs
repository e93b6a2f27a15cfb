using Engine.Devices;

namespace Tilewind.DevTools.Journeys;

/// <summary>Plays the desktop's notification service in a <see cref="Journey"/>.</summary>
internal sealed class NotificationTray : INotificationDisplay
{
    /// <summary>The messages that the player can see and click.</summary>
    public List<(int Id, string Title, string Text)> Shown { get; } = [];

    public bool IsAvailable => true;

    public void Show(int id, string title, string text) => Shown.Add((id, title, text));

    public void WithdrawAll() => Shown.Clear();
}
