namespace Tilewind.Levels.Help;

/// <summary>Lists all explanations of board objects, in the order in which they are checked.</summary>
public sealed class TileMechanicHelpListSettings
{
    public CellMechanicHelpInfo[] CellInfo { get; set; } = [];

    public TileMechanicHelpInfo[] TileInfo { get; set; } = [];
}
