using Tilewind.Match3.Render.Cells;

namespace Tilewind.Levels.Help;

/// <summary>Explains something that lies on cells.</summary>
public sealed class CellMechanicHelpInfo : MechanicHelpInfo
{
    /// <summary>Any of these is explained so.</summary>
    public CellLayerState CellState { get; set; }
}
