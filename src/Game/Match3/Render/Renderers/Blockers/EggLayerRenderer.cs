namespace Tilewind.Match3.Render.Renderers.Blockers;

public sealed class EggLayerRenderer : TileLayerRendererBase
{
    /// <summary>The egg by its hits that are left, from one on.</summary>
    [Authored]
    internal SceneObject[] _images = [];

    /// <summary>With 0 nothing shows.</summary>
    public void ResetView(int level) => _images.ShowOnly(level - 1);
}
