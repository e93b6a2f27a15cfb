using Tilewind.Match3.Render.Cells;

namespace Tilewind.Levels.Help;

/// <summary>The help for a layer that lies on cells.</summary>
public sealed class CellMechanicHelpInfo : MechanicHelpInfo
{
    /// <summary>The cell layers that this entry explains; any one of them matches.</summary>
    public CellLayerState CellState { get; set; }
}
