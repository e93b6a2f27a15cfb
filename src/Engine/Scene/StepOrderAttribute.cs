namespace Engine.Scene;

/// <summary>Lets the per-frame hooks of a component type run earlier (below 0) or later (above 0) than the others.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class StepOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
