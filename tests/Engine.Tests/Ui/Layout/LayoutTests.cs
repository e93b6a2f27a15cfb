/*
 * Builds small trees of layout parts, steps the stage so that the layout runs, and compares the
 * resulting places and sizes with numbers worked out by hand. Part makes a bare rectangle, and
 * Item makes one of 30 by 30 that also states preferred sizes to its group. Widths and Corner turn
 * the results into short texts, so that one comparison covers all children of a group.
 */
using System.Numerics;
using Engine.Drawing;

namespace Engine.Tests.Ui.Layout;

public class LayoutTests
{
    /// <summary>
    /// Each entry has a name, a change to the row and the expected left+width of two items that
    /// want 100 and 50 in a row of 400. In the middle, the 250 left over are halved, so the first
    /// starts at 125. Shared out, they add 125 to each item: 225 and 175. In a row of 75, half of
    /// the wanted 150, each item gets half its wish.
    /// </summary>
    public static TheoryData<string, Action<UiRow>, string> Rows => new()
    {
        { "wanted widths", row => { }, "0+100 100+50" },
        { "in the middle", row => row.Alignment = Alignment.MiddleCenter, "125+100 225+50" },
        { "spacing and padding", row => (row.Spacing, row.Padding) = (10, new Edges(20, 0, 0, 0)), "20+100 130+50" },
        { "free room for all", row => row.ExpandsWidths = true, "0+225 225+175" },
        { "own widths", row => row.SetsWidths = false, "0+30 30+30" },
        { "too narrow", row => row.Rect.SizeDelta = new Vector2(75, 100), "0+50 50+25" },
    };

    [Theory]
    [MemberData(nameof(Rows))]
    public void A_row_shares_its_width(string what, Action<UiRow> setUp, string expected)
    {
        using var stage = new TestStage();
        UiRow row = Part(stage.Canvas, new Vector2(400, 100)).Add(setUp);
        Item(row, preferredWidth: 100);
        Item(row, preferredWidth: 50);

        stage.Step();

        Assert.Equal((what, expected), (what, Widths(row)));
    }

    [Fact]
    public void Sizes_go_from_the_innermost_content_to_the_outermost_frame()
    {
        using var stage = new TestStage();
        UiColumn column = Part(stage.Canvas, new Vector2(10, 10)).Add<UiColumn>(made => made.Spacing = 5);
        column.SceneObject.Add<UiFitContent>(fit => (fit.Width, fit.Height) = (FitMode.Preferred, FitMode.Preferred));
        UiRow row = Part(column.SceneObject, Vector2.One).Add<UiRow>();
        Item(row, preferredWidth: 100, preferredHeight: 40);
        UiLayoutItem last = Item(row, preferredWidth: 60, preferredHeight: 20);
        Item(column, preferredWidth: 30, preferredHeight: 10);

        stage.Step();
        // The row wants 100 + 60, more than the 30 of the item below it. The height is 40 for the
        // row's tallest item, 5 spacing and 10 for the last item.
        Assert.Equal(new Vector2(160, 55), column.Rect.Size);

        last.PreferredWidth = 80;
        stage.Step();
        Assert.Equal(new Vector2(180, 55), column.Rect.Size);

        // An inactive item takes no room, so only the 100 of the first is left; that item also
        // keeps the row 40 high.
        last.SceneObject.SetActive(false);
        stage.Step();
        Assert.Equal(new Vector2(100, 55), column.Rect.Size);
    }

    [Fact]
    public void A_layout_without_changes_leaves_moved_children_alone()
    {
        using var stage = new TestStage();
        UiRow row = Part(stage.Canvas, new Vector2(400, 100)).Add<UiRow>();
        UiRect item = Item(row, preferredWidth: 100).Rect;
        stage.Step();
        Vector2 place = item.AnchoredPosition;

        // Moving a child is no reason to arrange again, so code can move it without the layout
        // pulling it back.
        item.AnchoredPosition += new Vector2(70, 0);
        stage.Step(2);
        Assert.Equal(place.X + 70, item.AnchoredPosition.X);

        // Arranging by hand works even when nothing has asked for it.
        row.ArrangeNow();
        Assert.Equal(place, item.AnchoredPosition);
    }

