using Tilewind.Match3.Model.Boards;

namespace Tilewind.Match3.Render.Effects;

/// <summary>The cells of two swapped pieces, in their order.</summary>
public readonly record struct PreSwapInitialtedEffectId(Coords First, Coords Second);
