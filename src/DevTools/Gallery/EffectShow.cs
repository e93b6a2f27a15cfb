/*
 * Builds a small level for the named effect, runs it on a real board and then performs the act of
 * that name. The name is looked up twice: s_pieces decides what stands on the two middle cells,
 * and s_acts decides what is done to the board. Many acts share Swap and differ only in their
 * pieces. Other acts call the board's effects directly, with no move behind them.
 */
using System.Numerics;
using Tilewind.DevTools.Boards;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.DevTools.Gallery;

/// <summary>
/// Plays one effect on a whole board. Whatever a move can set off is played as that move, so it looks as it does in a level.
/// </summary>
internal static class EffectShow
{
    private const int Side = 9;
    private const float Room = 1008;
    /// <summary>
    /// Lets the board run for a moment between its start and the act.
    /// </summary>
    private const float StartSeconds = 0.1f;

    // The cells of which a move swaps or taps the first.
    private static readonly Coords s_middle = new(4, 4);
    /// <summary>
    /// Next to s_middle in the same row, as the two are swapped with each other.
    /// </summary>
    private static readonly Coords s_beside = new(5, 4);

    /// <summary>
    /// The six kinds the level is given. White is not one of them, though the "match" act breaks a
    /// White tile too.
    /// </summary>
    private static readonly TileKinds[] s_colors =
        [TileKinds.Green, TileKinds.Yellow, TileKinds.Blue, TileKinds.Red, TileKinds.Purple, TileKinds.Orange];

    /// <summary>
    /// The keys are also the names of the gallery's variants, so an entry added here becomes a
    /// page. An act that uses Swap needs an entry in s_pieces as well, or it swaps two plain tiles.
    /// </summary>
    private static readonly Dictionary<string, Action<EffectStage>> s_acts = new()
    {
        ["match"] = static stage =>
        {
            // Breaks four red tiles side by side, at x = 2 to 5; the row at y = 1 then shows six
            // other kinds, one tile each.
            for (int x = 2; x < 6; x++)
                stage.Break(new Coords(x, 4), TileKinds.Red);

            stage.Break(new Coords(1, 1), TileKinds.Green);
            stage.Break(new Coords(2, 1), TileKinds.Blue);
            stage.Break(new Coords(3, 1), TileKinds.Purple);
            stage.Break(new Coords(4, 1), TileKinds.Yellow);
            stage.Break(new Coords(5, 1), TileKinds.Orange);
            stage.Break(new Coords(6, 1), TileKinds.White);
        },
        ["bomb"] = static stage => stage.Board.Play(new PlayerInputDoubleTap(s_middle)),
        ["bombs"] = Swap,
        ["cross"] = Swap,
        ["column-cross"] = Swap,
        ["balls"] = Swap,
        ["ball"] = Swap,
        ["ball-bomb"] = Swap,
        ["propellers"] = Swap,
        ["combo"] = Swap,
        ["line-combo"] = Swap,
        ["lines"] = Swap,
        ["row"] = static stage => stage.Board.Play(new PlayerInputItemHorizontalBooster(s_middle)),
        ["sky"] = static stage => stage.Board.Play(new PlayerInputItemRain(0.2f)),
        ["stars"] = static stage =>
        {
            stage.Fx.SpawnCircleWave(new Vector2(4, 4));
            stage.Fx.SpawnStars(stage.Grid, new Vector2(4, 4), 0.3f);
        },
        ["rockets"] = static stage =>
        {
            // All three start from the middle cell and fly to different parts of the board.
            foreach (Coords target in new[] { new Coords(1, 7), new Coords(7, 6), new Coords(8, 1) })
                stage.Launch(s_middle, target);
        },
        ["comet"] = static stage => stage.Fx.SpawnComet(s_middle, 0.7f),
        ["creatures"] = static stage =>
        {
            // The skin number is also the column, so each skin has a column of its own with three
            // effects in rows 6, 4 and 2. The board has columns 0 to 8, which limits how many
            // kinds fit.
            for (int skin = 0; skin < (int)TileKinds.COUNT; skin++)
            {
                stage.Show(new Coords(skin, 6), FxType.SquidGoal, skin);
                stage.Show(new Coords(skin, 4), FxType.ChickenAppear, skin);
                stage.Show(new Coords(skin, 2), FxType.BeeAppear, skin);
            }
        },
        ["small"] = static stage =>
        {
            // Each of the six effects gets a different place, so they can be told apart while they
            // play together.
            stage.Fx.SpawnSmallCrossExplosion(new Coords(2, 6), CardinalDirections.N_E_S_W);
            stage.Fx.SpawnPropellerDestroy(new Vector2(6, 6));
            stage.Fx.SpawnAnticipationEffect(new Coords(2, 3));
            stage.Fx.SpawnSpreadAnticipationEffect(new Coords(4, 3), FxType.GrassAnticipation);
            stage.Fx.StartShake(new Coords(6, 3), 2);
            stage.Fx.SpawnDiscoRushCollect(new Coords(6, 1), 1, 12);
        },
    };

