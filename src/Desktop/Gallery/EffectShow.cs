/*
 * Builds a board of 9 x 9 cells in a gallery sheet and plays one named effect on it. Build sets up
 * the board, a level, the containers, the floor and the tile views, and last the effect renderer,
 * which finds the level's services through a context of its own. It gathers them in a Stage and,
 * after a short delay, runs the act of that name from s_acts. The acts call the renderer directly
 * and hide tile views themselves, without simulating a move. Some of their coordinates rely on the
 * special tiles that MakeLevel lays.
 */
using System.Numerics;
using Engine.Content;
using Engine.Loop;
using Engine.Motion;
using Engine.Scene;
using Engine.Ui;
using Engine.Values;
using Tilewind.App.Contexts;
using Tilewind.Debug.Boards;
using Tilewind.Levels;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Effects;
using Tilewind.Match3.Render.Resources;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation.Matching;

namespace Tilewind.Desktop.Gallery;

/// <summary>Plays one effect as a move does, on a full board.</summary>
internal static class EffectShow
{
    /// <summary>
    /// Counts the rows as well, since the board is square: 9 cells of 112 make a side of 1008.
    /// </summary>
    private const int Columns = 9;
    private const float Side = 112;

    /// <summary>
    /// This cell and the one beside it are the indices 40 and 41 in MakeLevel (4 * 9 + 4 and 4 * 9
    /// + 5), where the two colour bombs lie. Moving either means changing both places.
    /// </summary>
    private static readonly Coords s_middle = new(4, 4);

    private static readonly Coords s_beside = new(5, 4);

    /// <summary>
    /// The gallery offers each key with "effect-" in front, so "match" opens as "effect-match". An
    /// act gets all it needs from the Stage, as it runs only after the board is complete.
    /// </summary>
    private static readonly Dictionary<string, Action<Stage>> s_acts = new()
    {
        ["match"] = static stage =>
        {
            // Four cells in a row, x from 2 to 5. The kind given to Break goes only to the effect;
            // it need not be that of the tile on the board.
            for (int x = 2; x < 6; x++)
                stage.Break(new Coords(x, 4), TileKinds.Red);

            stage.Break(new Coords(1, 1), TileKinds.Green);
            stage.Break(new Coords(2, 1), TileKinds.Blue);
            stage.Break(new Coords(3, 1), TileKinds.Purple);
            stage.Break(new Coords(4, 1), TileKinds.Yellow);
            stage.Break(new Coords(5, 1), TileKinds.Orange);
            stage.Break(new Coords(6, 1), TileKinds.White);
        },
        ["bomb"] = static stage => stage.Fx.SpawnBomb(stage.Grid, s_middle, 2, TileKinds.Red, withShake: true, time: 1),
        ["bombs"] = static stage =>
        {
            stage.Hide(s_middle, s_beside);
            stage.Fx.SpawnBombBombCombine(s_beside, s_middle, 0.7f);
            // The blast waits for the same 0.7 that the combination is given, so a change to one
            // belongs in the other too.
            Tweens.Delay(0.7, () => stage.Fx.SpawnBomb(stage.Grid, s_middle, 4, TileKinds.Orange, withShake: true, time: 1));
        },
        ["balls"] = static stage =>
            stage.Fx.SpawnBoltBoltCombine(stage.Settings, s_middle, stage.ViewAt(s_middle), stage.ViewAt(s_beside)),
        ["whirl"] = static stage => stage.Fx.SpawnWhirlpool(s_middle, FxType.Whirlpool),
        ["stars"] = static stage =>
        {
            stage.Fx.SpawnCircleWave(new Vector2(4, 4));
            stage.Fx.SpawnStars(stage.Grid, new Vector2(4, 4), 0.3f);
        },
        ["ball"] = static stage =>
        {
            stage.Fx.SpawnBoltBoosterCombine(stage.Settings, s_middle, TileKinds.Red, 1.2f);
            stage.Strike(TileKinds.Red);
        },
        ["sky"] = static stage =>
        {
            stage.Fx.SpawnRainCloud();
            stage.Fx.SpawnLightningFromSky(new Coords(2, 3), TileKinds.Red, 1, static () => { });
            stage.Fx.SpawnLightningFromSky(new Coords(6, 5), TileKinds.Red, 1.4f, static () => { });
        },
        ["propellers"] = static stage =>
        {
            stage.Fly(-1, new Coords(1, 1), new Coords(7, 7));
            stage.Fly(-1, new Coords(7, 1), new Coords(1, 6));
            stage.Fly(-1, new Coords(4, 7), new Coords(4, 1));
        },
        ["combo"] = static stage => stage.Combine(),
        ["rockets"] = static stage =>
        {
            foreach (Coords target in new[] { new Coords(1, 7), new Coords(7, 6), new Coords(8, 1) })
                stage.Launch(s_middle, target);
        },
        ["lines"] = static stage => stage.Shoot(),
        ["comet"] = static stage => stage.Fx.SpawnComet(s_middle, 0.7f),
        ["small"] = static stage =>
        {
            stage.Fx.SpawnSmallCrossExplosion(new Coords(2, 6), CardinalDirections.N_E_S_W);
            stage.Fx.SpawnPropellerDestroy(new Vector2(6, 6));
            stage.Fx.SpawnAnticipationEffect(new Coords(2, 3));
            stage.Fx.SpawnSpreadAnticipationEffect(new Coords(4, 3), FxType.GrassAnticipation);
            stage.Fx.StartShake(new Coords(6, 3), 2);
            stage.Fx.SpawnSwapEffect(stage.ViewAt(new Coords(2, 1)), stage.ViewAt(new Coords(3, 1)), 1);
            stage.Fx.SpawnDiscoRushCollect(new Coords(6, 1), 1, 12);
            stage.Fx.SpawnTripleLineBreaker(new Coords(4, 6), stage.Settings, TileSpeciality.RowBreaker);
        },
    };

