using System.Numerics;

namespace Tilewind.Match3.Render.Layers;

/// <summary>A layer whose effects begin beside the middle of its cell.</summary>
public interface ITileLayerEffectSpawnOffset
{
    /// <summary>In cells.</summary>
    Vector2 FxSpawnOffset { get; }
}
