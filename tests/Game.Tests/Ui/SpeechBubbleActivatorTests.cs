/*
 * Checks that one speech bubble shared by two triggers moves to the last one tapped and closes
 * when that same trigger is tapped again.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Scene;
using Engine.Templating;
using Engine.Testing;
using Engine.Ui;
using Engine.Ui.Controls;
using Tilewind.Ui.Widgets;

namespace Tilewind.Tests.Ui;

public sealed class SpeechBubbleActivatorTests
{
    [Fact]
    public void A_second_tap_on_a_trigger_closes_the_bubble_and_another_trigger_moves_it()
    {
        using var stage = new TestStage();
        var ui = new UiBuilder();
        SceneObject holder = ui.Object(stage.Canvas, "Bubble", new Vector2(10));
        var bubble = holder.Add<SpeechBubbleActivator>();
        (bubble._animator, bubble._rawText) = (holder.Add<Animator>(), holder.Add<UiText>());
        SceneObject left = AddTrigger(-200);
        SceneObject right = AddTrigger(200);

        stage.Tap(left);
        // The bubble is already open, but from another trigger, so this tap must move it rather
        // than close it.
        stage.Tap(right);
        Assert.Equal((true, "Hello"), (bubble.IsShown, bubble._rawText.Text));
        Assert.Equal(right.Transform.Position, holder.Transform.Position);
        stage.Tap(right);
        Assert.False(bubble.IsShown);

        SceneObject AddTrigger(float x)
        {
            SceneObject button = ui.Object(stage.Canvas, "Trigger", new Vector2(100), new Vector2(x, 300));
            button.Add<UiImage>();
            button.Add<UiButton>();
            // The test sets up no localization, and the uid itself is expected as the bubble's
            // text.
            button.Add<SpeechBubbleTriggerButton>(trigger => (trigger.Target, trigger._localizedTextUid) = (bubble, "Hello"));
            stage.Step();
            return button;
        }
    }
}
