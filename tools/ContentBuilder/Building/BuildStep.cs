namespace Tilewind.ContentBuilder.Building;

/// <summary>One piece of the content build. It runs again only when an input, a setting or the tool has changed.</summary>
public abstract class BuildStep
{
    /// <summary>Names the step among all others; what it made last is remembered under this name.</summary>
    public abstract string Name { get; }

    /// <summary>Full paths of all files that the result depends on.</summary>
    public abstract IReadOnlyCollection<string> Inputs { get; }

    /// <summary>Any other input that the result depends on, as text.</summary>
    public virtual string Settings => "";

    public abstract void Run(StepOutput output);
}
