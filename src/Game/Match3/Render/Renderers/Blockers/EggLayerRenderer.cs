namespace Tilewind.Match3.Render.Renderers.Blockers;

public sealed class EggLayerRenderer : TileLayerRendererBase
{
    /// <summary>The egg by its hits that are left, from one on.</summary>
    [Authored]
    internal SceneObject[] _images = [];

    /// <summary>Shows the image of this level; level 0 shows none.</summary>
    public void ResetView(int level) => _images.ShowOnly(level - 1);
}
