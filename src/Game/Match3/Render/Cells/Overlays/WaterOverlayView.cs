/*
 * Draws water as four quarter images, each chosen from the three neighbours that touch its corner
 * of the cell. Init asks the grid which neighbours are water, tries GetShadowed first for the
 * quarters under a shore, and otherwise takes a sprite and a rotation from GetQuarter. Hide and
 * Reveal change the alpha of the quarters along with what the base class does.
 */
using System.Numerics;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render.Art;

namespace Tilewind.Match3.Render.Cells.Overlays;

/// <summary>Water on a cell, with a shore wherever the next cell is dry.</summary>
public sealed class WaterOverlayView : CellOverlayView
{
    private const int NeighbourCount = 8;
    private const int QuarterCount = 4;

    /// <summary>The quarter images in the order lower left, upper left, upper right, lower right.</summary>
    [Authored]
    internal WorldSprite[] _quarterImages = [];

    // Each is drawn for the upper left quarter; an edge has its shore above.
    [Authored]
    internal Sprite? _openSprite;

    [Authored]
    internal Sprite? _edgeFaceSprite;

    [Authored]
    internal Sprite? _edgeCornerSprite;

    [Authored]
    internal Sprite? _edgeRecessSprite;

    // For the upper quarters, which lie in the shadow of the shore above them.
    [Authored]
    internal Sprite? _faceWithShadowSprite;

    [Authored]
    internal Sprite? _leftCornerShadowSprite;

    [Authored]
    internal Sprite? _rightCornerShadowSprite;

    private IGridController _gridController = null!;

    public override void InitByContext(IContext context)
    {
        base.InitByContext(context);
        _gridController = context.Resolve<IGridController>();
    }

    public override void Init(ICellLayer layer)
    {
        base.Init(layer);
        Span<Coords> neighbours = stackalloc Coords[NeighbourCount];
        CardinalDirectionsHelper.PopulateNeighborCoords(neighbours, layer.Coords.X, layer.Coords.Y);
        Vector2 half = Rect.Size / 2;
        for (int i = 0; i < QuarterCount; i++)
        {
            // The neighbours form a ring that starts below the cell and runs clockwise, with sides
            // at even and corners at odd places. Quarter 1, the upper left, reads 2, 3 and 4;
            // quarter 3 reads 6, 7 and, by the remainder, 0 again.
            bool first = _gridController.IsWaterState(neighbours[2 * i]);
            bool corner = _gridController.IsWaterState(neighbours[(2 * i) + 1]);
            bool second = _gridController.IsWaterState(neighbours[((2 * i) + 2) % NeighbourCount]);
            WorldSprite image = _quarterImages[i];
            (image.Sprite, image.Transform.LocalAngle) = GetShadowed(i, first, second) is { } shadowed
                ? (shadowed, 0)
                : GetQuarter(first, corner, second, 90 - (90 * i));
            image.Transform.LocalPosition = new Vector3(Rect.Size * CellQuarters.Places[i], 0);
            image.Size = half;
            image.Order = layer.CurrentOrder;
            image.Alpha = 1;
        }

        if (SpriteRenderer is not null)
        {
            SpriteRenderer.Size = Rect.Size;
            // One above the quarters, so that this sprite is drawn over them.
            SpriteRenderer.Order = layer.CurrentOrder + 1;
            SpriteRenderer.Alpha = 1;
        }
    }

    public override void Hide()
    {
        base.Hide();
        foreach (WorldSprite image in _quarterImages)
            image.Alpha = 0;
    }

    public override void Reveal(float time)
    {
        base.Reveal(time);
        foreach (WorldSprite image in _quarterImages)
            image.DoAlpha(1, time);
    }

    /// <summary>
    /// Only quarters 1 and 2 can have a shore above them. These sprites are used without rotation,
    /// and null, also from an unset sprite, sends Init on to GetQuarter.
    /// </summary>
    private Sprite? GetShadowed(int quarter, bool first, bool second) => (quarter, first, second) switch
    {
        (1, true, false) or (2, false, true) => _faceWithShadowSprite,
        (1, false, false) => _leftCornerShadowSprite,
        (2, false, false) => _rightCornerShadowSprite,
        _ => null,
    };

    /// <summary>
    /// The corner matters only when both sides are water. The angle is 0 for the upper left quarter
    /// and 90 for the lower left; a dry first side adds 90, which turns the edge's shore from the
    /// top to the left in the upper left quarter.
    /// </summary>
    private (Sprite? Sprite, float Angle) GetQuarter(bool first, bool corner, bool second, float angle) => (first, second) switch
    {
        (true, true) => (corner ? _openSprite : _edgeRecessSprite, angle),
        (true, false) => (_edgeFaceSprite, angle),
        (false, true) => (_edgeFaceSprite, angle + 90),
        _ => (_edgeCornerSprite, angle),
    };
}
