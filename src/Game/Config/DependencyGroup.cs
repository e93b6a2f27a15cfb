namespace Tilewind.Config;

/// <summary>A list of dependencies, and the tasks that wait for all of them.</summary>
public sealed class DependencyGroup<T>
{
    private readonly List<string> _dependencies = [];
    private readonly List<T> _taskGroup = [];

    /// <summary>The members in the order in which they joined.</summary>
    public IReadOnlyList<T> TaskGroup => _taskGroup;

    public IReadOnlyList<string> Dependencies => _dependencies;

    public void AddToTasks(T task) => _taskGroup.Add(task);

    /// <summary>
    /// Tests for containment: a shorter list whose uids are all in the group's list counts as the same, unless it is empty.
    /// </summary>
    public bool HasSameDependencies(IReadOnlyList<string> taskDependencies) =>
        (taskDependencies.Count == 0) == (_dependencies.Count == 0) && taskDependencies.All(_dependencies.Contains);

    public void SetDependencies(IEnumerable<string> dependencies) => _dependencies.AddRange(dependencies);
}
