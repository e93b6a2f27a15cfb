using Tilewind.Ui.Transitions;

namespace Tilewind.Meta.GameEvents;

public partial class GameEventSettings
{
    /// <summary>Covers the screen on the way to the event's map.</summary>
    public TransitionPrefab? TransitionPrefab { get; set; }
}
