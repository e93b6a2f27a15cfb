namespace Tilewind.ContentBuilder.Building;

/// <summary>Finds the steps for one kind of content. Every class derived from this one takes part in the build.</summary>
public abstract class StepSource
{
    public abstract BuildStage Stage { get; }

    public abstract IEnumerable<BuildStep> FindSteps(ContentFolders folders);

    public static IReadOnlyList<StepSource> FindAll() =>
        typeof(StepSource).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(StepSource)) && !type.IsAbstract)
            .OrderBy(type => type.FullName, StringComparer.Ordinal)
            .Select(type => (StepSource)Activator.CreateInstance(type)!)
            .ToList();
}
