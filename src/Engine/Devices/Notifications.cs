using Engine.Loop;
using Engine.Ui;

namespace Engine.Devices;

/// <summary>Messages outside the game's window. They are shown only while the program runs and is paused.</summary>
/// <remarks>No frame runs during a pause, so the host calls <see cref="ShowDue"/> from a timer of its own.</remarks>
public static class Notifications
{
    private static readonly ProcessValue<State> s_state = ProcessValue<State>.MadeBy(static () => new State());

    /// <summary>Set by the host. Without one nothing is shown.</summary>
    public static INotificationDisplay? Display
    {
        get => s_state.Value.Display;
        set => s_state.Value.Display = value;
    }

    public static bool IsAvailable => Display?.IsAvailable == true;

    public static IReadOnlyCollection<NotificationChannel> Channels => s_state.Value.Channels.Values;

    public static IReadOnlyList<LocalNotification> Planned => s_state.Value.Planned;

    /// <summary>The message by which the player opened the game last.</summary>
    public static LocalNotification? OpenedBy
    {
        get => s_state.Value.OpenedBy;
        set => s_state.Value.OpenedBy = value;
    }

    /// <summary>Raised by every <see cref="ShowDue"/>, so that push messages can be delivered.</summary>
    public static Listeners Checking => s_state.Value.Checking;

    public static void RegisterChannel(NotificationChannel channel) => s_state.Value.Channels[channel.Id] = channel;

    /// <summary>Replaces an earlier message of the same id.</summary>
    public static void Plan(LocalNotification message)
    {
        s_state.Value.Planned.RemoveAll(known => known.Id == message.Id);
        s_state.Value.Planned.Add(message);
    }

    /// <summary>Drops the planned messages and takes back those that are shown.</summary>
    public static void CancelAll()
    {
        s_state.Value.Planned.Clear();
        s_state.Value.OpenActions.Clear();
        Display?.WithdrawAll();
    }

    /// <summary>Shows the planned messages whose time has come, each once, and drops those that have expired.</summary>
    public static void ShowDue()
    {
        DateTimeOffset now = GameLoop.Current.Clock.GetUtcNow();
        foreach (LocalNotification message in Planned.Where(message => message.Time <= now).ToList())
        {
            s_state.Value.Planned.Remove(message);
            if (message.Expiry is not { } expiry || expiry > now)
                Show(message.Title, message.Text, () => OpenedBy = message);
        }

        Checking.Raise();
    }

    /// <summary>Shows a push message. A click hands it to <see cref="PushMessages.Received"/> as opened.</summary>
    public static void Show(PushMessage message) =>
        Show(message.Title ?? "", message.Text ?? "", () => PushMessages.Received.Raise(message with { WasOpened = true }));

    /// <summary>Tells the game of a click on a shown message. Returns false if it is no longer shown.</summary>
    public static bool Open(int id)
    {
        if (!s_state.Value.OpenActions.Remove(id, out Action? open))
            return false;

        open();
        return true;
    }

    private static void Show(string title, string text, Action open)
    {
        if (Display is not { IsAvailable: true } display)
            return;

        int id = ++s_state.Value.LastShownId;
        s_state.Value.OpenActions[id] = open;
        display.Show(id, title, text);
    }

    private sealed class State
    {
        public INotificationDisplay? Display { get; set; }

        public Dictionary<string, NotificationChannel> Channels { get; } = [];

        public List<LocalNotification> Planned { get; } = [];

        /// <summary>The click actions, by the id under which the notification is shown.</summary>
        public Dictionary<int, Action> OpenActions { get; } = [];

        public int LastShownId { get; set; }

        public LocalNotification? OpenedBy { get; set; }

        public Listeners Checking { get; } = new();
    }
}
