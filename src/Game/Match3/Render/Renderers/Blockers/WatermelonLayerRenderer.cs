using System.Numerics;

namespace Tilewind.Match3.Render.Renderers.Blockers;

public sealed class WatermelonLayerRenderer : TileLayerRendererBase
{
    /// <summary>One for each hit that is left.</summary>
    [Authored]
    internal SceneObject[] _images = [];

    public void ResetView() => UpdateView(0);

    public void UpdateView(int count)
    {
        _images.ShowFirst(count);
        Transform.LocalRotation = Quaternion.Identity;
    }
}
