/*
 * Tests how the level editor's input fields turn typed text into one packed integer. A field gets
 * its inputs assigned by hand, GetCurrentValue packs them, and the matching decoder unpacks the
 * number for comparison.
 */
using Engine.Scene;
using Engine.Testing;
using Engine.Ui.Controls;
using Tilewind.DevTools.LevelTools.Inputs;
using Tilewind.Match3.Model.Tiles.Kinds.Large;

namespace Tilewind.Tests.DevTools;

public sealed class EditorParameterTests : IDisposable
{
    private readonly TestStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_bar_is_clamped_and_decodes_to_what_was_packed()
    {
        // Text that is no number becomes 1, and 15 is cut down to the limit of 11.
        var field = _stage.Canvas.Add<M3IceBarSizeInputField>();
        (field._sizeXInput, field._sizeYInput, field._countInput) = (Typed("wide"), Typed("15"), Typed("3"));
        field._isSingle = _stage.Canvas.Add<UiToggle>(static toggle => toggle.IsOn = true);

        CustomInputField.DeserializeParamsFromInt(field.GetCurrentValue(), out int x, out int y, out int count, out bool single);

        Assert.Equal((1, 11, 3, true), (x, y, count, single));
    }

    /// <summary>
    /// A single valid number fills all four colours, while an unreadable, missing or too large
    /// entry becomes 3. The second four of the eight slots repeat the first four.
    /// </summary>
    [Theory]
    [InlineData("5", new[] { 5, 5, 5, 5 })]
    [InlineData("1,x", new[] { 1, 3, 3, 3 })]
    [InlineData("6", new[] { 3, 3, 3, 3 })]
    public void A_dynamite_box_holds_each_colour_twice(string typed, int[] colors)
    {
        var field = _stage.Canvas.Add<M3DynamiteBoxColorInputField>();
        field._colorInput = Typed(typed);

        Assert.Equal(
            [.. colors, .. colors], Enumerable.Range(0, 8).Select(slot => ColorSlots.Get(field.GetCurrentValue(), slot)));
    }

    private UiInputField Typed(string text) =>
        new SceneObject("Input", _stage.Canvas.Transform, ui: true).Add<UiInputField>(field => field.Text = text);
}
