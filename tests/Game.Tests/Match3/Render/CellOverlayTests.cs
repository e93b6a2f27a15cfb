/*
 * Lights and removes a TNT state on one cell, leaves and re-enters the board around it, and checks
 * which sounds were asked for. A recording ISoundsPlayer, put into the static AudioProxy before
 * the first cell update, turns the calls into strings.
 */
using Engine.Scene;
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Tests.Levels;

namespace Tilewind.Tests.Match3.Render;

public class CellOverlayTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_charge_neither_hisses_nor_explodes_once_the_board_is_left(bool isLeftBefore)
    {
        using var play = new PlayStage();
        List<string> sounds = [];
        AudioProxy.SetInstances(null, null, FakeBoard.Of<ISoundsPlayer>(sounds));
        var cells = play.Get<ICellController>();
        SceneObject board = play.Game.GridController.Transform.SceneObject;
        Cell cell = play.Game.Grid!.GetCell(Coords.Zero)!;
        cell.Add(CellState.Tnt);
        cells.Update(cell);

        board.SetActive(!isLeftBefore);
        cell.Remove(CellState.Tnt);
        cells.Update(cell);
        board.SetActive(false);
        // Read before the grid is cleared and shown again, so it holds the last fuse sound up to
        // leaving, or null if none was recorded.
        string? fuse = sounds.FindLast(static sound => sound.Contains("tnt_ran_out", StringComparison.Ordinal));
        cells.ClearGrid(cleanPool: false);
        board.SetActive(true);
        cells.SetGrid(play.Game.Grid);
        play.Stage.Run(1);

        Assert.Equal(isLeftBefore ? null : "StopSound tnt_ran_out", fuse);
        Assert.DoesNotContain(sounds, static sound => sound.Contains("tnt_explosion", StringComparison.Ordinal));
    }
}
