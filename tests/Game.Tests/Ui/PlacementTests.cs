/*
 * Runs layout, safe-area and rotation components on a 1500 by 2000 stage and compares where they
 * put their children or themselves. The tests build objects through the shared builder, step the
 * stage so that the components take effect, and then read positions. The notch rectangle, the
 * device orientation and the root context are set through static members, not through the stage.
 */
using System.Numerics;
using Engine.Devices;
using Engine.Scene;
using Engine.Templating;
using Engine.Testing;
using Engine.Ui;
using Engine.Values;
using Tilewind.App.Contexts;
using Tilewind.DevTools.Boards;
using Tilewind.Ui;
using Tilewind.Ui.CustomLayout;
using Tilewind.Ui.Lists;
using Tilewind.Ui.Rotation;
using Tilewind.Ui.Scaling;
using Tilewind.Ui.Screens;

namespace Tilewind.Tests.Ui;

public sealed class PlacementTests : IDisposable
{
    private readonly TestStage _stage = new(width: 1500, height: 2000);
    private readonly UiBuilder _ui = new();

    public void Dispose() => _stage.Dispose();

    [Theory]
    [InlineData(ChildAlignment.UpperLeft, 0, 50)]
    [InlineData(ChildAlignment.MiddleCenter, 15, 65)]
    [InlineData(ChildAlignment.LowerRight, 30, 80)]
    public void A_custom_row_shares_its_free_room_among_the_elements(ChildAlignment alignment, float first, float second)
    {
        SceneObject row = _ui.Object(_stage.Canvas, "Row", new Vector2(100));
        UiRect[] elements = [.. Enumerable.Range(0, 3).Select(_ =>
            _ui.Object(row, "Element", new Vector2(20)).Add<CustomLayoutElement>().SelfTransform)];
        row.Add<CustomHorizontalLayoutGroup>().ChildAlignment = alignment;
        _stage.Step();
        // An inactive element must give up its share. The two elements of 20 that remain leave 60
        // of the row's 100, so each gets a slot of 50, and the alignment places it at 0, 15 or 30
        // inside that slot.
        elements[2].SceneObject.SetActive(false);
        _stage.Step();

        Assert.Equal([first, second], elements[..2].Select(element => MathF.Round(element.BoundsIn(row.Transform).X + 50)));
    }

    /// <summary>
    /// Three cards at 20 degrees span 40, so the first stands at (90 - 40) / 2 = 25. With 0, or
    /// with 40, where three cells would need 120, the cell becomes 90 / 3 = 30 and the first angle
    /// (90 - 60) / 2 = 15.
    /// </summary>
    [Theory]
    [InlineData(0, 15)]
    [InlineData(20, 25)]
    [InlineData(40, 15)]
    public void A_fan_is_centred_in_its_range(float cellAngle, float firstAngle)
    {
        SceneObject fan = _ui.Object(_stage.Canvas, "Fan", new Vector2(100));
        SceneObject[] cards = [.. Enumerable.Range(0, 3).Select(_ => _ui.Object(fan, "Card", new Vector2(20)))];
        fan.Add<CircularLayout>(layout => (layout.cellAngle, layout.radius, layout.MaxAngle) = (cellAngle, 100, 90));
        _stage.Step();

        Vector3 place = cards[0].Transform.LocalPosition;
        Assert.Equal(firstAngle, float.RadiansToDegrees(MathF.Atan2(place.X, place.Y)), tolerance: 0.01f);
    }

    [Fact]
    public void An_element_moves_out_from_under_a_notch()
    {
        SafeAreaProvider.IphoneRect = new Rect(0, 0, 1500, 1900);
        Transform bar = _ui.Object(_stage.Canvas, "Bar", new Vector2(100)).Add<SafeAreaCorrection>().Transform;
        _stage.Step(2);

        // The rectangle cuts off the top 100 of 2000, a twentieth, so the bar goes down by a
        // twentieth of the canvas height, in canvas units.
        Assert.Equal(-((UiRect)_stage.Canvas.Transform).Size.Y / 20, bar.LocalPosition.Y, tolerance: 0.01f);
    }

    [Fact]
    public void A_rotator_follows_the_device_and_comes_back()
    {
        var tracker = new SceneObject("Tracker").Add<OrientationTracker>(static added => added._screens = [ScreenType.None]);
        tracker.Init(StandIn.For<IScreensManager>());
        ContextedUiBehaviour.SetupRootContext(StandIn.For<IContext>(tracker));
        SceneObject screen = _ui.Object(_stage.Canvas, "Screen", new Vector2(300, 400));
        Transform part = _ui.Object(screen, "Part", new Vector2(10), at: new Vector2(0, 100)).Transform;
        screen.Add<OrientationRotator>();

        Device.Orientation = DeviceOrientation.LandscapeRight;
        _stage.Run(1);
        // A quarter turn takes (0, 100) to (-100, 0), and fitting the 400 side into 300 scales by
        // 0.75, which gives x = -75.
        Assert.Equal((-75, 90, 0.75f), (MathF.Round(part.LocalPosition.X), MathF.Round(part.LocalAngle), part.LocalScale.X));

        Device.Orientation = DeviceOrientation.Portrait;
        _stage.Run(1);
        Assert.Equal(100, part.LocalPosition.Y, tolerance: 0.01f);
        Assert.Equal(1, part.LocalScale.X, tolerance: 0.001f);
    }
}
