using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents;

public partial class GameEventSettings
{
    /// <summary>Colours the windows of the event's levels; null for the usual ones.</summary>
    public IPalette? Palette { get; set; }
}
