/*
 * Checks the floating text bubble: where it is placed, how long it lives and which callback
 * reports its end. NewEffect wires up a bubble with a root, a row layout and a lifetime of one
 * second; the tests show it at a target and let the stage's time run.
 */
using System.Numerics;
using Engine.Scene;
using Engine.Testing;
using Engine.Ui;
using Engine.Ui.Layout;
using Tilewind.Ui.Effects;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Tests.Ui;

public class FloatingTextTests
{
    [Fact]
    public void A_bubble_stays_on_the_screen_and_ends_once()
    {
        using TestStage stage = new();
        SceneObject target = new("Target", stage.Canvas.Transform);
        // Only 10 units from the right edge of a canvas 1080 wide. A bubble 300 wide centred here
        // would reach 1220, so its centre has to move back to 1080 - 150 = 930.
        target.Transform.Position = new Vector3(1070, 500, 0);
        DynamicFloatingTextEffect effect = NewEffect(stage);
        List<string> ends = [];

        effect.ShowOverlayDialog(Config(target), (_, transform) => ends.Add(transform!.Name));
        stage.Step(3);
        var root = (UiRect)effect._rootObject!;
        Assert.True(root.SceneObject.ActiveSelf);
        Assert.Equal(300, root.Size.X);
        Assert.Equal(1080 - 150, effect.Transform.Position.X, 1);

        // Longer than the duration of 1 second, so the bubble has ended by itself.
        stage.Run(1.2);
        Assert.False(root.SceneObject.ActiveSelf);
        // Switching off a bubble that has already ended must not report a second end.
        effect.SceneObject.SetActive(false);
        Assert.Equal(["Target"], ends);
        Assert.Equal(1, root.LocalScale.Z);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public void Hiding_calls_only_the_last_callback()
    {
        using TestStage stage = new();
        SceneObject target = new("Target", stage.Canvas.Transform);
        DynamicFloatingTextEffect effect = NewEffect(stage);
        List<string> ends = [];

        effect.ShowOverlayDialog(Config(target), (_, _) => ends.Add("shown"));
        stage.Step(3);
        effect.HideRewardInfo((_, _) => ends.Add("hidden"), hideFast: false);
        // Runs past the bubble's own duration too, so the replaced callback "shown" would have had
        // time to fire.
        stage.Run(2);

        Assert.Equal(["hidden"], ends);
    }

    private static OverlayDialogConfig Config(SceneObject target) => new() { TargetTransform = target.Transform };

    private static DynamicFloatingTextEffect NewEffect(TestStage stage) => stage.Wired<DynamicFloatingTextEffect>(effect =>
    {
        SceneObject root = new("Root", effect.Transform, ui: true);
        effect._rootObject = root.Transform;
        effect._containerLayoutGroup = root.Add<UiRow>();
        effect._minContainerWidth = 300;
        effect._maxContainerWidth = 600;
        effect._duration = 1;
    });
}
