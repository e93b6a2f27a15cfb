namespace Tilewind.Match3.Simulation.Hits;

/// <summary>Applies matches and hits to the board: layers, hit points, deaths.</summary>
public sealed partial class PopSystem;