    public static IEnumerable<string> Names => s_acts.Keys;

    public static void Build(GallerySheet sheet, ContentFolder content, string name)
    {
        var ground = new SceneObject("Ground", sheet.Root.Transform).Add<UiImage>();
        ground.Rect.Fill();
        ground.Color = Tint.Parse("2a2f72");
        // The pivot moves to the zero corner, and the position by half a side, 9 * 112 / 2 = 504
        // on both axes, which is the way from a centred pivot to that corner. The board thus stays
        // where it was placed, while positions inside it count from the corner, as Shoot expects.
        SceneObject board = sheet.Place("Board", 36, 422, Columns * Side, Columns * Side);
        ((UiRect)board.Transform).Pivot = Vector2.Zero;
        ((UiRect)board.Transform).AnchoredPosition -= new Vector2(Columns) * Side / 2;
        EffectsPage.AddLayers(board);
        // The sheet board has to exist before MakeContext, which takes it from the board object.
        // It lists all values of FxType, so that an act can use any of them.
        board.Add<SheetBoard>(static found =>
            (found.CellSize, found.EffectsToShow) = (new Vector2(Side), [.. Enum.GetValues<FxType>()]));
        Match3LevelContext context = TilesPage.MakeContext(sheet.Root, board.Get<SheetBoard>()!, content);
        context.Resolve<TilesResources>().CalculateCellSize(new Vector2(9, 11) * Side);
        Level level = MakeLevel();
        context.Resolve<TileResourceSelector>().RefreshForLevel(level);
        var containers = context.Resolve<RendererContainers>();
        // The containers come before the floor, which is laid in one of them, and the tile views
        // before the acts, which look them up through ViewAt.
        containers.SetupContainers(level);
        TilesPage.AddFloor(containers.FloorsContainer!, level.Grid!);
        context.Resolve<TileController>().CreateTileViewsInstant(level.Grid!);

        var services = new EngineContext();
        services.AddServiceToRegister(StandIn.For<ICellController>());
        services.AddServiceToRegister(StandIn.For<IGameController>(level.Grid!, level));
        services.RegisterContext(context);
        var renderer = board.Add<FxRenderer>();
        renderer.InitializeByContext(services);
        var tiles = context.Resolve<TileController>();
        var stage = new Stage(renderer, level.Grid!, tiles, context.Resolve<M3Settings>(), containers);
        // The name is looked up only when the delay is over, so an unknown one would throw there
        // and not in Build. The gallery passes names from Names.
        Tweens.Delay(0.1, () => s_acts[name](stage));
    }

    private static Level MakeLevel()
    {
        Grid grid = new(Columns, Columns, 0);
        for (int i = 0; i < Columns * Columns; i++)
        {
            Cell cell = grid.CreateCell(new Coords(i % Columns, i / Columns));
            // Gives kinds from 1 to 6 without equal neighbours: a step in x adds 3 and a step in y
            // adds 5, neither a multiple of 6. Row 0 runs 1, 4, 1, 4, and the cell above or below
            // its first one, at (0, 1), has 1 + 5 = 6.
            var kind = (TileKinds)(1 + (((i % Columns * 3) + (i / Columns * 5)) % 6));
            // Indices 20 and 21 are the cells (2, 2) and (3, 2), the propeller and the bomb that
            // Combine puts together.
            TileAsset asset = i switch
            {
                40 => TileAsset.ColorBomb,
                41 => TileAsset.ColorBomb,
                20 => TileAsset.Propeller,
                21 => TileAsset.Bomb,
                _ => TileAsset.Simple,
            };
            // Ids run from 1 to 81. They must differ, because ViewAt finds a view by its tile's
            // id, and 0 stays free, which Combine passes as the target's id.
            cell.Tile = TileFactory.CreateUnspecifiedTile(i + 1, TileOrigin.Default, asset, TileState.None, kind, []);
        }

        return new Level { Grid = grid };
    }

