/*
 * Builds a level header and a board for a chosen number of goals, then sends nine pieces from the
 * middle row to the goals panel. MakeLevel and the loop in BuildAsync both use the first entries
 * of s_goals, so each piece has a goal that the level really contains. The panel is filled and the
 * game started before any piece flies.
 */
using Tilewind.DevTools.Boards;
using Tilewind.Levels.Characters;
using Tilewind.Levels.Goals;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Goals;

namespace Tilewind.DevTools.Gallery;

/// <summary>Shows a panel with a given number of goals, to which a row of pieces flies.</summary>
internal static class GoalsPage
{
    private const int Side = 9;

    private static readonly (GoalType Goal, int Count)[] s_goals =
    [
        (GoalType.Blue, 24),
        (GoalType.Green, 1),
        (GoalType.Watermelon, 9),
        (GoalType.Chains, 128),
        (GoalType.Red, 7),
        (GoalType.Vase, 3),
    ];

    /// <summary>
    /// Gives the pages goals-1 to goals-6; a new entry in s_goals adds a page. It starts at 1
    /// because the loop below divides by the count.
    /// </summary>
    private static IEnumerable<int> GoalCounts => Enumerable.Range(1, s_goals.Length);

    [GalleryPage("goals", Variants = nameof(GoalCounts))]
    public static async Task BuildAsync(GallerySheet sheet, int count)
    {
        GalleryScene.LoadTexts(sheet.Config);
        SceneObject header = Templates.Copy(
            Templates.Get("LevelHeader")!, sheet.Place("Header", 24, 32, 1032, 296).Transform, active: true);
        SceneObject area = sheet.Place("Area", 36, 422, 1008, 1008);
        Level level = MakeLevel(count);
        var stage = new BoardStage(level, area.Transform, sheet.Config, header: header);
        header.GetInChildren<Match3CharacterController>()!.PrepareDeduri();
        GoalResourcesPanel panel = header.GetInChildren<GoalResourcesPanel>()!;
        // Awaited so that the goals are in the panel before progress is reported to it.
        await panel.FillGoalsAsync(level);
        stage.GameController.Run(instantReveal: true, seed: 1);
        header.Add<StageMoves>().Follow(stage);
        await Frames.Delay(0.5f);
        for (int x = 0; x < Side; x++)
        {
            // Goals are dealt in turn: with a count of 4, x from 0 to 8 picks goals 0, 1, 2, 3, 0,
            // 1, 2, 3, 0. The row is 9 / 2 = 4, the middle one.
            panel.VisualizeGoalProgressIfNeeded(
                new GoalTypeTagPair(s_goals[x % count].Goal),
                DamageSource.None,
                new Coords(x, Side / 2),
                new GoalPiece { MatchIndex = x });
        }
    }

    private static Level MakeLevel(int count)
    {
        var goals = new GoalState();
        foreach ((GoalType goal, int wanted) in s_goals.Take(count))
            goals.AddNewGoal(goal, wanted);

        return new Level { Grid = MixedGrid.Make(Side), Goals = goals, TurnsLimit = 21 };
    }
}
