/*
 * Checks that a two-button popup row reports the index of the tapped button, that Escape reports
 * the cancel index, and that inverting swaps the buttons' places but not their indexes or texts.
 */
using Engine.Input;
using Engine.Testing;
using Tilewind.Ui.Popups;

namespace Tilewind.Tests.Ui.Popups;

public class PopupTests
{
    [Theory]
    [InlineData(0, false, "0 1 0")]
    [InlineData(1, true, "0 1 1")]
    [InlineData(2, false, "0 1")]
    public void The_back_key_presses_the_button_that_cancels(int cancelIndex, bool inverted, string presses)
    {
        using TestStage stage = new();
        var pressed = new List<int>();
        var row = GenericPopupDualButtonController.Create(
            stage.Canvas.Transform, "Yes", "No", cancelIndex, pressed.Add, inverted);
        stage.Step();

        stage.Tap(row.button1);
        stage.Tap(row.button2);
        stage.Press(Key.Escape);
        // Index 2 belongs to neither button, so Escape then adds nothing to the two taps.
        Assert.Equal(presses, string.Join(' ', pressed));
        Assert.False(Keyboard.WentDown(Key.Escape));
        Assert.Equal(("Yes", "No"), (row.text1.Text, row.text2.Text));
        Assert.Equal(inverted, row.button1.Transform.LocalPosition.X > row.button2.Transform.LocalPosition.X);
    }
}
