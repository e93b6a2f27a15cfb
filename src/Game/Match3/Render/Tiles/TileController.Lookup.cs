/*
 * Answers questions about tile views from two dictionaries keyed by tile id, one for registered
 * views and one for views already given up for release. Lookups by coordinates first find the
 * cell's tile through the game controller and then go on by its id, so an empty cell or a missing
 * grid gives null or false.
 */
using Tilewind.App.Logging;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Model;

namespace Tilewind.Match3.Render.Tiles;

public sealed partial class TileController
{
    public ITileView? GetExistingTileView(int tileId) => _tileViewsDict.GetValueOrDefault(tileId);

    /// <summary>
    /// Pass false for allowLogError where a missing view is normal, since the log entry carries a
    /// whole stack trace.
    /// </summary>
    public ITileView? GetTileViewById(int tileId, bool allowLogError = true)
    {
        if (_tileViewsDict.TryGetValue(tileId, out TileView? view))
            return view;

        if (allowLogError)
            QzvDebug.LogError(LogCat.Match3, $"TileView not found by id {tileId} StackTrace: {Environment.StackTrace}");

        return null;
    }

    public bool HasTileViewInCoord(Coords coords) =>
        _gameController?.Grid?.GetCell(coords)?.Tile is { } tile && _tileViewsDict.ContainsKey(tile.Id);

    public ITileView? GetTileViewByCoord(Coords coords, bool allowLogError = true) =>
        _gameController?.Level?.Grid?.GetCell(coords)?.Tile is { } tile ? GetTileViewById(tile.Id, allowLogError) : null;

    public bool IsTileViewDestroyed(int tileId) => _destroyedViewsDict.ContainsKey(tileId);

    public void ForgetDestroyedTiles() => _destroyedViewsDict.Clear();

    public TileView? GetDestroyedTileViewById(int tileId) => _destroyedViewsDict.GetValueOrDefault(tileId);

    /// <summary>In no particular order, for quick questions about all of them.</summary>
    public List<TileView> TileViews => _tileViews;

    /// <summary>In no particular order.</summary>
    public IReadOnlyCollection<TileView> GetAllTileViews() => _tileViewsDict.Values;

    /// <summary>Row by row from the bottom up, which is the order in which tiles fall.</summary>
    public IReadOnlyList<TileView> GetAllTileViewsOrdered()
    {
        // Sorts the shared list in place and returns it without a copy, so later additions and
        // removals show in the result.
        _tileViews.TimSort(s_posComparer);
        return _tileViews;
    }
}
