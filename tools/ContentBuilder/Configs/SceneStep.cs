/*
 * Plays through the scenes on paper to see that each can be finished. Run hands every scene its
 * tasks, and FindFaults checks their costs, their order and whether all of them unlock. Tasks that
 * no scene took are reported afterwards, as is a total cost above the number of levels. All
 * mistakes are thrown together at the end.
 */
using FBConfig;
using Tilewind.Config;
using Tilewind.ContentBuilder.Building;
using Tilewind.Meta.Episodes;

namespace Tilewind.ContentBuilder.Configs;

/// <summary>Refuses scenes that a player could not finish.</summary>
/// <param name="scenesFile">The rows of the scenes.</param>
/// <param name="tasksFile">The rows of their tasks.</param>
/// <param name="levelFiles">The levels of the main map, each of which gives one star.</param>
public sealed class SceneStep(string scenesFile, string tasksFile, IReadOnlyCollection<string> levelFiles) : BuildStep
{
    public override string Name => "config-scenes";

    public override IReadOnlyCollection<string> Inputs => [scenesFile, tasksFile, .. levelFiles];

    public override void Run(StepOutput output)
    {
        RowFile file = RowFile.Read(tasksFile);
        var unplaced = file.Rows.ToDictionary(static row => row.Key, static row => (SceneTaskConfigT)row.Value);
        // Summed before the loop below empties the dictionary, and as long so that large costs do
        // not overflow an int.
        long stars = unplaced.Values.Sum(static task => (long)task.StarCost);
        var mistakes = new List<ContentException>();
        foreach (string scene in RowFile.Read(scenesFile).Rows.Keys)
        {
            List<SceneTaskConfigT> tasks = EpisodeTaskManager.FindTasks(unplaced, scene);
            // Removing the tasks that were found leaves only those that no scene claims.
            tasks.ForEach(task => unplaced.Remove(task.Uid!));
            if (tasks.Count == 0)
                mistakes.Add(new ContentException(tasksFile, $"The scene {scene} has no task"));

            mistakes.AddRange(FindFaults(tasks).Select(fault => Mistake(fault.Uid, fault.Text)));
        }

        mistakes.AddRange(unplaced.Keys.Select(uid => Mistake(uid, "belongs to no scene, or follows a gap in the numbers")));
        if (stars > levelFiles.Count)
            mistakes.Add(
                new ContentException(tasksFile, $"The tasks cost {stars} stars, but the levels give {levelFiles.Count}"));

        if (mistakes.Count > 0)
            throw new AggregateException(mistakes);

        ContentException Mistake(string uid, string text) => file.Mistake(uid, uid, $"The task {uid} {text}");
    }

    private static IEnumerable<(string Uid, string Text)> FindFaults(List<SceneTaskConfigT> tasks)
    {
        List<string> uids = tasks.ConvertAll(static task => task.Uid!);
        foreach ((int index, SceneTaskConfigT task) in tasks.Index())
        {
            if (task.StarCost < 1)
                yield return (uids[index], "costs less than one star");

            // A batch builds the tasks in the order of their numbers.
            IEnumerable<string> needed = (task.Dependencies ?? []).SelectMany(static list => list.Group ?? []);
            // A task needed from outside this scene has index -1 and is not reported by this
            // check.
            if (needed.FirstOrDefault(uid => uids.IndexOf(uid) > index) is { } later)
                yield return (uids[index], $"is numbered before {later}, which it needs");
        }

        // Builds all unlocked tasks again and again until nothing new unlocks, starting with none
        // built. If A needs nothing, B needs A, and C and D need each other, the rounds give A,
        // then B, then nothing, so C and D are reported. The loop ends only because tasks already
        // in the built list are not returned again.
        IReadOnlyList<DependencyGroup<string>> groups = ConfigUtils.GroupTasksByDependencies(tasks);
        var built = new List<string>();
        while (ConfigUtils.GetUnlockedTasksFromDependencyGroups(groups, built, null) is { Count: > 0 } unlocked)
            built.AddRange(unlocked);

        foreach (string uid in uids.Except(built))
            yield return (uid, "never unlocks");
    }
}
