namespace Tilewind.Match3.Render.Renderers.Blockers;

public sealed class EggLayerRenderer : TileLayerRendererBase
{
    /// <summary>The egg's image for each number of remaining hits, starting at one.</summary>
    [Authored]
    internal SceneObject[] _images = [];

    /// <summary>Shows the image of this level; level 0 shows none.</summary>
    public void ResetView(int level) => _images.ShowOnly(level - 1);
}
