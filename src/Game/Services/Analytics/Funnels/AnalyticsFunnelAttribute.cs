namespace Tilewind.Services.Analytics.Funnels;

/// <summary>Marks the code that belongs to a funnel, for readers and tools. The game does not read it.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Method)]
public sealed class AnalyticsFunnelAttribute(string funnelName) : Attribute
{
    public string FunnelName { get; } = funnelName;
}
