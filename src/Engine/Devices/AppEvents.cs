using Engine.Loop;
using Engine.Ui;

namespace Engine.Devices;

/// <summary>The application's life-cycle events. The window raises them, and so can tests.</summary>
public static class AppEvents
{
    private static readonly ProcessValue<bool> s_isPaused = new(false);
    private static readonly ProcessValue<string?> s_launchLink = new(null);
    private static readonly ProcessValue<List<string>> s_waitingLinks = ProcessValue<List<string>>.MadeBy(static () => []);
    private static readonly ProcessValue<AppListeners> s_listeners =
        ProcessValue<AppListeners>.MadeBy(static () => new AppListeners(), endsWithScene: true);

    /// <summary>Survives a restart of the game, because the window listens as long as the program runs.</summary>
    private static readonly ProcessValue<Listeners> s_quitWanted = ProcessValue<Listeners>.MadeBy(static () => new Listeners());

    /// <summary>True while the window is minimised.</summary>
    public static bool IsPaused => s_isPaused.Value;

    /// <summary>The link that the program was last opened by.</summary>
    public static string? LaunchLink
    {
        get => s_launchLink.Value;
        set => s_launchLink.Value = value;
    }

    public static Listeners<bool> Paused => s_listeners.Value.Paused;

    /// <summary>Raised with true when the window gains the focus, and with false when it loses it.</summary>
    public static Listeners<bool> FocusChanged => s_listeners.Value.FocusChanged;

    /// <summary>Raised when memory runs low. Listeners release what they can rebuild.</summary>
    public static Listeners LowMemory => s_listeners.Value.LowMemory;

    /// <summary>The last chance to write something.</summary>
    public static Listeners Quitting => s_listeners.Value.Quitting;

    /// <summary>A link was opened while the program runs.</summary>
    public static Listeners<string> LinkOpened => s_listeners.Value.LinkOpened;

    /// <summary>Raised when the player asks to quit. The window then closes.</summary>
    public static Listeners QuitWanted => s_quitWanted.Value;

    /// <summary>Reports a link that was opened while the program runs. The link waits until there is a listener.</summary>
    public static void OpenLink(string link)
    {
        if (LinkOpened.IsEmpty)
        {
            s_waitingLinks.Value.Add(link);
            return;
        }

        LaunchLink = link;
        LinkOpened.Raise(link);
    }

    /// <summary>Reports the waiting links in their order of arrival.</summary>
    public static void OpenWaitingLinks()
    {
        string[] links = [.. s_waitingLinks.Value];
        s_waitingLinks.Value.Clear();
        Array.ForEach(links, OpenLink);
    }

    public static void SetPaused(bool isPaused)
    {
        if (s_isPaused.Value == isPaused)
            return;

        s_isPaused.Value = isPaused;
        Paused.Raise(isPaused);
    }
}
