/*
 * Keeps an action waiting while a tile, named by id or by cells, is still moving. Each constructor
 * records one kind of target, and WaitForExpectedState asks the TileTickPlayer about it.
 * GetTextData reports the same targets, with GetMovingMode naming the modes that aren't Frozen.
 */
using System.Globalization;
using System.Text;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Render.Waiting;

/// <summary>Waits until a tile, or what stands on some cells, has come to rest.</summary>
public sealed class NotFrozenWaitCondition : WaitConditionBase
{
    private readonly int _tileId;
    private readonly Coords[]? _coords;

    public NotFrozenWaitCondition(int tileId) => _tileId = tileId;

    public NotFrozenWaitCondition(Coords[] coords)
    {
        // Marks that no tile id was given: the checks for >= 0 fail, and only the cells count.
        _tileId = -1;
        _coords = coords;
    }

    public override bool WaitForExpectedState(Grid grid, PlaySimulationActionProxy proxy) =>
        (_tileId >= 0 && proxy.TileTickPlayer.NotFrozen(_tileId)) || proxy.TileTickPlayer.NotFrozen(_coords);

    public override string GetTextData(Grid grid, PlaySimulationActionProxy proxy)
    {
        StringBuilder text = new($"[ tileId={_tileId} ");
        if (_tileId >= 0 && GetMovingMode(proxy.TileController.GetExistingTileView(_tileId)) is { } ownMode)
            text.Append(CultureInfo.InvariantCulture, $"(tile mode is {ownMode})");

        if (_coords is { Length: > 0 })
            text.Append("coords : ");

        foreach (Coords coords in _coords ?? [])
        {
            text.Append(coords);
            // The id comes from the grid and the mode from the view, so the text shows both sides;
            // -1 stands for no cell or no tile.
            int id = grid.GetCell(coords)?.Tile?.Id ?? -1;
            ITileView? view = proxy.TileController.GetTileViewByCoord(coords, allowLogError: false);
            if (view is null)
                text.Append(CultureInfo.InvariantCulture, $"(tile not found id={id}) ");
            else if (GetMovingMode(view) is { } mode)
                text.Append(CultureInfo.InvariantCulture, $"(tile {mode} id={id}) ");
        }

        return text.Append(" ]").ToString();
    }

    /// <summary>
    /// Null covers a missing view, another kind of motion controller and a frozen tile, so callers
    /// print a mode only for a tile in motion.
    /// </summary>
    private static TileTransformMode? GetMovingMode(ITileView? view) =>
        view?.TileMotionController is TileMotionController { Mode: not TileTransformMode.Frozen } motion ? motion.Mode : null;
}
