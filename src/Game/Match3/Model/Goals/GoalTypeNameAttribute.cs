namespace Tilewind.Match3.Model.Goals;

/// <summary>Marks a text that holds the name of a goal.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class GoalTypeNameAttribute : Attribute;
