/*
 * Builds one edge of a hint's outline from up to one pooled piece for each quarter. Init returns
 * the old pieces, turns on the quarters that have a state, fills them and places the whole edge.
 * There is a pool for each kind of piece, and a list remembers which pool every piece came from so
 * that Clear can return it there.
 */
using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Core.Pools;
using Tilewind.Match3.Model.Outline;
using Tilewind.Match3.Render.Cells;

namespace Tilewind.Match3.Render.Board;

/// <summary>The outline on one place beside a group of cells, put together from pieces that move or glow.</summary>
public sealed class HintEdgeRenderer : QzvComponent, IRevealableBoardElement
{
    /// <summary>The quarter objects, clockwise from the lower left.</summary>
    [Authored]
    internal SceneObject[] _quarterSceneObjects = [];

    [Authored]
    internal SceneObject _edgeCornerSprite = null!;

    [Authored]
    internal SceneObject _edgeRecessSprite = null!;

    [Authored]
    internal SceneObject _edgeFaceSprite = null!;

    [Authored]
    internal Vector3 _offset;

    private readonly List<EdgeSubTypeRenderer> _poolList = [];
    private GoPool? _edgeCornerPool;
    private GoPool? _edgeRecessPool;
    private GoPool? _edgeFacePool;

    public void Init(Edge edge, ICoordsConverter places)
    {
        Clear();
        // The array of quarter objects must hold at least Edge.QuarterCount entries, in the same
        // order as the states of the edge.
        for (int i = 0; i < Edge.QuarterCount; i++)
        {
            SceneObject quarter = _quarterSceneObjects[i];
            // Quarters are switched both on and off, since this object may have shown a different
            // edge before.
            quarter.SetActive(edge.States[i] is not null);
            if (edge.States[i] is { } state)
                Fill(quarter, state);
        }

        ((UiRect)Transform).AnchoredPosition = places.ToDisplacedLocalPosition(edge.Coords);
    }

    public void Clear()
    {
        foreach (EdgeSubTypeRenderer piece in _poolList)
            piece.PoolReference.Release(piece.SceneObjectReference);

        // Emptied after the release, or the next Clear would release the same pieces again.
        _poolList.Clear();
    }

    /// <summary>Does not animate the edge as a whole: its pieces reveal themselves.</summary>
    public void Reveal(float time)
    {
    }

    /// <inheritdoc cref="Reveal"/>
    public void Hide()
    {
    }

    public Vector2 GetPosition() => new(Transform.Position.X, Transform.Position.Y);

    private void Fill(SceneObject quarter, EdgeQuarterState state)
    {
        // The quarter carries the rotation and the piece inside stays at angle 0, so one sprite
        // serves all directions.
        quarter.Transform.LocalAngle = state.Angle;
        GoPool pool = GetEdgeSprite(state.QuarterType);
        // If the pool gives nothing, the quarter stays active but empty and the others are still
        // filled.
        if (pool.Spawn() is not { } piece)
            return;

        _poolList.Add(new EdgeSubTypeRenderer(piece, pool));
        piece.Transform.SetParent(quarter.Transform, keepWorldPlace: false);
        piece.Transform.LocalPosition = _offset;
        // A pooled piece may come back from another quarter, so its place and angle are set anew
        // after it gets its parent.
        piece.Transform.LocalAngle = 0;
    }

    /// <summary>
    /// Each pool is made on first use. A type other than Corner or Recess gets the face.
    /// </summary>
    private GoPool GetEdgeSprite(EdgeQuarterType type) => type switch
    {
        EdgeQuarterType.Corner => _edgeCornerPool ??= new GoPool(_edgeCornerSprite, Transform, 1),
        EdgeQuarterType.Recess => _edgeRecessPool ??= new GoPool(_edgeRecessSprite, Transform, 1),
        _ => _edgeFacePool ??= new GoPool(_edgeFaceSprite, Transform, 1),
    };
}
