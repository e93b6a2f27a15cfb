/*
 * Checks what the player sees and hears of blockers and creatures when their tile changes. Most
 * tests put one tile on a small grid, wrap the grid in a TileStage, change a tile parameter and
 * call UpdateCounters, which makes the view compare the new value with the one it last showed. The
 * results are read from the stage's list of effects, from the clip or skin of a figure, or from
 * its errors. Time moves only when a test runs or steps the stage, so delays can be checked
 * exactly. The shelf tests near the end need no stage and call the renderer's static functions.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.Match3.Actions.Tiles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Outline;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Renderers;
using Tilewind.Match3.Render.Renderers.Large;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.Tests.Match3.Render;

public class BlockerViewTests
{
    /// <summary>
    /// Takes new assets in by itself; the four named here are the only ones left out.
    /// </summary>
    public static TheoryData<TileAsset> AllTiles { get; } = new(Enum.GetValues<TileAsset>()
        .Except([TileAsset.Undefined, TileAsset.Simple, TileAsset.BlinkingTile, TileAsset.Tnt]));

    /// <summary>
    /// The effect is named after the layer that goes, not the one that remains: a chain going from
    /// 3 to 2 plays the third layer's effect. The soda row holds bits, not a count, and its hit
    /// clears one of them.
    /// </summary>
    [Theory]
    [InlineData(TileAsset.Bomb, TileState.ChainMod, TileParamEnum.ChainLayerCount, 3, 2, "ChainThirdLayerRemove")]
    [InlineData(TileAsset.Bomb, TileState.ChainMod, TileParamEnum.ChainLayerCount, 1, 0, "ChainRemove")]
    [InlineData(TileAsset.Bomb, TileState.IceCubeMod, TileParamEnum.IceLayerCount, 2, 1, "IceCubeSecondLayerRemove")]
    [InlineData(TileAsset.MoneyBag, TileState.VaseMod, TileParamEnum.VaseLayerCount, 3, 2, "VaseThirdLayerRemove")]
    [InlineData(TileAsset.Egg, TileState.None, TileParamEnum.EggLayerCount, 2, 1, "EggLayerRemove")]
    [InlineData(TileAsset.FlowerPot, TileState.None, TileParamEnum.FlowerPotLayerCount, 2, 1, "FlowerPotLayerRemove")]
    [InlineData(TileAsset.Sticker, TileState.None, TileParamEnum.AdjacentHp, 3, 2, "StickerThirdLayerRemove")]
    [InlineData(TileAsset.Watermelon, TileState.None, TileParamEnum.AdjacentHp, 2, 1, "WatermelonSecondLayerRemove")]
    [InlineData(TileAsset.Frame, TileState.None, TileParamEnum.AdjacentHp, 2, 1, "FrameLayerRemoval")]
    [InlineData(TileAsset.FireWorks, TileState.None, TileParamEnum.AdjacentHp, 3, 2, "FireWorksRemoveLayer")]
    [InlineData(TileAsset.Safe, TileState.None, TileParamEnum.AdjacentHp, 5, 4, "SafeTileHideLayer5")]
    [InlineData(TileAsset.Bush, TileState.None, TileParamEnum.AdjacentHp, 3, 2, "BushTileHideLayer3")]
    [InlineData(TileAsset.GiantPinata, TileState.None, TileParamEnum.AdjacentHp, 2, 1, "GiantPinataTileHideLayer2")]
    [InlineData(TileAsset.GoldenScarab, TileState.None, TileParamEnum.AdjacentHp, 2, 1, "GoldenScarabEmpty")]
    [InlineData(TileAsset.Soda, TileState.None, TileParamEnum.SodaColors, 0b_001_010, 0b_001_000, "SodaBottleDestroy")]
    [InlineData(TileAsset.SlotMachine, TileState.None, TileParamEnum.AdjacentHp, 4, 3, "SlotMachineTileHideLayer4")]
    public void Each_hit_on_a_blocker_shows_once(
        TileAsset asset,
        TileState mods,
        TileParamEnum level,
        int before,
        int after,
        string effect)
    {
        using TileStage board = Show(asset, (level, before), mods);
        Cell cell = board.Grid.GetCell(Coords.Zero)!;
        // The first update brings the view to the starting value. What it plays is cleared, so
        // only the hit is counted.
        board.ViewAt(0, 0).UpdateCounters(cell);
        board.Effects.Clear();

        cell.Tile!.SetParam(level, after);
        board.ViewAt(0, 0).UpdateCounters(cell);
        // Repeated without a change on purpose: a view that did not remember the value it showed
        // would play the effect twice.
        board.ViewAt(0, 0).UpdateCounters(cell);

        // The spaces around the name make it match as a whole word, so a longer name that contains
        // it does not pass.
        Assert.Contains($" {effect} ", Assert.Single(board.Effects));
        Assert.Empty(board.Stage.Errors);
    }

    [Theory]
    [MemberData(nameof(AllTiles))]
    public void The_view_of_every_tile_ends_with_it(TileAsset asset)
    {
        using TileStage board = Show(asset, (TileParamEnum.AdjacentHp, 1));
        Cell cell = board.Grid.GetCell(Coords.Zero)!;
        TileView view = board.ViewAt(0, 0);
        view.CustomAnimatedAppear();
        // Lets the appearance finish, so the destruction starts from a view at rest.
        board.Stage.Run(1.5f);

        board.Tiles.VisualizeTileDestruction(cell, TileLayerViewAnimParams.None, null, null);
        // The release waits until the view is done with its animation, which is why time has to
        // run before the object can be inactive.
        board.Tiles.ReleaseTileWhenCan(cell.Tile!.Id, cell.Coords);
        board.Stage.Run(6);

        Assert.False(view.SceneObject.ActiveSelf);
        Assert.Empty(board.Stage.Errors);
    }

    /// <summary>
    /// The three clips are the rest before the hit, the answer to it and the rest that fits the new
    /// value.
    /// </summary>
    [Theory]
    [InlineData(TileAsset.Hen, TileParamEnum.AdjacentHp, 2, 1, "Idle Match Idle_eggs")]
    [InlineData(TileAsset.Mole, TileParamEnum.AdjacentHp, 2, 1, "Idle_1_MoleIsHiding Match_Smile Idle_2_Smile")]
    [InlineData(TileAsset.Sheep, TileParamEnum.AdjacentHp, 3, 2, "Idle_body_1 Match_body_2 Idle_body_2")]
    [InlineData(TileAsset.Monkey, TileParamEnum.RestoresCount, 3, 2, "Idle Match Lost_banana")]
    [InlineData(TileAsset.Hive, TileParamEnum.BeeHiveOutOfBeesFlag, 0, 1, "Idle OutOfBees IdleOutOfBees")]
    public void A_creature_answers_a_hit_and_rests_again(
        TileAsset asset,
        TileParamEnum level,
        int before,
        int after,
        string clips)
    {
        using TileStage board = Show(asset, (level, before));
        Cell cell = board.Grid.GetCell(Coords.Zero)!;
        TileView view = board.ViewAt(0, 0);
        // The figure may still be hidden at this point, so inactive objects are searched as well.
        SkeletonView figure = view.SceneObject.GetInChildren<SkeletonView>(includeInactive: true)!;
        // The rig is found by the asset's name, for example "HenTile" for Hen.
        figure.Rig = ClipContractTests.Read($"{asset}Tile");

        // A new board hides what falls in.
        if (view.CanTileHaveAnimatedReactions)
        {
            view.Hide();
            view.Show();
        }

        view.CustomAnimatedAppear();
        board.Stage.Run(5);
        List<string> played = [figure.Playing!.Name];

        cell.Tile!.SetParam(level, after);
        view.UpdateCounters(cell);
        // Steps frame by frame so that a short clip isn't missed. The limit of 200 steps ends the
        // loop for a creature that never rests, and the comparison below then fails with the clips
        // seen so far.
        for (int i = 0; i < 200 && played.Count < 3; i++)
        {
            // Notes a clip only when it differs from the last one noted, so a looping rest counts
            // once.
            if (figure.Playing!.Name != played[^1])
                played.Add(figure.Playing.Name);

            board.Stage.Step();
        }

        Assert.Equal(clips, string.Join(' ', played));
    }

    [Theory]
    [InlineData(TileAsset.Skunk)]
    [InlineData(TileAsset.Monkey)]
    public void A_creature_in_place_of_another_tile_comes_to_light(TileAsset asset)
    {
        using var board = new TileStage(Boards.Of("1"));
        Tile creature = TileFactory.CreateTile(7, asset, TileOrigin.Default, TileKinds.None, null);
        // The proxy passes the stage's real tile views to the action, so the replacement reaches
        // what the test looks at.
        var proxy = FakeBoard.Make(tiles: board.Tiles);

        new ActionReplace(Coords.Zero, creature, GoalType.None, isVisible: true).InitialExecution(board.Grid, proxy);
        board.Stage.Run(1.5f);

        // An existing figure is not enough: it must be active together with its parents, and
        // enabled.
        Assert.True(board.ViewAt(0, 0).SceneObject.GetInChildren<SkeletonView>(includeInactive: true)!.ActiveAndEnabled);
    }

    [Theory]
    [MemberData(nameof(AllTiles))]
    public void Nothing_is_hit_when_a_board_is_shown(TileAsset asset)
    {
        using var board = new TileStage(Boards.Of("."));
        List<string> sounds = [];
        // Has to come before the views are created, because sounds played during their creation
        // are the ones in question.
        AudioProxy.SetInstances(null, null, FakeBoard.Of<ISoundsPlayer>(sounds));

        // With 2 hit points, a view that started from another value could take its first update
        // for a hit.
        Put(board.Grid, asset, (TileParamEnum.AdjacentHp, 2));
        // The stage was built on an empty board, so the view of the new tile is created by this
        // call.
        board.Tiles.CreateTileViewsInstant(board.Grid);
        board.Stage.Run(2);

        Assert.DoesNotContain(sounds, static sound => sound.Contains("Hit", StringComparison.Ordinal));
        Assert.DoesNotContain(sounds, static sound => sound.Contains("Destroy", StringComparison.Ordinal));
        Assert.DoesNotContain(board.Effects, static effect => effect.StartsWith("Spawn", StringComparison.Ordinal));
    }

    [Fact]
    public void A_framed_animal_is_as_large_in_the_help_panel()
    {
        using TileStage board = Show(TileAsset.Frame, (TileParamEnum.AdjacentHp, 2), TileState.AnimalMod);
        TileView view = board.Tiles.CreateTileViewPreviewForTile(board.Grid.GetCell(Coords.Zero)!.Tile!);
        // The query is lazy: it reads the scales anew each time it is walked. The list below keeps
        // the sizes from before the animation, while the last comparison reads those after it.
        // Turning the query into a list here would make the test compare equal copies.
        IEnumerable<Vector3> sizes =
            view.SceneObject.GetAllInChildren<TileLayerRendererBase>().Select(static layer => layer.Transform.LocalScale);
        List<Vector3> before = [.. sizes];

        view.TriggerPreviewAnimation();

        // Makes sure there are layers to compare, as two empty lists would be equal as well.
        Assert.Equal(2, before.Count);
        Assert.Equal(before, sizes);
    }

    [Fact]
    public void Pins_fall_only_when_the_curtain_is_open()
    {
        using TileStage board = Show(TileAsset.Bowling, (TileParamEnum.AdjacentHp, 6));
        Cell cell = board.Grid.GetCell(Coords.Zero)!;
        TileView view = board.ViewAt(0, 0);
        // The curtain has a rig of its own; the other figures share that of the pins.
        foreach (SkeletonView figure in view.SceneObject.GetAllInChildren<SkeletonView>(includeInactive: true))
            figure.Rig = ClipContractTests.Read(figure.Name == "Curtain" ? "BowlingCurtain" : "BowlingTile");

        view.CustomAnimatedAppear();
        board.Stage.Run(1);

        // The curtain opens and a pin is lost, from 6 to 5, without time passing in between, so
        // the pin's effect has to wait for the curtain.
        cell.Tile!.SetParam(TileParamEnum.BowlingOpened, 1);
        view.UpdateCounters(cell);
        cell.Tile.SetParam(TileParamEnum.AdjacentHp, 5);
        view.UpdateCounters(cell);
        // Counted before time runs: an effect already present here would show a pin falling behind
        // a closed curtain.
        int early = board.Effects.Count;
        board.Stage.Run(1);

        Assert.Equal(0, early);
        Assert.Contains(" BowlingPin1 ", Assert.Single(board.Effects));
    }

    [Theory]
    [InlineData(false, "Banded Closed Empty", "GoldenScarabEmpty GoldenScarabEmpty")]
    [InlineData(true, "Banded Closed Full Empty", "GoldenScarabEmpty GoldenScarabFull GoldenScarabFull")]
    public void A_stone_shows_what_it_holds_once_it_is_open(bool isFull, string skins, string effects)
    {
        using TileStage board = Show(TileAsset.GoldenScarab, (TileParamEnum.AdjacentHp, 3));
        Cell cell = board.Grid.GetCell(Coords.Zero)!;
        // Set before the first update, so the view knows of the content before the stone opens.
        if (isFull)
            cell.Tile!.SetParam(TileParamEnum.GoldenScarabCount, 1);

        TileView view = board.ViewAt(0, 0);
        SkeletonView figure = view.SceneObject.GetInChildren<SkeletonView>()!;
        List<string> shown = [];
        // An empty stone is done at 1 hit point, giving 3, 2, 1. A full one goes on to 0, where
        // its content is taken out too, so it shows one more skin.
        for (int hits = 3; hits >= (isFull ? 0 : 1); hits--)
        {
            cell.Tile!.SetParam(TileParamEnum.AdjacentHp, hits);
            if (hits == 0)
                cell.Tile.SetParam(TileParamEnum.GoldenScarabCount, 0);

            view.UpdateCounters(cell);
            shown.Add(figure.Skin);
        }

        Assert.Equal(skins, string.Join(' ', shown));
        // Each entry is a line of words, of which the first that starts with GoldenScarab is the
        // effect's name.
        Assert.Equal(effects, string.Join(' ', board.Effects.Select(static effect => effect.Split(' ').First(IsOfScarab))));

        static bool IsOfScarab(string word) => word.StartsWith("GoldenScarab", StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(TileAsset.Soda)]
    [InlineData(TileAsset.Bowling)]
    [InlineData(TileAsset.JellyFish)]
    public void A_large_tile_bursts_in_its_middle(TileAsset asset)
    {
        Grid grid = Boards.Of("12", "34");
        Tile tile = Put(grid, asset, (TileParamEnum.SizeX, 2));
        // Both sizes must be set before the stage is built from the grid, so that the view is made
        // for two by two cells.
        tile.SetParam(TileParamEnum.SizeY, 2);
        using TileStage board = new(grid);

        board.ViewAt(0, 0).AnimateLayerViews(Coords.Zero, TileLayerViewAnims.Destroy, TileLayerViewAnimParams.None);

        // The tile covers 0 to 1 on both axes, so its middle is 0.5 and not the cell it is
        // anchored to.
        Assert.Contains(" <0.5, 0.5> ", Assert.Single(board.Effects));
    }

    /// <summary>
    /// The path has four steps, so a fast ride of 1 second takes 0.25 per step.
    /// </summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 1.25f)]
    public void A_gondola_tells_the_end_of_its_trip_and_raises_the_flag_before(bool isFast, float seconds)
    {
        using TileStage board = Show(TileAsset.Gondola, (TileParamEnum.SizeX, 2));
        TileView view = board.ViewAt(0, 0);
        List<Coords> path = [.. Enumerable.Range(0, 5).Select(static x => new Coords(x, 0))];
        int ends = 0;

        // An orientation for each step: one less than there are points.
        view.TriggerGondolaMovement(new GondolaRide(path, [0, 0, 0, 0], path[^1], IsGoalCollected: true, isFast), () => ends++);
        // The two runs bracket the end: nothing may be reported 0.1 seconds before it, and exactly
        // one report must have come 0.1 seconds after it.
        board.Stage.Run(seconds - 0.1f);
        Assert.Equal(0, ends);
        board.Stage.Run(0.2f);

        Assert.Equal(1, ends);
        Assert.Single(board.Effects, static effect => effect.StartsWith("PlayGondolaFlag", StringComparison.Ordinal));
    }

    /// <summary>
    /// The three flags say which neighbours of a quarter belong to the shelf. With none it is a
    /// recess, with both sides but not the diagonal a corner, and with one side a face, turned by
    /// which side it is.
    /// </summary>
    [Theory]
    [InlineData(false, false, false, EdgeQuarterType.Recess, 270)]
    [InlineData(true, false, true, EdgeQuarterType.Corner, 270)]
    [InlineData(true, true, false, EdgeQuarterType.Face, -90)]
    [InlineData(false, false, true, EdgeQuarterType.Face, 0)]
    public void A_shelf_has_a_frame_where_it_ends(bool south, bool southWest, bool west, EdgeQuarterType type, float angle)
    {
        EdgeQuarterState? state = ShelfLayerRenderer.GenerateQuarterState(south, southWest, west, baseAngle: 0);

        Assert.Equal((type, angle), (state!.QuarterType, state.Angle));
        // A quarter surrounded by the shelf has no edge, so there is no state for it.
        Assert.Null(ShelfLayerRenderer.GenerateQuarterState(true, true, true, baseAngle: 0));
    }

    /// <summary>
    /// Rows are written from top to bottom and parted by spaces, and must be equally long. In the
    /// last case the cells touch only diagonally, which doesn't join them, so the upper one stays
    /// single.
    /// </summary>
    [Theory]
    [InlineData("#", "SingleSingle")]
    [InlineData("# # #", "SingleTop SingleTop SingleBottom")]
    [InlineData("###", "BottomLeft BottomMiddle BottomRight")]
    [InlineData("## ##", "TopLeft TopRight BottomLeft BottomRight")]
    [InlineData(
        "### ### ###",
        "TopLeft TopMiddle TopRight MiddleLeft MiddleMiddle MiddleRight BottomLeft BottomMiddle BottomRight")]
    [InlineData("#.. .##", "SingleSingle BottomLeft BottomRight")]
    public void Each_cell_of_a_shelf_has_the_board_of_its_place(string shelf, string pieces)
    {
        string[] rows = shelf.Split(' ');
        // Walks the text in reading order but flips y, since row 0 of the board is at the bottom.
        // In "#.. .##", index 4 gives x = 4 % 3 = 1 and y = 2 - 1 - 4 / 3 = 0. The filter flips y
        // back to find the character.
        Coords[] cells = Enumerable.Range(0, rows.Length * rows[0].Length)
            .Select(i => new Coords(i % rows[0].Length, rows.Length - 1 - (i / rows[0].Length)))
            .Where(cell => rows[rows.Length - 1 - cell.Y][cell.X] == '#')
            .ToArray();
        // Answers for the eight neighbours in the order PopulateNeighborCoords writes them, which
        // is the order the renderer expects. Coordinates outside the board are simply not among
        // the cells and count as empty.
        bool[] Around(Coords cell)
        {
            var neighbours = new Coords[8];
            CardinalDirectionsHelper.PopulateNeighborCoords(neighbours, cell.X, cell.Y);
            return [.. neighbours.Select(cells.Contains)];
        }

        // The two flags tell the renderer whether the cell is in the bottom or the top row of the
        // board.
        Assert.Equal(pieces, string.Join(' ', cells.Select(cell =>
            ShelfLayerRenderer.DetermineShelfPosition(Around(cell), cell.Y == 0, cell.Y == rows.Length - 1))));
    }

    /// <summary>
    /// Puts the tile with its level and layers on the grid first and builds the stage afterwards,
    /// so the view starts from these values. The caller owns the stage and has to dispose of it.
    /// </summary>
    private static TileStage Show(TileAsset asset, (TileParamEnum Name, int Value) level, TileState mods = TileState.None)
    {
        Grid grid = Boards.Of("1");
        Put(grid, asset, level).Add(mods);
        return new TileStage(grid);
    }

    private static Tile Put(Grid grid, TileAsset asset, (TileParamEnum Name, int Value) level)
    {
        // A ColorCrate needs a colour to be shown, so it gets blue; the others are made without a
        // kind.
        Tile tile = grid.Put(Coords.Zero, asset, asset == TileAsset.ColorCrate ? TileKinds.Blue : TileKinds.None);
        tile.SetParam(level.Name, level.Value);
        return tile;
    }
}
