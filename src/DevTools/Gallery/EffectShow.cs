using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.DevTools.Boards;
using Tilewind.Levels;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Effects;
using Tilewind.Match3.Render.Resources;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation;

namespace Tilewind.DevTools.Gallery;

/// <summary>Plays one effect as a move does, on a full board.</summary>
internal static class EffectShow
{
    private const int Columns = 9;
    private const float Side = EffectStage.Side;

    private static readonly Coords s_middle = EffectStage.Middle;

    private static readonly Coords s_beside = new(5, 4);

    private static readonly Dictionary<string, Action<EffectStage>> s_acts = new()
    {
        ["match"] = static stage =>
        {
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

    [GalleryPage("effect", Variants = nameof(Names))]
    public static void Build(GallerySheet sheet, string name)
    {
        sheet.Ground("2a2f72");
        SceneObject board = sheet.BoardArea(36, 422, Columns * Side, Columns * Side);
        EffectsPage.AddLayers(board);
        board.Add<SheetBoard>(static found =>
            (found.CellSize, found.EffectsToShow) = (new Vector2(Side), [.. Enum.GetValues<FxType>()]));
        Match3LevelContext context = TilesPage.MakeContext(sheet, board.Get<SheetBoard>()!);
        context.Resolve<TilesResources>().CalculateCellSize(new Vector2(9, 11) * Side);
        Level level = MakeLevel();
        context.Resolve<TileResourceSelector>().RefreshForLevel(level);
        var containers = context.Resolve<RendererContainers>();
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
        var stage = new EffectStage(renderer, level.Grid!, tiles, context.Resolve<M3Settings>(), containers);
        Tweens.Delay(0.1, () => s_acts[name](stage));
    }

    private static Level MakeLevel() => new()
    {
        Grid = MixedGrid.Make(Columns, static cell => cell switch
        {
            40 or 41 => TileAsset.ColorBomb,
            20 => TileAsset.Propeller,
            21 => TileAsset.Bomb,
            _ => TileAsset.Simple,
        }),
    };
}
