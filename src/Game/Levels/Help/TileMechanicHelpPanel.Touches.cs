/*
 * Translates the touch events of the board into highlights, feedback animations and explanations.
 * OnTouchStarted either closes a visible explanation or passes the cell to AnswerTouch, and
 * OnTouchEnded removes the highlight. Taps and long holds go through OnTapped, which filters them
 * before it calls TryToShowHelp. The flag _tappedWhileShowing spans one gesture, so that the touch
 * that closes an explanation does nothing else.
 */
using Tilewind.Match3.Model;
using Tilewind.Match3.Render.Cells;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.Levels.Help;

public sealed partial class TileMechanicHelpPanel
{
    private const CellState Covers = CellState.Ivy | CellState.Tnt;

    private void OnTouchStarted(Coords coords, int tapCount)
    {
        // Before the intro has finished a touch doesn't close the explanation, so the tap that
        // opened it can't end it at once.
        if (IsShowing && _introHasFinished)
        {
            _tappedWhileShowing = true;
            HidePanel();
            return;
        }

        if (CellAt(coords) is { } touched)
            AnswerTouch(touched);

        if (tapCount == 2)
            OnTapped(coords, HelpTriggerType.DoubleTap);
    }

    private void AnswerTouch(Cell touched)
    {
        Cell cell = FindTouchedPart(touched);
        double now = FrameTime.Now;
        // An ignored touch doesn't restart the delay, since the time is stored only at the end of
        // an answered one. Touching a different cell is answered immediately.
        if (now - _lastFeedbackTriggerTime <= _minDelayForNextFeedback && cell.Coords == _lastTapCoords)
            return;

        if (FindPlainTileView(cell) is { } view && _gameController!.IsTileAllowedToTap(cell.Coords))
        {
            MoveHighlight(touched.Coords);
            // A special tile that can't be swapped reacts as soon as it is touched; one that can
            // be swapped waits for OnTouchEnded, when the touch may have become a swipe.
            if (cell.Tile!.Speciality != TileSpeciality.None && !_gridController.IsSwappableCell(cell.Coords))
            {
                view.TriggerTapFeedbackAnimation();
                TryToShowHelp(touched.Coords, HelpTriggerType.DoubleTap);
            }
        }

        _cellController.GetCellView(cell.Coords, allowLogError: false)?.Animate(CellAnimation.TapFeedback);
        _lastFeedbackTriggerTime = now;
        _lastTapCoords = cell.Coords;
    }

    private void OnTouchEnded(Coords coords)
    {
        if (_tappedWhileShowing)
        {
            // The flag is cleared here, so that the next gesture counts again.
            _tappedWhileShowing = false;
            return;
        }

        if (CellAt(coords) is not { } touched)
            return;

        Cell cell = FindTouchedPart(touched);
        if (FindPlainTileView(cell) is not { } view)
            return;

        _fxRenderer.SetTileHighlight(touched.Coords, false);
        if (cell.Tile!.Speciality != TileSpeciality.None && _gridController.IsSwappableCell(cell.Coords))
            view.TriggerTapFeedbackAnimation();
    }

    private void OnTileLongHold(Coords coords) => OnTapped(coords, HelpTriggerType.LongHold);

    private void OnTileTapped(Coords coords) => OnTapped(coords, HelpTriggerType.DoubleTap);

    private void OnTapped(Coords coords, HelpTriggerType trigger)
    {
        if (_tappedWhileShowing || CellAt(coords) is not { } touched)
            return;

        if (!touched.HasMultiSizeCellReferenceWithCellOverlay())
        {
            Tile? tile = touched.GetMainCellReference(out _).Tile;
            // A booster is explained only on a long hold, not on a tap.
            if (trigger != HelpTriggerType.LongHold && tile?.IsBoost() == true)
                return;

            // These were explained when the touch began.
            if (tile is not null && tile.Speciality != TileSpeciality.None && !_gridController.IsSwappableCell(coords))
                return;
        }

        TryToShowHelp(coords, trigger);
    }

    private Cell? CellAt(Coords coords) => _gameController?.Grid?.GetCell(coords);

    /// <summary>What covers the cell, else the main cell of the tile on it.</summary>
    private static Cell FindTouchedPart(Cell touched)
    {
        // Covers are looked up at the main cell of the overlay. If that cell has neither Ivy nor
        // Tnt, the main cell of the tile is used instead.
        Cell cover = touched.GetMainCellReference(out _, isCellOverlay: true);
        return cover.IsAnyOf(Covers) ? cover : touched.GetMainCellReference(out _);
    }

    /// <summary>The view of a tile that neither is a booster nor lies under something.</summary>
    private TileView? FindPlainTileView(Cell cell) =>
        cell.IsAnyOf(Covers) || cell.Tile is not { } tile || tile.IsBoost()
            ? null
            : _tileController.GetExistingTileView(tile.Id) as TileView;

    private void MoveHighlight(Coords coords)
    {
        // A highlight can outlast its touch if the finger is lifted over another cell, so the
        // previous one is switched off here.
        if (_lastHighlightedCoords is { } last && last != coords)
            _fxRenderer.SetTileHighlight(last, false);

        _fxRenderer.SetTileHighlight(coords, true);
        _lastHighlightedCoords = coords;
    }
}
