using System.Numerics;
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Ui.Widgets.Images;

/// <summary>Lays out a shadow frame of up to eight pieces around its object when it is enabled.</summary>
/// <remarks>Each piece with a sprite needs a child with an image, named after its direction and anchored to its side.</remarks>
public sealed class UIShadowsController : QzvComponent
{
    [Authored]
    internal Sprite? _top;

    [Authored]
    internal Sprite? _right;

    [Authored]
    internal Sprite? _bot;

    [Authored]
    internal Sprite? _left;

    [Authored]
    internal Sprite? _topRight;

    [Authored]
    internal Sprite? _botRight;

    [Authored]
    internal Sprite? _botLeft;

    [Authored]
    internal Sprite? _topLeft;

    /// <summary>How far the pieces reach in under the object.</summary>
    [Authored]
    internal int _innerOffset;

    [Authored]
    internal float _scale = 1;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Place(CardinalDirections.N, _top, new Vector2(0, 1));
        Place(CardinalDirections.E, _right, new Vector2(1, 0));
        Place(CardinalDirections.S, _bot, new Vector2(0, -1));
        Place(CardinalDirections.W, _left, new Vector2(-1, 0));
        Place(CardinalDirections.NE, _topRight, new Vector2(1, 1));
        Place(CardinalDirections.SE, _botRight, new Vector2(1, -1));
        Place(CardinalDirections.SW, _botLeft, new Vector2(-1, -1));
        Place(CardinalDirections.NW, _topLeft, new Vector2(-1, 1));
    }

    private void Place(CardinalDirections direction, Sprite? sprite, Vector2 outwards)
    {
        if (sprite is null)
            return;

        UiImage image = Transform.Find(direction.ToString())!.SceneObject.Get<UiImage>()!;
        image.Sprite = sprite;
        var size = new Vector2(MathF.Floor(sprite.Size.X * _scale), MathF.Floor(sprite.Size.Y * _scale));
        UiRect piece = image.Rect;
        piece.AnchoredPosition = outwards * (size - new Vector2(_innerOffset));
        piece.SizeDelta = size;
        if (CardinalDirections.N_S.HasFlag(direction))
        {
            piece.OffsetMin = piece.OffsetMin with { X = _innerOffset };
            piece.OffsetMax = piece.OffsetMax with { X = -_innerOffset };
        }
        else if (CardinalDirections.E_W.HasFlag(direction))
        {
            piece.OffsetMin = piece.OffsetMin with { Y = _innerOffset };
            piece.OffsetMax = piece.OffsetMax with { Y = -_innerOffset };
        }
    }
}
