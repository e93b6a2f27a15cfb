using System.Numerics;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Outline;
using Tilewind.Match3.Render.Art;
using Tilewind.Match3.Render.Cells;

namespace Tilewind.Match3.Render.Board;

/// <summary>The piece of the frame on one place beside the board, made of four quarters.</summary>
public sealed class EdgeRenderer : QzvComponent, IRevealableBoardElement
{
    /// <summary>The quarter images, clockwise from the lower left.</summary>
    [Authored]
    internal WorldSprite[] _quarterImages = [];

    /// <summary>The fittings on the outer corners, one for each quarter.</summary>
    [Authored]
    internal WorldSprite[] _capImages = [];

    /// <summary>The edge sprites of each stage, in stage order.</summary>
    [Authored]
    internal StageEdgeSpritesPair[] _stageEdgeSpritesPairs = [];

    /// <summary>The centre of a corner cap relative to the centre of its quarter, in cells.</summary>
    [Authored]
    internal Vector2 _capPlace;

    /// <summary>The width of a fitting in cells.</summary>
    [Authored]
    internal float _capSize;

    public void Init(Edge edge, ICoordsConverter places, Stage stage, Vector2 cellSize)
    {
        StageEdgeSpritesPair sprites = _stageEdgeSpritesPairs[(int)stage];
        UiRect rect = (UiRect)Transform;
        rect.SizeDelta = cellSize;
        rect.AnchoredPosition = places.ToDisplacedLocalPosition(edge.Coords);
        for (int i = 0; i < Edge.QuarterCount; i++)
        {
            WorldSprite image = _quarterImages[i];
            image.SceneObject.SetActive(edge.States[i] is not null);
            if (edge.States[i] is not { } state)
                continue;

            image.Sprite = state.QuarterType switch
            {
                EdgeQuarterType.Corner => sprites.EdgeCornerSprite,
                EdgeQuarterType.Recess => sprites.EdgeRecessSprite,
                _ => sprites.EdgeFaceSprite,
            };
            image.Size = cellSize / 2;
            image.Alpha = 1;
            image.Transform.LocalPosition = new Vector3(cellSize * CellQuarters.Places[i], 0);
            image.Transform.LocalAngle = state.Angle;

            WorldSprite cap = _capImages[i];
            cap.SceneObject.SetActive(state.QuarterType == EdgeQuarterType.Corner);
            cap.Size = cellSize * _capSize;
            cap.Alpha = 1;
            cap.Transform.LocalPosition = new Vector3(cellSize * _capPlace, 0);
        }
    }

    public void Reveal(float time)
    {
        foreach (WorldSprite image in _quarterImages.Concat(_capImages))
            image.FadeTo(1, time);
    }

    public void Hide()
    {
        foreach (WorldSprite image in _quarterImages.Concat(_capImages))
            image.Alpha = 0;
    }

    public Vector2 GetPosition() => new(Transform.Position.X, Transform.Position.Y);
}
