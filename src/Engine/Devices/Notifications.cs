using Engine.Loop;

namespace Engine.Devices;

/// <summary>Messages outside the game. A desktop shows none; what was planned can be read here.</summary>
public static class Notifications
{
    private static readonly ProcessValue<List<LocalNotification>> s_planned =
        ProcessValue<List<LocalNotification>>.MadeBy(static () => []);

    private static readonly ProcessValue<LocalNotification?> s_openedBy = new(null);

    public static IReadOnlyList<LocalNotification> Planned => s_planned.Value;

    /// <summary>The message by which the player opened the game last.</summary>
    public static LocalNotification? OpenedBy
    {
        get => s_openedBy.Value;
        set => s_openedBy.Value = value;
    }

    /// <summary>Replaces an earlier message of the same id.</summary>
    public static void Plan(LocalNotification message)
    {
        s_planned.Value.RemoveAll(known => known.Id == message.Id);
        s_planned.Value.Add(message);
    }

    public static void CancelAll() => s_planned.Value.Clear();
}
