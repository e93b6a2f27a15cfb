using Tilewind.App.Messages;

namespace Tilewind.Meta.Hud;

public static partial class TopBarController
{
    /// <summary>Shows or hides counters of the top bar for a while.</summary>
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
