/*
 * Fixes the edge rules of the integer Rectangle, given as x, y, width and height: which edges
 * belong to it, what touching means, and how it grows.
 */
using Tilewind.Match3.Model.Boards;

namespace Tilewind.Tests.Core.Numbers;

public class RectangleTests
{
    [Fact]
    public void Right_and_bottom_edges_are_outside_for_points_only()
    {
        Rectangle rectangle = new(0, 0, 3, 3);

        // Points run from 0 to 2, so x = 3 is outside, while a rectangle that ends at 3 is still
        // inside.
        Assert.False(rectangle.Contains(3, 2));
        Assert.True(rectangle.Bordered(new Coords(3, 2)));
        Assert.True(rectangle.BorderWith(new Rectangle(3, 3, 1, 1)));
        Assert.True(rectangle.Contains(new Rectangle(1, 1, 2, 2)));
    }

    [Fact]
    public void Touching_rectangles_share_an_edge()
    {
        Rectangle left = new(0, 0, 2, 2);
        Rectangle right = new(2, 0, 2, 2);

        Assert.False(left.IntersectsWith(right));
        // The shared edge comes back with width 0 and height 2 at x = 2.
        Assert.Equal(new Rectangle(2, 0, 0, 2), Rectangle.Intersect(left, right));
        Assert.True(Rectangle.Intersect(left, new Rectangle(5, 5, 1, 1)).IsEmpty);
    }

    [Fact]
    public void Grows_by_all_edges()
    {
        Assert.Equal(new Rectangle(0, 0, 5, 5), Rectangle.Union(new(0, 0, 1, 1), new(3, 4, 2, 1)));
        // Each side moves by 1: the start goes from 2 to 1, the size from 1 to 3.
        Assert.Equal(new Rectangle(1, 1, 3, 3), Rectangle.Inflate(new(2, 2, 1, 1), 1, 1));
        // Create takes edges, not sizes: 4 - 1 = 3 and 6 - 2 = 4.
        Assert.Equal(new Rectangle(1, 2, 3, 4), Rectangle.Create(1, 2, 4, 6));
    }
}
