using FBConfig;
using Tilewind.ContentBuilder.Building;
using Tilewind.ContentBuilder.Configs;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Simulation.Inputs;
using Tilewind.Meta.Tutorials.Lessons;

namespace Tilewind.ContentBuilder.Levels;

/// <summary>The move that a tutorial demands on a level's first board: swapping two cells, or using a booster on one.</summary>
public sealed record GuidedMove(string LevelUid, string StepName, IReadOnlyList<Coords> Cells)
{
    /// <summary>Returns the moves of all enabled lessons and of the hints; none without a tutorial table.</summary>
    /// <exception cref="ContentException">A row names an unknown lesson, or one that would not play again if left.</exception>
    public static IEnumerable<GuidedMove> ReadAll(string? tutorialsFile)
    {
        if (tutorialsFile is null)
            yield break;

        RowFile table = RowFile.Read(tutorialsFile);
        foreach (TutorialConfigT row in table.Rows.Values.Cast<TutorialConfigT>())
        {
            if (!row.Enabled || row.Type != nameof(Match3TutorialSetup))
                continue;

            if (LessonBook.Find(row.Prefab) is not { } lesson)
                throw table.Mistake(row.Uid!, row.Prefab ?? "", $"There is no lesson '{row.Prefab}'");

            if (!row.ShouldRestart)
                throw table.Mistake(row.Uid!, row.Uid!, $"{row.Uid} needs shouldRestart: a lesson that is left counts as done");

            foreach (IReadOnlyList<Coords> cells in ListCells(lesson))
                yield return new GuidedMove(row.LevelUid ?? "", lesson.Name, cells);
        }

        foreach ((string levelUid, CoordsPair swap) in LessonBook.HintedSwaps)
            yield return new GuidedMove(levelUid, "The hint", [swap.FirstCoords, swap.SecondCoords]);
    }

    /// <summary>The cells of all lessons and hints as text, so that a change to them runs the check again.</summary>
    public static string DescribeLessons() => string.Join(
        ' ',
        LessonBook.All.Select(static lesson => lesson.Name + string.Concat(ListCells(lesson).SelectMany(static cells => cells)))
            .Concat(LessonBook.HintedSwaps.Select(static hint => hint.Key + hint.Value.FirstCoords + hint.Value.SecondCoords)));

    public string DescribeCells() => string.Join('-', Cells);

    /// <summary>Tries the move on a board at rest, which <paramref name="play"/> changes.</summary>
    public bool CanBeMade(Grid grid, Action<IPlayerInput> play)
    {
        if (!Cells.All(coords => grid.GetCell(coords)?.HasTile() == true))
            return false;

        if (Cells is not [var from, var to])
            return true;

        // A swap that is taken back leaves every tile where it was.
        int?[] before = [.. ListTiles(grid)];
        play(new PlayerInputSwap(new CoordsPair(from, to)));
        return !ListTiles(grid).SequenceEqual(before);
    }

    private static IEnumerable<int?> ListTiles(Grid grid) => grid.Cells.Select(static cell => cell.Tile?.Id);

    private static IEnumerable<IReadOnlyList<Coords>> ListCells(Lesson lesson) =>
        lesson.SubSteps.Select(static step => step.AllowedToMoveTiles).Where(static cells => cells.Count > 0);
}
