using System.Numerics;
using Tilewind.Match3.Model.Settings;

namespace Tilewind.Match3.Render.Layers.Damage;

/// <param name="FxRenderer">What shows the effect.</param>
/// <param name="FxType">The effect.</param>
/// <param name="Position">Its middle, in cells.</param>
/// <param name="Duration">In seconds.</param>
public readonly record struct PlayFxContext(IFxRenderer FxRenderer, FxType FxType, Vector2 Position, float Duration);
