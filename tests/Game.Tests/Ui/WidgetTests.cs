/*
 * Checks three widgets on a TestStage: haptic feedback that waits for a context, a slider that
 * changes a property of one picture's effect, and a button whose look fades. The class itself acts
 * as the haptics service and counts the impacts in _knocks.
 */
using Engine.Drawing;
using Engine.Scene;
using Engine.Testing;
using Engine.Ui;
using Engine.Ui.Controls;
using Engine.Values;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Services.Haptics;
using Tilewind.Ui;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Switchers;

namespace Tilewind.Tests.Ui;

public class WidgetTests : IVibrationsWrapper
{
    private int _knocks;

    public bool Enabled => true;

    [Fact]
    public void A_part_that_is_shown_early_waits_for_its_services()
    {
        using TestStage stage = new();
        SceneObject holder = new("Prize", stage.Canvas.Transform);
        holder.Add<PlayHapticFeedback>();
        // No root context has been set in this test yet, so the feedback has no service to call
        // and must hold back rather than fail.
        Assert.Equal(0, _knocks);

        EngineContext context = new();
        context.AddServiceToRegister<IVibrationsWrapper>(this);
        context.RegisterContext(null);
        ContextedUiBehaviour.SetupRootContext(context);
        // Setting the root context releases the waiting part once; setting it again must not play
        // a second time.
        Assert.Equal(1, _knocks);
        ContextedUiBehaviour.SetupRootContext(context);
        Assert.Equal(1, _knocks);

        holder.SetActive(false);
        holder.SetActive(true);
        Assert.Equal(2, _knocks);
    }

    [Fact]
    public void Only_the_own_picture_changes()
    {
        using TestStage stage = new();
        DrawEffect shared = new("Dissolve");
        UiImage other = AddImage(stage, shared);
        UiImage image = AddImage(stage, shared);
        var slider =
            image.SceneObject.Add<SetMaterialPropertySlider>(added => (added._target, added._propertyName) = (image, "Amount"));

        // 1.4 is above the range and is clamped to 1. Both images were given the same effect
        // object, so the slider must write to a separate one, or the other picture would change
        // too.
        slider.SliderValue = 1.4f;
        stage.Step();

        Assert.Equal((1f, 1f), (slider.SliderValue, image.Effect!["Amount"].X));
        Assert.Equal(0, other.Effect!["Amount"].X);
    }

    [Fact]
    public void A_button_takes_touches_again_when_its_look_has_changed()
    {
        using TestStage stage = new();
        UiImage face = AddImage(stage, null);
        UiButton button = face.SceneObject.Add<UiButton>();
        UiImage veil = AddImage(stage, null);
        button.SceneObject.Add<ButtonActiveStateSwitcher>(added => added._inactiveState = new VisualState { Images = [veil] });
        Assert.Equal(0, veil.Alpha);

        button.SetInteractableAnimated(false);
        // The fade is about half done at 0.15 seconds and complete by 0.35. The face takes no
        // touches until it is over.
        stage.Run(0.15);
        Assert.InRange(veil.Alpha, 0.4f, 0.6f);
        Assert.False(face.CatchesPointer);
        stage.Run(0.2);
        Assert.Equal((1f, true), (veil.Alpha, face.CatchesPointer));

        // Asking for the state that the button already has must not start another fade, which
        // would block touches again.
        button.SetInteractableAnimated(false);
        Assert.True(face.CatchesPointer);
    }

    void IVibrationsWrapper.SetEnabled(bool value) => throw new NotSupportedException();

    void IVibrationsWrapper.PlayHaptic(ImpactPreset type, bool allowMultiple) => _knocks++;

    void IVibrationsWrapper.PlayHapticSequence(ImpactPreset type, int count, float duration) => throw new NotSupportedException();

    private static UiImage AddImage(TestStage stage, DrawEffect? effect) =>
        new SceneObject("Image", stage.Canvas.Transform)
            .Add<UiImage>(image => (image.Effect, image.Color) = (effect, Tint.White));
}
