/*
 * Shows as many chains as the sheet level and sets their heights to suit that number; a level
 * above three is logged and changes nothing.
 */
namespace Tilewind.Match3.Render.Renderers.Blockers;

public sealed class ChainLayerRenderer : TileLayerRendererBase
{
    // The y position of each chain, by the number of chains left.
    private static readonly float[][] s_chainYPositions = [[-2], [-9, 6], [-9, 6, -4]];

    [Authored]
    internal SceneObject[] _chainTransforms = [];

    public void Refresh(int sheetLevel)
    {
        if (sheetLevel > s_chainYPositions.Length)
        {
            EngineLog.Error($"{nameof(ChainLayerRenderer)}: unexpected index {sheetLevel - 1}", this);
            return;
        }

        _chainTransforms.ShowFirst(sheetLevel);
        // Level 0 skips the loop, so row -1 isn't read. Level 2 puts the chains at -9 and 6.
        for (int i = 0; i < Math.Min(sheetLevel, _chainTransforms.Length); i++)
        {
            Transform chain = _chainTransforms[i].Transform;
            chain.LocalPosition = chain.LocalPosition with { Y = s_chainYPositions[sheetLevel - 1][i] };
        }
    }
}
