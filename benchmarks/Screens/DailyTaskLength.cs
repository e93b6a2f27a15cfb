/*
 * Estimates the length of daily tasks from real play. Each of ten attempts starts a new journey
 * one level further on, swaps the day's tasks for one of each measured type, plays the level to
 * its end and adds up the progress. The mean progress per level then turns the smallest and
 * largest configured amounts into levels, and the largest result is returned.
 */
using FBConfig;
using Tilewind.Config;
using Tilewind.DevTools.Journeys;
using Tilewind.Formats.Messages.Save;
using Tilewind.Levels;
using Tilewind.Meta.DailyTasks;

namespace Tilewind.Benchmarks.Screens;

/// <summary>
/// Measures how many levels the longest daily task about tiles or power-ups takes, and prints the range of each type.
/// </summary>
/// <remarks>It plays whole attempts at the levels that follow the feature's lock, and counts as the game does.</remarks>
public sealed class DailyTaskLength : IBenchmark
{
    private const int FirstLevel = 20;
    private const int Attempts = 10;

    private static readonly string[] s_types = ["BlueTile", "RedTile", "YellowTile", "Bomb", "Rocket", "Propeller", "ColorBomb"];

    public string Name => "daily-task-levels";

    /// <summary>
    /// Measure ignores isShort and plays all ten attempts.
    /// </summary>
    public bool HasShortRun => false;

    public double Measure(bool isShort)
    {
        Dictionary<string, int> totals = s_types.ToDictionary(static type => type, static _ => 0);
        ILookup<string, int>? amounts = null;
        for (int attempt = 0; attempt < Attempts; attempt++)
        {
            using var journey = new Journey(new JourneyStart { LevelsWon = FirstLevel - 1 + attempt });
            DailyTasksConfig[] rows = [.. journey.Resolve<IConfig>().Get<DailyTasksConfig>()!.Values];
            amounts ??= rows.ToLookup(static row => row.Type!, static row => row.Amount);
            journey.OpenLevel();
            List<TaskState> tasks = journey.Resolve<IDailyTasksManager>().GetCurrentTasks();
            // The manager's own list is changed in place, so the game counts towards these tasks.
            // Their order follows s_types, which the Zip below relies on.
            tasks.Clear();
            tasks.AddRange(s_types.Select(type => new TaskState { TaskUid = rows.First(row => row.Type == type).Uid }));
            PlayToEnd(journey);
            foreach ((string type, TaskState task) in s_types.Zip(tasks))
                totals[type] += task.Progress;
        }

        foreach (string type in s_types)
        {
            Console.WriteLine(FormattableString.Invariant(
                $"{type}: {CountLevels(type, amounts![type].Min()):0.0} to {CountLevels(type, amounts[type].Max()):0.0} levels"));
        }

        return s_types.Max(type => CountLevels(type, amounts![type].Max()));

        // With 150 tiles counted in 10 attempts, an amount of 60 takes 60 * 10 / 150 = 4 levels. A
        // total of 0 gives infinity, not an exception, as the division is in doubles.
        double CountLevels(string type, int amount) => (double)amount * Attempts / totals[type];
    }

    private static void PlayToEnd(Journey journey)
    {
        GameController board = journey.WaitForBoard();
        while (!board.GameEnded)
        {
            journey.Swap();
            journey.Run(0.5);
            // The last move may leave the input locked, so the end of the game also ends the wait.
            journey.WaitUntil(() => board.GameEnded || !board.IsInputLocked, "the move ends");
        }

        journey.WaitUntil(() => journey.Modals.IsShowingAModal(includingQueue: true), "the level's end shows");
    }
}
