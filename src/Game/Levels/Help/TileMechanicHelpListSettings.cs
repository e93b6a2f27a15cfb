namespace Tilewind.Levels.Help;

/// <summary>Everything on the board that is explained, in the order in which it is looked for.</summary>
public sealed class TileMechanicHelpListSettings
{
    public CellMechanicHelpInfo[] CellInfo { get; set; } = [];

    public TileMechanicHelpInfo[] TileInfo { get; set; } = [];
}
