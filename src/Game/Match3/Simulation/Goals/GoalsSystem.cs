namespace Tilewind.Match3.Simulation.Goals;

/// <summary>Keeps count of what is left of the level's goals.</summary>
public sealed partial class GoalsSystem;
