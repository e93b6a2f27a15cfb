namespace Tilewind.Match3.Simulation.Spawning;

/// <summary>Fills the board with new tiles.</summary>
public sealed partial class M3SpawnSystem;
