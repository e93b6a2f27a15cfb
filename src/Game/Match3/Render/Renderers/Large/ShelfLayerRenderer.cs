/*
 * Draws a shelf cell by cell, each cell working out its own look from the grid. UpdateShelf finds
 * which of the eight neighbours belong to the same group, and these flags select the four frame
 * quarters and the board picture. The board also depends on the top and bottom row of the whole
 * shelf, which MeasureShelf finds by a flood fill. The item is a separate renderer, chosen by the
 * cell's coordinates.
 */
using System.Numerics;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Outline;

namespace Tilewind.Match3.Render.Renderers.Large;

/// <summary>Draws one cell of a shelf: the frame where the shelf ends, and the item on it.</summary>
public sealed class ShelfLayerRenderer : DelayedAppearLayerRenderer
{
    private const int NeighbourCount = 8;
    private const float HelpPanelScaleMultiplier = 1.5f;

    /// <summary>The images of the cell's quarters, clockwise from the lower left.</summary>
    [Authored]
    internal WorldSprite[] _quarterImages = [];

    /// <summary>
    /// For a quarter whose two sides belong to the shelf but whose diagonal cell does not.
    /// </summary>
    [Authored]
    internal Sprite? _edgeCornerSprite;

    /// <summary>
    /// For a quarter with neither side in the shelf.
    /// </summary>
    [Authored]
    internal Sprite? _edgeRecessSprite;

    /// <summary>
    /// For a quarter with just one side in the shelf.
    /// </summary>
    [Authored]
    internal Sprite? _edgeFaceSprite;

    [Authored]
    internal ShelfItemRenderer? _shelfItem;

    [Authored]
    internal WorldSprite? _board;

    /// <summary>The shelf's sprite for each <see cref="ShelfPosition"/>.</summary>
    [Authored]
    internal Sprite?[] _shelfTileData = [];

    /// <summary>Seconds that the effect of a breaking item lasts.</summary>
    [field: Authored]
    public float ShelfItemDestroyTime { get; internal set; } = 1;

    /// <summary>Seconds that the effect of the breaking shelf lasts.</summary>
    [field: Authored]
    public float ShelfDestroyTime { get; internal set; } = 1;

    public override void Init()
    {
        // Undoes the enlargement that PlayPreview leaves behind.
        if (Content is { } content)
            content.LocalScale = Vector3.One;

        // Also stops a pending hide from DestroyShelfItem, which would otherwise remove the new
        // item.
        _shelfItem?.SetupItem();
    }

    public void UpdateShelf(IGridController gridController, Coords coords, int shelfGroupIdentifier)
    {
        Span<Coords> neighbours = stackalloc Coords[NeighbourCount];
        // The order matters to all that follows: south comes first, then clockwise, with sides at
        // even indexes and corners at odd ones.
        CardinalDirectionsHelper.PopulateNeighborCoords(neighbours, coords.X, coords.Y);
        Span<bool> flags = stackalloc bool[NeighbourCount];
        for (int i = 0; i < NeighbourCount; i++)
            flags[i] = gridController.IsPartOfShelfGroup(neighbours[i], shelfGroupIdentifier);

        DrawFrame(flags);
        (int lowest, int highest) = MeasureShelf(gridController, coords, shelfGroupIdentifier);
        // Compares with the rows of the whole shelf, not of this column: in a shelf over rows 1 to
        // 5, a cell in row 3 with nothing below it still gets a middle piece.
        DrawBoard(DetermineShelfPosition(flags, coords.Y == lowest, coords.Y == highest));
        _shelfItem?.Choose(coords);
    }

    public void ShakeItem() => _shelfItem?.ShakeItem();

    public void DestroyShelfItem() => _shelfItem?.DisableShelfItem();

    public override void PlayPreview()
    {
        if (Content is { } content)
            content.LocalScale = new Vector3(HelpPanelScaleMultiplier);

        DrawFrame(stackalloc bool[NeighbourCount]);
        // The preview cell stands alone, so it takes the board of a one-cell shelf.
        DrawBoard(ShelfPosition.SingleSingle);
        _shelfItem?.SetupItem();
    }

