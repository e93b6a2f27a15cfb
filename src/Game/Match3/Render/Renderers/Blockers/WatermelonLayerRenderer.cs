/*
 * Shows as many melon images as hits remain and sets the tile upright again on each update; a
 * reset shows none.
 */
using System.Numerics;

namespace Tilewind.Match3.Render.Renderers.Blockers;

public sealed class WatermelonLayerRenderer : TileLayerRendererBase
{
    /// <summary>One image for each remaining hit.</summary>
    [Authored]
    internal SceneObject[] _images = [];

    public void ResetView() => UpdateView(0);

    public void UpdateView(int count)
    {
        _images.ShowFirst(count);
        Transform.LocalRotation = Quaternion.Identity;
    }
}
