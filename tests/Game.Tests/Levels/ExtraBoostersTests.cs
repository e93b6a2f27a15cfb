/*
 * Checks how the helper finds cells for boosters that come by themselves, places them and holds
 * back those that must wait. The first two tests use the helper of a running play stage and step
 * or play the board until the booster has arrived. The last one builds its own helper in a context
 * on top of the play's, so that a recording reporter can show whether a trial placement was
 * counted.
 */
using Tilewind.App.Contexts;
using Tilewind.Levels.Boosters;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Match3.Simulation.Spawning;
using Tilewind.Tests.Match3;

namespace Tilewind.Tests.Levels;

public class ExtraBoostersTests
{
    private static readonly AutoBoostInstance s_bomb = new("bomb");

    [Fact]
    public void A_booster_is_placed_at_once_and_the_next_one_waits()
    {
        using var play = new PlayStage();
        IExtraBoostersHelper helper = play.Get<IExtraBoostersHelper>();
        List<AutoBoostInstance> placed = [];
        Coords? tried = helper.GetCellPosForBooster(s_bomb, PlayStage.TurnsLimit);
        Assert.NotNull(tried);
        // Asking for a cell only tries the placement: the cell it names still holds a simple tile
        // afterwards.
        Assert.Equal(TileAsset.Simple, play.Game.Grid!.GetCell(tried.Value)!.Tile!.Asset);

        helper.PlaceBoosterToRandomCell(s_bomb, PlayStage.TurnsLimit, placed);
        // The helper closes itself as soon as a placement starts and opens again only after the
        // stage has been stepped, which is when the bomb is on the grid.
        Assert.False(helper.CanPlaceBoosterToRandomCell);

        Assert.True(play.Stage.StepUntil(() => helper.CanPlaceBoosterToRandomCell));
        Assert.Equal(TileAsset.Bomb, play.Game.Grid!.GetCell(Assert.Single(placed).CellPos!.Value)!.Tile!.Asset);
    }

    [Fact]
    public void Boosters_without_room_come_with_a_later_move()
    {
        using var play = new PlayStage();
        IExtraBoostersHelper helper = play.Get<IExtraBoostersHelper>();
        Assert.True(helper.CanPlaceAllBoosters([s_bomb]));
        // One bomb fits the board, while 26 at once do not.
        Assert.False(helper.CanPlaceAllBoosters([.. Enumerable.Repeat(s_bomb, 26)]));

        List<Coords?> placed = [];
        PendingAutoBoosterAddedEvent message = play.Messages.GetMessage<PendingAutoBoosterAddedEvent>();
        // The callback notes the cell the booster got. The event alone does not finish the test;
        // the drag after it supplies the move with which the booster comes.
        message.Set([s_bomb], (_, cell, _) => placed.Add(cell));
        play.Messages.TriggerEvent(message);
        play.Drag(new(2, 2), new(3, 2));
        play.PlayOut();
        Assert.Equal(TileAsset.Bomb, play.Game.Grid!.GetCell(Assert.Single(placed)!.Value)!.Tile!.Asset);
    }

    [Fact]
    public void A_trial_placement_counts_for_nothing()
    {
        using var play = new PlayStage();
        List<string> counted = [];
        var context = new EngineContext();
        context.AddServiceToRegister(FakeBoard.Of<ILevelAnalyticsReporter>(counted));
        context.AddServiceToRegister(new M3SpawnSystem());
        context.AddServiceToRegister<IExtraBoostersHelper>(new ExtraBoostersHelper());
        // The play's context is the previous one, and the helper, spawn system and reporter
        // registered above belong to this test alone.
        context.RegisterContext(play.Context);

        // The trial plays out this match of four, which forms a booster.
        for (int x = 0; x < 4; x++)
            play.Game.Grid!.GetCell(new Coords(x, 2))!.Tile!.Kind = TileKinds.Green;

        Assert.NotNull(context.Resolve<IExtraBoostersHelper>().GetCellPosForBooster(s_bomb, PlayStage.TurnsLimit));
        // A cell was found, yet nothing from the trial may have reached the reporter's list.
        Assert.Empty(counted);
    }
}
