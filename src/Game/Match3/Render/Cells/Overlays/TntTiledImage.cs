using Tilewind.Core.Components;

namespace Tilewind.Match3.Render.Cells.Overlays;

/// <summary>One cell of a large block, with an edge on every side where the block ends.</summary>
public sealed class TntTiledImage : QzvComponent
{
    /// <summary>The edges in the order top, right, bottom, left.</summary>
    [Authored]
    internal SceneObject[] _edges = [];

    public void Refresh(bool edgeTop, bool edgeRight, bool edgeBottom, bool edgeLeft)
    {
        bool[] shown = [edgeTop, edgeRight, edgeBottom, edgeLeft];
        for (int i = 0; i < _edges.Length; i++)
            _edges[i].SetActive(shown[i]);
    }
}
