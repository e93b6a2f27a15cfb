/*
 * Moves the glass behind or in front of chosen cells, pulses their tiles and dims the board, then
 * undoes all of this in Reset. LeaveOnlyAvailableTo and Highlight note the cells they touch in a
 * shared list and raise a flag, without which Reset does nothing. The outline of a hint is
 * separate: HighlightCells draws it and only ResetHighlightCells removes it.
 */
using Tilewind.App.Contexts;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation;

namespace Tilewind.Match3.Render.Board;

/// <summary>Lights some cells while the others are dark, and outlines the cells of a hint.</summary>
public sealed class HighlightSystem : IContextInitializable
{
    private const float DimSeconds = 0.25f;
    private const float PulseScale = 1.1f;

    private readonly List<Coords> _highlightedCoords = [];
    private IGameController _gameController = null!;
    private IGridController _gridController = null!;
    private TileController _tileController = null!;
    private IHintPerimeterRenderer _hintPerimeterRenderer = null!;
    private bool _waitingForReset;

    public void InitializeByContext(IContext context)
    {
        _highlightedCoords.Clear();
        _gameController = context.Resolve<IGameController>();
        _gridController = context.Resolve<IGridController>();
        _tileController = context.Resolve<TileController>();
        _hintPerimeterRenderer = context.Resolve<IHintPerimeterRenderer>();
    }

    /// <summary>
    /// Only lowers the flag, so a Reset that follows returns at once and leaves glass, pulses and
    /// dimming as they are.
    /// </summary>
    public void ResetDefaults() => _waitingForReset = false;

    /// <summary>Lights the cells that a booster can be used on.</summary>
    public void LeaveOnlyAvailableTo(BoosterItem booster)
    {
        Grid grid = _gameController.Grid!;
        _waitingForReset = true;
        _highlightedCoords.Clear();
        // The multi-size caches are refreshed before the loop questions the cells, so that no
        // answer rests on an earlier state of the board.
        grid.RefrehsAllCellsMultisizeCaches();
        foreach (Cell cell in grid.Cells)
        {
            if (cell.AcceptsBooster(booster, grid))
                _gridController.MoveGlassBehind(cell.Coords);
            else
                _gridController.MoveGlassToFront(cell.Coords);

            // Refused cells are listed too. The list then covers the whole grid, and Reset also
            // stops pulses left by an earlier Highlight on it.
            _highlightedCoords.Add(cell.Coords);
        }
    }

    /// <summary>Highlights cells and pulses their tiles, and dims the rest of the board.</summary>
    /// <param name="coords">The cells. Without any, the board stays bright.</param>
    /// <param name="cycleTime">Seconds for each pulse.</param>
    /// <param name="cycles">The number of pulses.</param>
    public void Highlight(IReadOnlyCollection<Coords> coords, float cycleTime, int cycles)
    {
        // Returns before the flag is raised, so an empty call does not make a later Reset brighten
        // the board.
        if (coords.Count == 0)
            return;

        _waitingForReset = true;
        foreach (Coords place in coords)
        {
            _gridController.MoveGlassBehind(place);
            // The list is not cleared first, so cells from several calls add up until Reset
            // handles them together.
            _highlightedCoords.Add(place);
            // Cells that refer to a multi-size tile are lit but do not pulse. A place without a
            // view is passed over.
            if (_gameController.Grid?.GetCell(place)?.HasMultiSizeCellReferenceWithMultiSizeTile() != true)
                FindView(place)?.Animator.StartYoyo(PulseScale, cycleTime, cycles);
        }

        _gridController.DimBoard(isDim: true, DimSeconds);
    }

    public void HighlightCells(IEnumerable<Coords> coords)
    {
        Grid shown = _gameController.Grid!;
        Grid cells = new(shown.Width, shown.Height, tilesSpawnedCount: 0);
        // Distinct keeps a place that is named twice from being created twice.
        foreach (Coords place in coords.Distinct())
            cells.CreateCell(place);

        // Without cells nothing is drawn, and an outline from an earlier call stays.
        if (cells.Cells.Count > 0)
            _hintPerimeterRenderer.RenderGrid(cells, _gridController);
    }

    public void ResetHighlightCells() => _hintPerimeterRenderer.Clear();

    /// <summary>Clears all highlights.</summary>
    public void Reset()
    {
        if (!_waitingForReset)
            return;

        _waitingForReset = false;
        foreach (Coords place in _highlightedCoords)
        {
            _gridController.MoveGlassToFront(place);
            FindView(place)?.Animator.StopYoyo();
        }

        _highlightedCoords.Clear();
        _gridController.DimBoard(isDim: false, DimSeconds);
    }

    /// <summary>
    /// Null when there is no view or it is not a TileView, so callers must allow for null.
    /// </summary>
    private TileView? FindView(Coords coords) =>
        _tileController.GetTileViewByCoord(coords, allowLogError: false) as TileView;
}