    /// <summary>What the acts play with.</summary>
    private sealed record Stage(
        FxRenderer Fx, Grid Grid, TileController Tiles, M3Settings Settings, RendererContainers Containers)
    {
        /// <summary>
        /// Goes from the cell to its tile's id and from there to the view, so the cell must hold a
        /// tile whose view has been created.
        /// </summary>
        public TileView ViewAt(Coords coords) => (TileView)Tiles.GetExistingTileView(Grid.GetCell(coords)!.Tile!.Id)!;

        public void Hide(params Coords[] cells) => Array.ForEach(cells, coords => ViewAt(coords).Hide());

        /// <summary>
        /// Hides the view first, so that the tile does not show through its own removal. The grid
        /// still holds the tile.
        /// </summary>
        public void Break(Coords coords, TileKinds kind)
        {
            Hide(coords);
            Fx.SpawnRemoveTile(coords, kind);
        }

        public void Strike(TileKinds kind)
        {
            Cell ball = Grid.GetCell(s_middle)!;
            // Collects the cells of this kind from the whole grid, passing over empty ones, and
            // strikes them in one chain from the middle. The callback shakes the cell whose
            // coordinates it is given.
            List<CellWithTileKinds> cells =
                [.. Grid.Cells.Where(cell => cell.Tile?.Kind == kind).Select(cell => new CellWithTileKinds(cell, kind))];
            Fx.SpawnLightningBoltsChain(ball, [(kind, cells)], 1.2f, 0.8f, coords => Fx.StartShake(coords, 1.2f));
        }

        public void Fly(int index, Coords source, Coords target)
        {
            Hide(source);
            Fx.SpawnPropellerFlight(
                index,
                new TrajectoryMultiplierDeterminer(Grid),
                source,
                target,
                target.ToEngineVector2(),
                new Vector2(Side),
                1.3f,
                onLaunched: null,
                () => Fx.SpawnPropellerDestroy(target.ToEngineVector2()));
        }

        public void Combine()
        {
            Coords propeller = new(2, 2);
            Coords bomb = new(3, 2);
            // The effect is given both views before they are hidden. The flight starts 0.6 later,
            // and its last callback sets off the bomb at the target.
            Fx.LaunchPreSwapInitiatedEffect(propeller, bomb, ViewAt(propeller), ViewAt(bomb));
            Hide(propeller, bomb);
            Coords target = new(7, 7);
            Tweens.Delay(0.6, () => Fx.StartFlightForPropellerCombo(
                bomb,
                propeller,
                target,
                new TrajectoryMultiplierDeterminer(Grid),
                onLaunched: null,
                () => Fx.SpawnBomb(Grid, target, 2, TileKinds.Blue, withShake: true, time: 1),
                targetTileId: 0));
        }

        public void Launch(Coords source, Coords target) => Fx.SpawnFireWorksFlight(
            source.ToEngineVector2(),
            target.ToEngineVector2(),
            1.4f,
            Settings.GetSettingsForEffect<FireWorksEffectSettings>(FxType.FireWorksFlight)!,
            onLaunched: null,
            () => Fx.SpawnFireWorksDestroy(target.ToEngineVector2()));

        /// <summary>As the line breakers of a move do.</summary>
        public void Shoot()
        {
            // Four line breakers leave the centre, one in each direction, and one horizontal
            // booster crosses the board along a lower row number.
            foreach ((FxType fxType, Vector2 direction) in new[]
            {
                (FxType.LineBreaker, Vector2.UnitX), (FxType.LineBreaker, -Vector2.UnitX), (FxType.LineBreaker, Vector2.UnitY),
                (FxType.LineBreaker, -Vector2.UnitY), (FxType.HorizontalBooster, Vector2.UnitX),
            })
            {
                var effect = Containers.SpawnFx<Match3.Render.BoardObjects.IMoverEffect>(fxType)!;
                effect.Init(direction, color: 0);
                Transform view = ((Component)effect).Transform;
                // In cells, 4.5 is the middle of a side of 9, so the line breakers start at 4.5 *
                // 112 = 504 on both axes. The booster starts at x = 0 and y = 1.5 * 112 = 168.
                float row = fxType == FxType.LineBreaker ? 4.5f : 1.5f;
                view.LocalPosition = new Vector3(fxType == FxType.LineBreaker ? 4.5f : 0, row, 0) * Side;
                // Each effect travels 9 * 112 = 1008, a full side: the booster ends at the
                // opposite edge, and a line breaker 504 beyond its edge. Only then is it released,
                // as an earlier release would cut the flight short.
                view.LocalMoveBy(new Vector3(direction * Side * 9, 0), 0.7)
                    .WithEase(Ease.InQuad)
                    .WhenDone(() => Fx.ReleaseFx(view.SceneObject));
            }
        }
    }
}