    /// <summary>Null inside the shelf.</summary>
    internal static EdgeQuarterState? GenerateQuarterState(bool first, bool corner, bool second, float baseAngle) =>
        (first, second, corner) switch
        {
            (true, true, true) => null,
            (true, true, false) => new EdgeQuarterState(EdgeQuarterType.Corner, 270 - baseAngle),
            (true, false, _) => new EdgeQuarterState(EdgeQuarterType.Face, -90 - baseAngle),
            (false, true, _) => new EdgeQuarterState(EdgeQuarterType.Face, -baseAngle),
            _ => new EdgeQuarterState(EdgeQuarterType.Recess, 270 - baseAngle),
        };

    /// <param name="neighbours">Which cells around belong to the shelf too, from the south clockwise.</param>
    /// <param name="isLowest">Whether the shelf has nothing below this row.</param>
    /// <param name="isHighest">Whether it has nothing above.</param>
    internal static ShelfPosition DetermineShelfPosition(ReadOnlySpan<bool> neighbours, bool isLowest, bool isHighest)
    {
        (bool south, bool west, bool north, bool east) = (neighbours[0], neighbours[2], neighbours[4], neighbours[6]);
        // South is tested first, so in a shelf one cell wide a cell with neighbours both below and
        // above also takes SingleTop.
        if (!west && !east)
            return south ? ShelfPosition.SingleTop : north ? ShelfPosition.SingleBottom : ShelfPosition.SingleSingle;

        // A shelf of a single row is both lowest and highest, and takes the bottom pieces.
        ShelfPosition left = isLowest ? ShelfPosition.BottomLeft : isHighest ? ShelfPosition.TopLeft : ShelfPosition.MiddleLeft;
        // Relies on the enum listing left, middle and right in sequence: from TopLeft, 6, a cell
        // with both sides gets 7, TopMiddle, and one with only a west side gets 8, TopRight.
        return !west ? left : left + (east ? 1 : 2);
    }

    /// <summary>The lowest and the highest row of the shelf; cells that only touch at a corner belong together.</summary>
    private static (int Lowest, int Highest) MeasureShelf(IGridController grid, Coords start, int shelfGroupIdentifier)
    {
        // The start cell goes in without asking the grid, so Min and Max below have at least one
        // cell to work on.
        HashSet<Coords> shelf = [start];
        Stack<Coords> open = new([start]);
        // Allocated once outside the loop, since stack memory is released only when the method
        // returns.
        Span<Coords> neighbours = stackalloc Coords[NeighbourCount];
        while (open.TryPop(out Coords cell))
        {
            CardinalDirectionsHelper.PopulateNeighborCoords(neighbours, cell.X, cell.Y);
            foreach (Coords neighbour in neighbours)
            {
                // The group test comes first to keep foreign cells out of the measured set. Add
                // returns false for a known cell, so each cell is pushed once and the loop ends.
                if (grid.IsPartOfShelfGroup(neighbour, shelfGroupIdentifier) && shelf.Add(neighbour))
                    open.Push(neighbour);
            }
        }

        return (shelf.Min(static cell => cell.Y), shelf.Max(static cell => cell.Y));
    }

    private void DrawBoard(ShelfPosition position)
    {
        // The enum value is the index, so the array needs an entry for each position.
        if (_board is not null)
            _board.Sprite = _shelfTileData[(int)position];
    }

    private void DrawFrame(ReadOnlySpan<bool> flags)
    {
        for (int i = 0; i < _quarterImages.Length; i++)
        {
            // Quarter i looks at a side, the corner after it and the next side. Quarter 0 reads
            // south, south-west and west; quarter 3 reads east, south-east and, by the remainder,
            // south again at index 0.
            EdgeQuarterState? state = GenerateQuarterState(
                flags[2 * i], flags[(2 * i) + 1], flags[((2 * i) + 2) % NeighbourCount], i * 90);
            WorldSprite image = _quarterImages[i];
            // Set both ways, because a quarter hidden inside the shelf must return when a
            // neighbour goes.
            image.SceneObject.SetActive(state is not null);
            if (state is null)
                continue;

            // For quarter 1 with west in the shelf and north outside, the base angle of 90 gives a
            // face at -90 - 90 = -180.
            image.Transform.LocalAngle = state.Angle;
            image.Sprite = state.QuarterType switch
            {
                EdgeQuarterType.Corner => _edgeCornerSprite,
                EdgeQuarterType.Recess => _edgeRecessSprite,
                _ => _edgeFaceSprite,
            };
        }
    }
}
