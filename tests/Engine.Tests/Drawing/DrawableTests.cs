/*
 * Checks the vertices that images and texts produce, the way a camera maps points to the screen
 * and back, and the size read from picture files. Most tests put one image of a known size in the
 * middle of the canvas, so positions run from minus half to plus half that size and can be worked
 * out by hand. Image builds that picture and AreaOf sums its triangles, which shows gaps that a
 * look at the outer corners would miss.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Text;

namespace Engine.Tests.Drawing;

public class DrawableTests
{
    /// <summary>
    /// The page opens an empty stream, as these tests look at shapes and not at pixels.
    /// </summary>
    private static readonly PicturePage s_page = new("page", 200, 100, static () => Stream.Null);

    /// <summary>
    /// The sprite takes the left half of a page 200 wide, so its texture coordinates run across
    /// from 0 to 0.5.
    /// </summary>
    private static readonly Sprite s_panel = new("panel", s_page, new Rect(0, 0, 100, 100))
    {
        Border = new Edges(20, 20, 20, 20),
        Pad = new Edges(5, 5, 5, 15),
    };

    [Fact]
    public void A_stretched_panel_keeps_its_borders_and_draws_its_shadow_outside()
    {
        using var stage = new TestStage();
        UiImage image = Image(stage, new Vector2(300, 200));
        (image.Sprite, image.Mode) = (s_panel, ImageMode.Sliced);

        DrawShape shape = image.Shape;

        // The image spans -150 to 150. A pad of 5 moves the outer columns to ±155, and the border
        // of 20 puts the inner ones at ±135, unstretched.
        Assert.Equal([-155, -135, 135, 155], shape.Vertices.ToArray().Select(vertex => vertex.Position.X).Distinct());
        // The uneven pad shows here: 15 below gives -115 and 5 above gives 105, each with its
        // border 20 further in.
        Assert.Equal([-115, -95, 85, 105], shape.Vertices.ToArray().Select(vertex => vertex.Position.Y).Distinct());
        IEnumerable<float> columns = shape.Vertices.ToArray().Select(vertex => MathF.Round(vertex.Uv.X, 3));
        // Columns at 0, 20, 80 and 100 pixels, divided by the page width of 200.
        Assert.Equal([0, 0.1f, 0.4f, 0.5f], columns.Distinct());
    }

    /// <summary>
    /// Each row ends with the expected left, foot, right and top. A clockwise fill starts at the
    /// top, so a quarter covers the upper right; a start of 0.5 begins at the foot and covers the
    /// lower left.
    /// </summary>
    [Theory]
    [InlineData(ImageFill.LeftToRight, 0.25f, 0, -50, -50, -25, 50)]
    [InlineData(ImageFill.TopToBottom, 0.5f, 0, -50, 0, 50, 50)]
    [InlineData(ImageFill.Clockwise, 0.25f, 0, 0, 0, 50, 50)]
    [InlineData(ImageFill.Clockwise, 0.25f, 0.5f, -50, -50, 0, 0)]
    [InlineData(ImageFill.CounterClockwise, 0.5f, 0, -50, -50, 0, 50)]
    [InlineData(ImageFill.Clockwise, 1, 0.3f, -50, -50, 50, 50)]
    public void A_filled_picture_covers_its_share(
        ImageFill fill, float amount, float start, float left, float foot, float right, float top)
    {
        using var stage = new TestStage();
        UiImage image = Image(stage, new Vector2(100, 100));
        (image.Sprite, image.Mode, image.Fill) = (s_panel, ImageMode.Filled, fill);
        (image.FillAmount, image.FillStart) = (amount, start);

        Vector3[] corners = [.. image.Shape.Vertices.ToArray().Select(vertex => vertex.Position)];

        Assert.Equal(left, corners.Min(corner => corner.X), 2);
        Assert.Equal(foot, corners.Min(corner => corner.Y), 2);
        Assert.Equal(right, corners.Max(corner => corner.X), 2);
        Assert.Equal(top, corners.Max(corner => corner.Y), 2);
        // The full picture is 100 × 100, so a quarter must cover 2,500. The bounds alone could not
        // tell a pie slice from a full rectangle.
        Assert.Equal(amount * 10_000, AreaOf(image.Shape), 0);
    }

    [Fact]
    public void A_picture_filled_by_nothing_shows_nothing()
    {
        using var stage = new TestStage();
        UiImage image = Image(stage, new Vector2(100, 100));
        (image.Sprite, image.Mode, image.Fill) = (s_panel, ImageMode.Filled, ImageFill.Clockwise);
        image.FillAmount = 0;

        // A fill of zero leaves an empty shape rather than triangles without area.
        Assert.True(image.Shape.IsEmpty);
    }

    [Fact]
    public void A_picture_that_scrolls_repeats_without_a_gap()
    {
        using var stage = new TestStage();
        UiImage image = Image(stage, new Vector2(100, 100));
        (image.Sprite, image.Window) = (s_panel, new Rect(-0.3f, 2.6f, 1, 1));

        // The window runs from -0.3 to 0.7 across and from 2.6 to 3.6 upwards. It crosses one
        // whole number each way, at 0 and at 3, which cuts the picture into 2 × 2 quads of four
        // vertices.
        Assert.Equal(4, image.Shape.Vertices.Length / 4);
        Assert.Equal(10_000, AreaOf(image.Shape), 0);
    }

    [Fact]
    public void A_modifier_changes_the_shape_while_it_is_on()
    {
        using var stage = new TestStage();
        UiImage image = Image(stage, new Vector2(100, 100));
        Slant slant = image.SceneObject.Add<Slant>();
        // The first vertex is the lower left corner (-50, -50), and the slant adds half its
        // height: -50 - 25 = -75.
        Assert.Equal(-75, image.Shape.Vertices[0].Position.X);

        // The shape has been built already, so switching the modifier off must make the image
        // build it anew.
        slant.Enabled = false;

        Assert.Equal(-50, image.Shape.Vertices[0].Position.X);
    }

    [Fact]
    public void A_gradient_colours_a_picture_from_top_to_foot()
    {
        using var stage = new TestStage();
        UiImage image = Image(stage, new Vector2(100, 100));
        (Tint top, Tint foot) = (Tint.Parse("ff8000"), Tint.Parse("0000ff"));

        image.SceneObject.Add<UiGradient>().Gradient = new ColorGradient(top, foot);

        // The picture has vertices only at its top and foot, so each carries one pure end of the
        // gradient.
        Assert.All(
            image.Shape.Vertices.ToArray(),
            vertex => Assert.Equal(DrawVertex.Pack(vertex.Position.Y > 0 ? top : foot), vertex.Color));
    }

    [Fact]
    public void A_text_draws_drop_and_outline_below_its_letters()
    {
        using var stage = new TestStage();
        UiText text = Image(stage, new Vector2(400, 100)).SceneObject.Add<UiText>();
        text.Text = "a b";
        text.Color = Tint.Parse("ff0000");
        text.Ink = new TextInk { OutlineWidth = 3, OutlineColor = Tint.Parse("0000ff"), Drop = 4 };
        stage.Loop.DrawList.Paint(new RecordingPainter());
        stage.Loop.DrawList.Paint(new RecordingPainter());

        // Every letter is a quad of four vertices, and the first vertex of each gives its colour.
        uint[] colors = [.. text.Shape.Vertices.ToArray().Where((_, i) => i % 4 == 0).Select(vertex => vertex.Color)];
        uint blue = DrawVertex.Pack(Tint.Parse("0000ff"));
        uint red = DrawVertex.Pack(Tint.Parse("ff0000"));
        // Two letters are visible, as the space draws nothing. Both drops come first, then both
        // outlines, then both letters, so no outline covers a neighbouring letter. The drop takes
        // the outline's colour.
        Assert.Equal([blue, blue, blue, blue, red, red], colors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_camera_finds_the_world_under_the_screen_again(bool isPerspective)
    {
        using var stage = new TestStage(900, 1600);
        ViewCamera camera = new SceneObject("camera").Add<ViewCamera>();
        camera.IsPerspective = isPerspective;
        camera.Transform.Position = new Vector3(2, 1, -10);
        var point = new Vector3(3, 2, 4);

        Vector3 screen = camera.WorldToScreen(point);
        ViewRay ray = camera.ScreenRay(new Vector2(screen.X, screen.Y));
        // Follows the ray to the depth of the point. Dividing by the ray's Z step makes this work
        // for any length of the direction, in both projections.
        Vector3 found = ray.Origin + (ray.Direction * ((point.Z - ray.Origin.Z) / ray.Direction.Z));

        // The point lies one unit right of the camera and one above it, and the middle of a 900 ×
        // 1600 screen is (450, 800). This catches a mirrored axis, which the way there and back
        // would hide.
        Assert.True(screen.X > 450 && screen.Y > 800, "right and above the middle");
        Assert.True(Vector3.Distance(point, found) < 0.01f, $"{found}");
    }

    [Fact]
    public void A_canvas_whose_camera_is_off_is_not_drawn()
    {
        using var stage = new TestStage();
        ViewCamera camera = new SceneObject("camera").Add<ViewCamera>();
        stage.Canvas.Get<UiCanvas>()!.ShowOn(camera);
        Image(stage, new Vector2(100, 100));
        // Makes sure the image was listed while the camera was on, so that the empty list below
        // means something.
        Assert.Single(stage.Loop.DrawList.Drawables);

        camera.Enabled = false;

        Assert.Empty(stage.Loop.DrawList.Drawables);
    }

    [Theory]
    [InlineData("89504e470d0a1a0a0000000d494844520000002000000010", 32, 16)]
    [InlineData("ffd8ffe000040000ffc00011080010002003", 32, 16)]
    [InlineData("474946383961200010000000000000000000000000000000", 0, 0)]
    public void A_downloaded_picture_knows_its_size(string file, int width, int height)
    {
        Sprite? sprite = PictureFile.ToSprite("portrait", Convert.FromHexString(file));

        // A null sprite counts as size zero, so the row with 0, 0 expects a format that is turned
        // down.
        Assert.Equal(new Vector2(width, height), sprite?.Size ?? Vector2.Zero);
    }

    private static UiImage Image(TestStage stage, Vector2 size)
    {
        UiImage image = new SceneObject("image", stage.Canvas.Transform).Add<UiImage>();
        image.Rect.SizeDelta = size;
        return image;
    }

    /// <summary>
    /// Adds up half the cross product of two sides for each index triple. Overlapping triangles
    /// count twice, so too large a sum betrays an overlap.
    /// </summary>
    private static float AreaOf(DrawShape shape)
    {
        float area = 0;
        for (int i = 0; i < shape.Indices.Length; i += 3)
        {
            Vector3 a = shape.Vertices[shape.Indices[i]].Position;
            Vector3 b = shape.Vertices[shape.Indices[i + 1]].Position;
            Vector3 c = shape.Vertices[shape.Indices[i + 2]].Position;
            area += Vector3.Cross(b - a, c - a).Length() / 2;
        }

        return area;
    }

    private sealed class Slant : ShapeModifier
    {
        protected internal override void Modify(DrawShape shape)
        {
            // The ref variable writes straight into the vertices of the shape.
            foreach (ref DrawVertex vertex in shape.Vertices)
                vertex.Position.X += vertex.Position.Y / 2;
        }
    }
}
