using Tilewind.Match3.Simulation.Inputs;

namespace Tilewind.Match3.Simulation.Placement;

/// <summary>The input that places a booster, and the booster's configuration.</summary>
public readonly record struct AutoBoostPlayerInput(string AutoBoostUid, IPlayerInput Input);
