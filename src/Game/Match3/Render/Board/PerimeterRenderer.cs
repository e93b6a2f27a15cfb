/*
 * Draws the frame from pooled edge pieces, one for each edge that GridPerimeterData finds in the
 * grid. RenderGrid releases the previous pieces before it spawns new ones, and the list of pieces
 * in use serves both Clear and the board's reveal.
 */
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Outline;
using Tilewind.Match3.Render.Cells;

namespace Tilewind.Match3.Render.Board;

/// <summary>Frames the board, whatever its shape and holes.</summary>
public sealed class PerimeterRenderer : RendererBase, IPerimeterRenderer, IRevealablesContainer
{
    private const int EdgesInAdvance = 20;

    private readonly List<EdgeRenderer> _edgeRenderers = [];
    private GoPool? _pool;

    public void RenderGrid(Grid grid, ICoordsConverter places, ILevel level)
    {
        Clear();
        // Checked after Clear, so without a template the old frame is still removed.
        if (TilesResourcesRef.EdgePrefab is not { } template)
            return;

        _pool ??= new GoPool(template, Transform, EdgesInAdvance);
        Rect.SizeDelta = GridSize;
        foreach (Edge edge in new GridPerimeterData(grid).Edges)
        {
            // When the pool gives nothing, the frame stays incomplete; the pieces placed so far
            // are listed and can be released.
            if (_pool.Spawn<EdgeRenderer>() is not { } piece)
                return;

            piece.Init(edge, places, level.GetPaletteStage(), CellSize);
            _edgeRenderers.Add(piece);
        }
    }

    public void Clear()
    {
        foreach (EdgeRenderer piece in _edgeRenderers)
            _pool?.Release(piece.SceneObject);

        _edgeRenderers.Clear();
    }

    /// <summary>
    /// Adds the pieces of the latest RenderGrid, so a list filled before that call holds released
    /// ones.
    /// </summary>
    public void InsertRevealablesInto(List<IRevealableBoardElement> revealables) => revealables.AddRange(_edgeRenderers);
}
