using System.Numerics;

namespace Tilewind.Match3.Render.Layers;

/// <summary>A layer whose effects begin beside the middle of its cell.</summary>
public interface ITileLayerEffectSpawnOffset
{
    /// <summary>The offset at which the layer's effects spawn, in cells.</summary>
    Vector2 FxSpawnOffset { get; }
}
