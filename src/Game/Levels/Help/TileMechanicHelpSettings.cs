/*
 * Builds the list of help entries for cells and tiles, each joining a layer state to its text keys
 * and preview scale. All is filled once, when the class is initialised, from entries written out
 * here and from the tiles in TileCatalog that have a help id. The small factory methods turn a
 * state and an id into an entry; OnTop and OfBooster start from Of and then adjust the result.
 */
using System.Numerics;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Cells;
using Tilewind.Match3.Render.Cells.Overlays;
using Tilewind.Match3.Render.Layers;

namespace Tilewind.Levels.Help;

/// <summary>Defines the explanation of each obstacle. What lies on top of a tile is listed before the tile.</summary>
internal static class TileMechanicHelpSettings
{
    private const float SmallTile = 1.1f;

    /// <summary>The preview scale of tiles that are larger than one cell.</summary>
    private const float LargeTile = 0.55f;

    public static readonly TileMechanicHelpListSettings All = new()
    {
        CellInfo =
        [
            OfCell(CellLayerState.Tnt, "TNT", TntOverlayTemplate.PreviewScale),
            OfCell(CellLayerState.Ivy, "IVY", SmallTile),
        ],
        TileInfo =
        [
            OnTop(TileLayerState.IceCube, "ICE"),
            OnTop(TileLayerState.Chained, "CHAIN"),
            OnTop(TileLayerState.Sand, "SAND"),
            OnTop(TileLayerState.Vase, "VASE"),
            OnTop(TileLayerState.Frame, "FRAME"),
            Of(TileLayerState.Animal, "ANIMAL"),
            .. TileCatalog.All.Where(static tile => tile.Help is not null).Select(Of),
            OfBooster(TileLayerState.HorizontalLb, "LINE_BREAKER"),
            OfBooster(TileLayerState.VerticalLb, "LINE_BREAKER"),
            OfBooster(TileLayerState.Bomb, "BOMB"),
            OfBooster(TileLayerState.Propeller, "PROPELLER"),
            OfBooster(TileLayerState.ColorBomb, "COLOR_BOMB"),
        ],
    };

    private static CellMechanicHelpInfo OfCell(CellLayerState state, string id, float scale) => new()
    {
        CellState = state,
        NameLocKey = $"HELP_{id}_NAME",
        DescriptionLocKey = $"HELP_{id}_TEXT",
        PreviewScaleMlt = scale,
    };

    /// <summary>
    /// Stores the position of the state's lowest set bit, not the state itself: a state of 8 gives
    /// index 3. A state should therefore have exactly one bit set, since higher bits are ignored
    /// and zero gives 64.
    /// </summary>
    private static TileMechanicHelpInfo Of(TileLayerState state, string id, float scale = SmallTile) => new()
    {
        TileLayerStateIndex = BitOperations.TrailingZeroCount((ulong)state),
        NameLocKey = $"HELP_{id}_NAME",
        DescriptionLocKey = $"HELP_{id}_TEXT",
        PreviewScaleMlt = scale,
    };

    /// <summary>
    /// Needs a tile whose Help is not null, which the filter in All ensures.
    /// </summary>
    private static TileMechanicHelpInfo Of(TileDefinition tile) =>
        Of(tile.Speciality.ToLayerState(), tile.Help!, tile.IsLargeInHelp ? LargeTile : SmallTile);

    private static TileMechanicHelpInfo OnTop(TileLayerState state, string id)
    {
        TileMechanicHelpInfo info = Of(state, id);
        info.IsFirstPriority = true;
        return info;
    }

    /// <summary>Creates the help for a booster. A tap fires it, so only a long press explains it.</summary>
    private static TileMechanicHelpInfo OfBooster(TileLayerState state, string id)
    {
        // Only the name key is replaced, so BOMB uses BOOSTER_BOMB_NAME but keeps HELP_BOMB_TEXT
        // for its description.
        TileMechanicHelpInfo info = Of(state, id);
        info.NameLocKey = $"BOOSTER_{id}_NAME";
        info.TriggerTypes = [HelpTriggerType.LongHold];
        return info;
    }
}
