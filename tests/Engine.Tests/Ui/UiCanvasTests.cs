/*
 * Checks how a canvas fits its screen, how it lies before a camera and which images a touch finds.
 * The tests place images with the Image helper and ask UiPointer what lies at a point of the
 * screen, where the first hit is the one in front.
 */
using System.Numerics;
using Engine.Drawing;

namespace Engine.Tests.Ui;

public class UiCanvasTests
{
    /// <summary>
    /// The screen is twice as wide and half as high as the reference. Match 0 takes the width's
    /// factor 2 and match 1 the height's 0.5; halfway gives 1, the geometric mean, not 1.25.
    /// </summary>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(1, 0.5f)]
    [InlineData(0.5f, 1)]
    public void A_canvas_made_for_one_screen_fills_every_other(float match, float scale)
    {
        using var stage = new TestStage(1000, 500);
        UiCanvas canvas = stage.Canvas.Get<UiCanvas>()!;
        stage.Canvas.Add<UiScaler>(scaler => (scaler.Reference, scaler.Match) = (new Vector2(500, 1000), match));

        stage.Step();

        Assert.Equal(scale, canvas.ScaleFactor, 4);
        Assert.Equal(new Vector2(1000, 500) / scale, canvas.Rect.Size);
        Assert.Equal(new Vector2(1000, 500), canvas.Rect.ToScreen(canvas.Rect.Rect.Max));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_canvas_before_a_camera_lies_where_it_would_on_the_screen(bool perspective)
    {
        using var stage = new TestStage();
        ViewCamera camera = new SceneObject("Camera").Add<ViewCamera>(made => made.IsPerspective = perspective);
        // A camera away from the origin shows that the canvas follows it.
        camera.Transform.Position = new Vector3(30, -4, -7);
        UiImage image = Image(stage.Canvas, new Vector2(200, 100), new Vector2(150, 300));
        stage.Canvas.Get<UiCanvas>()!.ShowOn(camera);

        Vector2 middle = TestStage.MiddleOf(image.Transform);

        Assert.True(Vector2.Distance(new Vector2(540 + 150, 960 + 300), middle) < 0.1f, middle.ToString());
        Assert.Same(image, UiPointer.HitsAt(middle).Single());
        // The image reaches 100 to each side, so 101 is just outside.
        Assert.Empty(UiPointer.HitsAt(middle + new Vector2(101, 0)));
    }

    [Fact]
    public void Touches_reach_what_no_group_and_no_mask_hides()
    {
        using var stage = new TestStage();
        UiImage back = Image(stage.Canvas, new Vector2(400, 400));
        UiImage front = Image(back.SceneObject, new Vector2(800, 100));
        // 300 from the middle lies on the front image, which reaches 400, but outside its parent,
        // which reaches 200.
        Vector2 outside = new(540 + 300, 960);
        Assert.Same(front, UiPointer.HitsAt(outside).First());

        back.SceneObject.Add<UiClip>();
        Assert.Empty(UiPointer.HitsAt(outside));

        UiGroup group = front.SceneObject.Add<UiGroup>();
        // Touches now pass through the front image to the one behind it.
        group.BlocksPointer = false;
        Assert.Same(back, UiPointer.HitsAt(new Vector2(540, 960)).First());
    }

    private static UiImage Image(SceneObject parent, Vector2 size, Vector2 at = default)
    {
        var part = new SceneObject("Image", parent.Transform);
        var rect = (UiRect)part.Transform;
        (rect.SizeDelta, rect.AnchoredPosition) = (size, at);
        return part.Add<UiImage>();
    }
}
