/*
 * Drives tile views through a TileStage, which puts a small text board on a stage whose time
 * passes only when a test calls Step or Run. Most tests change the model or call the tile
 * renderer, let time pass, and then read the scene objects: active flag, parent, scale and layer
 * positions. Model changes reach the views through Tiles.Update, so a test that edits a tile calls
 * it before looking. Each test disposes its own stage, and LayersOf turns a view's visible layers
 * into names that can be compared.
 */
using System.Numerics;
using Engine.Motion;
using Engine.Values;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Layers;
using Tilewind.Match3.Render.Tiles;

namespace Tilewind.Tests.Match3.Render;

public class TileViewTests
{
    [Fact]
    public void Layers_come_and_go_with_the_state_of_the_tile()
    {
        using var board = new TileStage(Boards.Of("1"));
        Tile tile = board.Grid.GetCell(Coords.Zero)!.Tile!;
        TileView view = board.ViewAt(0, 0);

        tile.Add(TileState.ChainMod);
        tile.Add(TileState.IceCubeMod);
        board.Tiles.Update(board.Grid, force: false);
        // Read into an array now, because the same view loses its chain layer at the second Update
        // and both states are compared at the end.
        string[] dressed = LayersOf(view);

        tile.Remove(TileState.ChainMod);
        board.Tiles.Update(board.Grid, force: false);

        Assert.Equal(["TileInstance", "Chain", "IceCube"], dressed);
        Assert.Equal(["TileInstance", "IceCube"], LayersOf(view));
        Assert.Equal(TileLayerState.Normal | TileLayerState.IceCube, view.LayerState);
        Assert.Empty(board.Stage.Errors);
    }

    /// <summary>
    /// The cases are: no shrinking tween, a tween that runs out, and a tween stopped early. The
    /// stopped tween must still lead to the callback and the release, or the view would stay out of
    /// its pool for good.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void A_view_returns_to_its_pool_once_its_tile_has_vanished(bool shrinksFirst, bool isShrinkingCutOff)
    {
        using var board = new TileStage(Boards.Of("12"));
        Cell cell = board.Grid.GetCell(Coords.Zero)!;
        TileView view = board.ViewAt(0, 0);
        Tween? shrinking = shrinksFirst ? view.ShrinkScaleTo(0.3f, 0.2f, Curve.Straight) : null;
        bool hasShrunk = false;

        board.Tiles.VisualizeTileDestruction(cell, TileLayerViewAnimParams.None, shrinking, () => hasShrunk = true);
        // The release is requested while the destruction is still under way, so it has to wait:
        // the view is still active after five steps and inactive after the further 0.8.
        board.Tiles.ReleaseTileWhenCan(cell.Tile!.Id, cell.Coords);
        if (isShrinkingCutOff)
            shrinking!.Stop();

        board.Stage.Step(5);
        Assert.True(view.SceneObject.ActiveSelf);
        board.Stage.Run(0.8f);

        Assert.False(view.SceneObject.ActiveSelf);
        // The callback belongs to the tween. Without one it is not called, and with one it is
        // called even if the tween was stopped.
        Assert.Equal(shrinksFirst, hasShrunk);
        Assert.True(board.Tiles.IsTileViewDestroyed(cell.Tile.Id));
        Assert.Equal([$"SpawnRemoveTile {Coords.Zero} {TileKinds.Green}"], board.Effects);
    }

    [Fact]
    public void Views_of_tiles_that_left_the_board_go_at_once_unless_they_are_still_wanted()
    {
        using var board = new TileStage(Boards.Of("123"));
        TileView gone = board.ViewAt(0, 0);
        TileView wanted = board.ViewAt(1, 0);
        // Both tiles leave the model below, and this flag is the sole difference between the two
        // views. It keeps the second view alive through an Update that finds no tile for it.
        wanted.IsPendingTileCreation = true;
        board.Grid.GetCell(new Coords(0, 0))!.Tile = null;
        board.Grid.GetCell(new Coords(1, 0))!.Tile = null;

        board.Tiles.Update(board.Grid, force: false);

        Assert.False(gone.SceneObject.ActiveSelf);
        Assert.Equal([wanted, board.ViewAt(2, 0)], board.Tiles.GetAllTileViewsOrdered());
    }

    [Fact]
    public void A_booster_forms_above_the_board_and_then_lies_on_it()
    {
        using var board = new TileStage(Boards.Of("*"));
        TileView view = board.ViewAt(0, 0);

        view.MoveToBoostFormationContainerForIntro();
        view.TriggerFormationIntroAnimation();
        // The parent's name is taken before time runs, since the view has moved to the Tiles
        // container by the end of the intro.
        string above = view.Transform.Parent!.Name;
        board.Stage.Run(1);

        Assert.Equal([nameof(ContainerType.FormingBoosts), nameof(ContainerType.Tiles)], [above, view.Transform.Parent.Name]);
    }

