using Engine.Clips;

namespace Tilewind.Match3.Render.Layers.Damage;

/// <summary>Plays the clip whose name is the prefix and the number.</summary>
public readonly record struct PlaySkeletalContext(SkeletonView SkeletalGraphic, string LayerIndexName, int UpdatedValue);
