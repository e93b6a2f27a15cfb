namespace Tilewind.Match3.Simulation.Goals;

/// <summary>The meter that combined boosters fill, and the tiles that it brought to the board.</summary>
public sealed partial class SuperBoostSystem;
