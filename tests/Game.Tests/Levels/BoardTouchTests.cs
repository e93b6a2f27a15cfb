/*
 * Sends touches and drags to a whole level in play and checks what they do to the board, the
 * turns, the inventory and the events of the input. PlayStage sets up the level and translates
 * cells to places on the screen. A test sends its touches, lets the board finish with PlayOut and
 * then compares rows and counters.
 */
using System.Numerics;
using Engine.Input;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Tests.Levels;

public class BoardTouchTests
{
    /// <summary>
    /// A way is a list of x and y pairs. Dragging too far, even off the board, still swaps with the
    /// direct neighbour. A diagonal does nothing unless the drag goes on into the starting line, as
    /// from 2,2 over 3,3 to 4,2. A drag to 2.3,2.3 has not left its cell. The last way is straight,
    /// yet it changes nothing and costs no turn.
    /// </summary>
    [Theory]
    [InlineData(new[] { 2f, 2, 3, 2 }, true)]
    [InlineData(new[] { 3f, 2, 0, 2 }, true)]
    [InlineData(new[] { 2f, 2, 9, 2 }, true)]
    [InlineData(new[] { 2f, 2, 3, 3 }, false)]
    [InlineData(new[] { 2f, 2, 3, 3, 4, 2 }, true)]
    [InlineData(new[] { 2f, 2, 2.3f, 2.3f }, false)]
    [InlineData(new[] { 0f, 0, 1, 0 }, false)]
    public void A_drag_swaps_with_the_neighbour_in_its_line(float[] way, bool isMove)
    {
        using var play = new PlayStage();
        string[] before = play.Rows();
        play.Drag([.. way.Chunk(2).Select(static place => new Vector2(place[0], place[1]))]);
        play.PlayOut();

        play.Stage.Step(2);
        Assert.Equal(isMove ? PlayStage.TurnsLimit - 1 : PlayStage.TurnsLimit, play.Game.RemainingMoves);
        Assert.Equal(isMove, !before.SequenceEqual(play.Rows()));
        Assert.Equal(isMove ? 1 : 0, play.FirstMoves);
    }

    [Fact]
    public void A_tap_fires_a_booster_on_the_board()
    {
        using var play = new PlayStage(rows: ["23423", "34234", "11-14", "42342", "23423"]);
        // The dash in the middle row is the booster. Holding it for 0.6 seconds does not fire it,
        // as the open input shows; the two short touches below do, for one turn in all.
        play.Touch(new(2, 2), seconds: 0.6);
        Assert.False(play.Game.IsInputLocked);

        play.Touch(new(2, 2));
        play.Touch(new(2, 2));
        play.PlayOut();
        Assert.Equal(PlayStage.TurnsLimit - 1, play.Game.RemainingMoves);
    }

    [Fact]
    public void Touches_are_told_with_their_kind()
    {
        using var play = new PlayStage();
        List<string> heard = [];
        play.Input.OnStartTouchEvent += (cell, count) => heard.Add($"start {cell} {count}");
        play.Input.OnTileTappedEvent += cell => heard.Add($"tap {cell}");
        play.Input.OnTileLongHoldEvent += cell => heard.Add($"long {cell}");
        play.Input.OnEndTouchEvent += cell => heard.Add($"end {cell}");
        // A hold of 1.5 seconds is told as long, and its end brings no tap.
        play.Touch(new(1, 1), seconds: 1.5);
        Coords cell = new(1, 1);
        Assert.Equal([$"start {cell} 1", $"long {cell}", $"end {cell}"], heard);

        heard.Clear();
        // After this pause the next touch is told with a count of 1 again.
        play.Stage.Run(0.6);
        play.Touch(new(1, 1));
        Assert.Equal([$"start {cell} 1", $"tap {cell}", $"end {cell}"], heard);
    }

    [Theory]
    [InlineData(BoosterItem.Shovel, false)]
    [InlineData(BoosterItem.Vertical, false)]
    [InlineData(BoosterItem.Horizontal, true)]
    [InlineData(BoosterItem.Reshuffle, false)]
    [InlineData(BoosterItem.CreateLineBreaker, false)]
    [InlineData(BoosterItem.Wind, false)]
    public void A_booster_is_used_once_and_costs_no_move(BoosterItem item, bool isTutorialLevel)
    {
        using var play = new PlayStage();
        string[] before = play.Rows();
        play.TakeUp(item, isTutorialLevel);
        // The line breaker needs a drag, which here ends beside its starting cell after a detour
        // over the diagonal.
        if (item == BoosterItem.CreateLineBreaker)
            play.Drag(new(1, 1), new(2, 2), new(1, 2));
        else
            play.Touch(new(1, 1));

        // Wind takes two cells, so a second touch completes it.
        if (item == BoosterItem.Wind)
            play.Touch(new(4, 4));

        play.PlayOut();
        play.Stage.Step(2);
        Assert.NotEqual(before, play.Rows());
        Assert.Null(play.Bar.Handler);
        // TakeUp provides one booster. A tutorial level gives it for free and leaves that one in
        // the inventory.
        Assert.Equal(isTutorialLevel ? 1 : 0, play.Inventory.GetBoosterAmount(item.ToString()));
        // Using a booster costs no turn but does count as the first move.
        Assert.Equal((PlayStage.TurnsLimit, 1), (play.Game.RemainingMoves, play.FirstMoves));
    }

    [Fact]
    public void A_touch_beside_the_board_puts_the_booster_down()
    {
        using var play = new PlayStage();
        play.TakeUp(BoosterItem.Shovel);
        // While the allowed tiles are restricted to this one, a touch beside the board does not
        // cancel the booster, and a touch on another cell does not use it.
        play.Game.AllowedToMoveTiles.Add(new Coords(3, 3));
        play.Touch(new(-2, 1));
        play.Touch(new(1, 1));
        Assert.Equal((0, false), (play.Cancelled, play.Game.IsInputLocked));

        // Without the restriction the same touch cancels, and the booster stays in the inventory.
        play.Game.AllowedToMoveTiles.Clear();
        play.Touch(new(-2, 1));
        play.Stage.Step();
        Assert.Equal((1, 1), (play.Cancelled, play.Inventory.GetBoosterAmount(nameof(BoosterItem.Shovel))));
    }

    [Fact]
    public void A_touch_that_begins_while_a_move_plays_is_ignored_to_its_end()
    {
        using var play = new PlayStage(rows: ["23423", "34234", "11-14", "42342", "23423"]);
        play.Touch(new(2, 2));
        play.Touch(new(2, 2));
        // The finger goes down while the fired booster still plays and comes up after the board
        // has settled. The rows are noted in between, so a late reaction to the release would
        // show.
        play.Stage.Send(InputEvent.Press(play.PlaceOf(new(2, 0))));
        play.PlayOut();
        string[] before = play.Rows();

        play.Stage.Run(0.2);
        play.Stage.Send(InputEvent.Release(play.PlaceOf(new(2, 0))));
        play.PlayOut();

        Assert.Equal(before, play.Rows());
        Assert.Equal(PlayStage.TurnsLimit - 1, play.Game.RemainingMoves);
    }
}
