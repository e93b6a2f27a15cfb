/*
 * Reads the number of moves from the panel's text and reports a rise, unless the grid or the count
 * of added moves has changed since the last number was read.
 */
using System.Globalization;
using Tilewind.DevTools.Boards;
using Tilewind.Levels.Screens;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Benchmarks.Match3.Looks;

/// <summary>The number of moves only grows when the player gets more.</summary>
internal sealed class MovesLook(BoardStage board, TurnsPanelController panel) : IFrameLook
{
    private string _text = "";
    /// <summary>
    /// No number is greater than this, so the first one read is never a rise.
    /// </summary>
    private int _shown = int.MaxValue;
    private int _added;
    private Grid? _grid;

    public void Look(List<string> found)
    {
        string text = panel._numberText.Text;
        // The same string object means that nothing was written since, which spares the parsing in
        // most frames.
        if (ReferenceEquals(text, _text) || !int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int shown))
            return;

        (Grid? grid, int added) = (board.GameController.Grid, board.GameController.ExtraMovesAdded);
        if (shown > _shown && grid == _grid && added == _added)
            found.Add($"the moves count up from {_shown} to {shown}");

        (_text, _shown, _grid, _added) = (text, shown, grid, added);
    }
}
