using FBConfig;
using Tilewind.Config;

namespace Tilewind.Tests.Config;

public sealed class TaskGroupTests
{
    /// <param name="tasks">Each task as its uid, a colon and its alternative lists, with one letter for each uid.</param>
    /// <param name="completed">The built tasks.</param>
    /// <param name="unlocked">What can be built then.</param>
    [Theory]
    [InlineData("x: y: a:xy", "", "xy")]
    [InlineData("x: y: a:xy", "x", "y")]
    [InlineData("x: y: a:x|y", "y", "xa")]
    [InlineData("x: y: a:x|y", "xy", "a")]
    [InlineData("x: y: b:x a:xy", "x", "yb")]
    [InlineData("x: y: a:xy b:x", "x", "y")]
    public void A_task_unlocks_once_with_any_of_its_groups(string tasks, string completed, string unlocked)
    {
        IEnumerable<SceneTaskConfigT> rows = tasks.Split(' ').Select(static task => new SceneTaskConfigT
        {
            Uid = task[..1],
            Dependencies = [.. task[2..].Split('|').Select(static list => new ListStringT { Group = Letters(list) })],
        });

        IReadOnlyList<DependencyGroup<string>> groups = ConfigUtils.GroupTasksByDependencies(rows);

        Assert.Equal(Letters(unlocked), ConfigUtils.GetUnlockedTasksFromDependencyGroups(groups, Letters(completed), null));
    }

    private static List<string> Letters(string text) => [.. text.Select(static letter => $"{letter}")];
}
