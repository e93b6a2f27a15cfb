using System.Numerics;

namespace Tilewind.Match3.Render.Renderers.Blockers;

public sealed class FrameLayerRenderer : TileLayerRendererBase
{
    /// <summary>The size in the help panel, as a share of the one on the board.</summary>
    [Authored]
    internal Vector3 _previewScale = Vector3.One;

    public override void PlayPreview() => Transform.LocalScale *= _previewScale;
}
