using Tilewind.App.Messages;

namespace Tilewind.Meta.Hud;

/// <summary>The counters and buttons above a map.</summary>
public static class TopBarController
{
    [Flags]
    public enum Widgets
    {
        None = 0,
        Lives = 1,
        Stars = 2,
        Coins = 4,
    }

    /// <summary>Shows or hides counters of the top bar for a while.</summary>
    [PooledMessage]
    public sealed class ChangeTemporaryVisibilityEvent : Message, IResettableEvent
    {
        public Widgets Widgets { get; set; }

        public bool Visible { get; set; }

        /// <summary>In seconds; a later message for the same counter replaces one that still waits.</summary>
        public float Delay { get; set; }

        public Action? Callback { get; set; }

        public void Reset()
        {
            Widgets = default;
            Visible = false;
            Delay = 0;
            Callback = null;
        }
    }
}