    /// <summary>
    /// Three cells and two gaps need 3 * 100 + 2 * 10 = 320, which just fits the first width. The
    /// column limit allows two columns here. The row limit makes two rows of three, though 500
    /// would hold four cells. In the centred grid of 340 the last row is lined up by itself: two
    /// cells take 210, and (340 - 210) / 2 = 65.
    /// </summary>
    [Theory]
    [InlineData(GridLimit.None, Alignment.UpperLeft, 320, "0,0 110,0 220,0 0,-60 110,-60")]
    [InlineData(GridLimit.Columns, Alignment.UpperLeft, 320, "0,0 110,0 0,-60 110,-60 0,-120")]
    [InlineData(GridLimit.Rows, Alignment.UpperLeft, 500, "0,0 110,0 220,0 0,-60 110,-60")]
    [InlineData(GridLimit.None, Alignment.UpperCenter, 340, "10,0 120,0 230,0 65,-60 175,-60")]
    public void A_grid_fills_rows(GridLimit limit, Alignment alignment, float width, string expected)
    {
        using var stage = new TestStage();
        UiGrid grid = Part(stage.Canvas, new Vector2(width, 400)).Add<UiGrid>(made =>
            (made.CellSize, made.Spacing, made.Limit, made.Alignment) = (new(100, 50), new(10, 10), limit, alignment));
        for (int i = 0; i < 5; i++)
            Item(grid);

        stage.Step();

        Assert.Equal(expected, string.Join(' ', grid.Transform.Children.Select(child => Corner((UiRect)child))));
    }

    /// <summary>
    /// The ratio is width to height, 2 to 1. In a parent of 400 by 600, fitting is bound by the
    /// width and covering by the height. The other two modes use the part's own 90 or 30 and ignore
    /// the parent.
    /// </summary>
    [Theory]
    [InlineData(RatioMode.FitsParent, 400, 200)]
    [InlineData(RatioMode.CoversParent, 1200, 600)]
    [InlineData(RatioMode.WidthSetsHeight, 90, 45)]
    [InlineData(RatioMode.HeightSetsWidth, 60, 30)]
    public void A_part_keeps_its_shape(RatioMode mode, float width, float height)
    {
        using var stage = new TestStage();
        SceneObject parent = Part(stage.Canvas, new Vector2(100, 50));
        UiKeepRatio ratio = Part(parent, new Vector2(90, 30)).Add<UiKeepRatio>(made => (made.Ratio, made.Mode) = (2, mode));
        // The first step settles the part in the small parent, so the second shows that it follows
        // a later change of size.
        stage.Step();

        ((UiRect)parent.Transform).SizeDelta = new Vector2(400, 600);
        stage.Step();

        Assert.Equal(new Vector2(width, height), ratio.Rect.Size);
    }

    /// <summary>
    /// The cast needs a parent inside a canvas, where a new object gets a UiRect as its transform.
    /// </summary>
    private static SceneObject Part(SceneObject parent, Vector2 size)
    {
        var part = new SceneObject("Part", parent.Transform);
        ((UiRect)part.Transform).SizeDelta = size;
        return part;
    }

    /// <summary>
    /// The own size of 30 by 30 shows up in the result where a group does not set the width.
    /// </summary>
    private static UiLayoutItem Item(UiLayoutGroup group, float preferredWidth = -1, float preferredHeight = -1) =>
        Part(group.SceneObject, new Vector2(30, 30)).Add<UiLayoutItem>(item =>
            (item.PreferredWidth, item.PreferredHeight) = (preferredWidth, preferredHeight));

    private static string Widths(UiRow row) =>
        string.Join(' ', row.Transform.Children.Select(child => $"{((UiRect)child).OffsetMin.X}+{((UiRect)child).Size.X}"));

    /// <summary>
    /// Y is taken from the upper edge and falls from row to row: the second row lies 50 + 10 lower,
    /// at -60.
    /// </summary>
    private static string Corner(UiRect rect) => $"{rect.OffsetMin.X},{rect.OffsetMax.Y}";
}