    // What stands on the two cells in place of plain tiles.
    private static readonly Dictionary<string, (TileAsset Middle, TileAsset Beside)> s_pieces = new()
    {
        ["bomb"] = (TileAsset.Bomb, TileAsset.Simple),
        ["bombs"] = (TileAsset.Bomb, TileAsset.Bomb),
        ["cross"] = (TileAsset.RowBreaker, TileAsset.Bomb),
        ["column-cross"] = (TileAsset.ColumnBreaker, TileAsset.Bomb),
        ["balls"] = (TileAsset.ColorBomb, TileAsset.ColorBomb),
        ["ball"] = (TileAsset.ColorBomb, TileAsset.Simple),
        ["ball-bomb"] = (TileAsset.ColorBomb, TileAsset.Bomb),
        ["propellers"] = (TileAsset.Propeller, TileAsset.Propeller),
        ["combo"] = (TileAsset.Propeller, TileAsset.Bomb),
        ["line-combo"] = (TileAsset.Propeller, TileAsset.ColumnBreaker),
        ["lines"] = (TileAsset.RowBreaker, TileAsset.ColumnBreaker),
    };

    /// <summary>
    /// BuildAsync's attribute refers to this property by name as the list of its variants.
    /// </summary>
    public static IEnumerable<string> Names => s_acts.Keys;

    [GalleryPage("effect", Variants = nameof(Names))]
    public static async Task BuildAsync(GallerySheet sheet, string name)
    {
        GalleryScene.LoadTexts(sheet.Config);
        sheet.Ground("2a2f72");
        SceneObject area = sheet.Place("Area", 36, 422, Room, Room);
        var board = new BoardStage(MakeLevel(name), area.Transform, sheet.Config, editorMode: true);
        // The fixed seed gives the board the same random start each time the page is opened.
        board.GameController.Run(instantReveal: true, seed: 1);
        await Frames.Delay(StartSeconds);
        // A name outside Names would throw here, although MakeLevel accepts it and uses plain
        // tiles.
        s_acts[name](new EffectStage(board));
    }

    /// <summary>
    /// Always moves from s_middle to s_beside; the pieces MakeLevel put there determine which
    /// effect follows.
    /// </summary>
    private static void Swap(EffectStage stage) =>
        stage.Board.Play(new PlayerInputSwap(new CoordsPair(s_middle, s_beside)));

    /// <summary>
    /// Makes a 9 by 9 level of plain tiles, apart from the two cells that the act uses. Names
    /// without an entry in s_pieces, such as "row" or "stars", get plain tiles there too.
    /// </summary>
    private static Level MakeLevel(string name)
    {
        (TileAsset middle, TileAsset beside) = s_pieces.GetValueOrDefault(name, (TileAsset.Simple, TileAsset.Simple));
        // Cells are numbered row by row: s_middle (4, 4) is 4 * 9 + 4 = 40, and s_beside (5, 4) is
        // 41. These numbers must change together with Side or the two coordinates.
        Grid grid = MixedGrid.Make(Side, cell => cell switch
        {
            40 => middle,
            41 => beside,
            _ => TileAsset.Simple,
        });
        // Marks all nine cells of the last row, y = 8, as spawners, so each column has one.
        for (int x = 0; x < Side; x++)
            grid.GetCell(new Coords(x, Side - 1))!.Add(CellState.Spawner);

        // A level without goals would be won at once.
        var goals = new GoalState();
        goals.AddNewGoal(GoalType.Watermelon, 1);
        // The spread copies the colours, so the level does not share the static array.
        return new Level { Grid = grid, Goals = goals, TurnsLimit = 20, UsedKinds = [.. s_colors] };
    }
}