    [Fact]
    public void A_new_tile_grows_on_its_way_onto_the_board_and_only_there()
    {
        using var board = new TileStage(Boards.Of("1"));
        TileView view = board.ViewAt(0, 0);
        // The view grows between height 5, where its scale is 0, and height 4, where it is 1. At
        // 4.5 it has covered half of the way, so the scale is 0.5.
        view.ActivateFadeIn(5, 4);
        view.TileMotionController.Mode = Tilewind.Match3.Render.Playback.TileTransformMode.FreeFall;

        view.TileMotionController.Position = new Vector2(0, 4.5f);
        float halfWay = view.Transform.LocalScale.X;
        // Coming to rest at the end height also ends the fade-in. That is why the second pass
        // through 4.5 leaves the scale at 1 instead of shrinking the tile again.
        view.TileMotionController.SetPosAndFreeze(new Vector2(0, 4));
        float atRest = view.Transform.LocalScale.X;

        // After a swap it falls through the same rows again.
        view.TileMotionController.Mode = Tilewind.Match3.Render.Playback.TileTransformMode.FreeFall;
        view.TileMotionController.Position = new Vector2(0, 4.5f);

        Assert.Equal([0.5f, 1, 1], [halfWay, atRest, view.Transform.LocalScale.X]);
        Assert.False(view.FadeInModeActive);

        // Its view may go back halfway, and the next tile on it may not be new.
        view.ActivateFadeIn(5, 4);
        board.Tiles.Clear();
        board.Tiles.CreateTileViewsInstant(board.Grid);
        // The rest of the test depends on the pool handing out this very view. Otherwise a fade-in
        // left over from its previous tile would go unnoticed.
        Assert.Same(view, board.ViewAt(0, 0));
        view.TileMotionController.Mode = Tilewind.Match3.Render.Playback.TileTransformMode.FreeFall;
        view.TileMotionController.Position = new Vector2(0, 4.5f);
        Assert.Equal(1, view.Transform.LocalScale.X);
    }

    [Fact]
    public void A_hit_blocker_shakes_with_all_its_layers_and_then_lies_as_before()
    {
        using var board = new TileStage(Boards.Of("1"));
        board.Grid.GetCell(Coords.Zero)!.Tile!.Add(TileState.ChainMod);
        board.Tiles.Update(board.Grid, force: false);
        TileView view = board.ViewAt(0, 0);

        view.ShakeWithSiblings();
        board.Stage.Step(4);
        // Every layer under the anchor must be displaced in the same frame. Checking the anchor
        // alone would not show whether the layers move themselves.
        bool areShaking = view.LocalAnchor.Children.All(static layer => layer.LocalPosition != Vector3.Zero);
        board.Stage.Run(1);

        Assert.True(areShaking);
        // The tolerance allows for the rounding left over when the shake settles back to zero.
        Assert.All(view.LocalAnchor.Children, static layer => Assert.Equal(0, layer.LocalPosition.Length(), 1e-3f));
    }

    [Fact]
    public void Levels_leave_nothing_behind()
    {
        using var board = new TileStage(Boards.Of("1*23", "@-|^"));
        int Count() => board.Stage.Canvas.Hierarchy().Count();

        // Plays one round in the order of a level change: tiles are cleared first, then whatever
        // the containers still have out is released, then two steps pass before the board is set
        // up again.
        void PlayLevel()
        {
            board.Stage.Step(2);
            board.Tiles.Clear();
            board.Get<RendererContainers>().ForceReleaseAllSpawned();
            board.Stage.Step(2);
            board.SetUp();
        }

        PlayLevel();
        // Counted after one full round, so that objects created once and then kept for reuse
        // belong to the baseline. Five more rounds must not add to it.
        int before = Count();
        for (int i = 0; i < 5; i++)
            PlayLevel();

        Assert.Equal(before, Count());
    }

    [Fact]
    public void Tiles_without_art_are_played_all_the_same()
    {
        Grid grid = Boards.Of("1*@^");
        // The predicate answers false for whatever it is asked, which leaves the tiles without
        // art. Destruction and release must still run to the end, with no view left and no error
        // logged.
        using var board = new TileStage(grid, static _ => false);

        foreach (Cell cell in grid.Cells)
        {
            board.Tiles.VisualizeTileDestruction(cell, TileLayerViewAnimParams.None);
            board.Tiles.ReleaseTileWhenCan(cell.Tile!.Id, cell.Coords);
        }

        board.Stage.Run(1);

        Assert.Empty(board.Tiles.GetAllTileViews());
        Assert.Empty(board.Stage.Errors);
    }

    /// <summary>
    /// Gives the active layers in child order, each reduced to the part of its name after the last
    /// slash. Inactive children are left out, so a hidden layer counts as gone.
    /// </summary>
    private static string[] LayersOf(TileView view) => view.LocalAnchor.Children
        .Where(static layer => layer.SceneObject.ActiveSelf)
        .Select(static layer => layer.Name.Split('/')[^1])
        .ToArray();
}
