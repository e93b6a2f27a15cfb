namespace Tilewind.DevTools.LevelTools.Inputs;

/// <summary>The inputs of a tile that has a size and a count.</summary>
public abstract class SizeInputField : CustomInputField
{
    [Authored]
    internal UiInputField _sizeXInput = null!;

    [Authored]
    internal UiInputField _sizeYInput = null!;

    [Authored]
    internal UiInputField _countInput = null!;

    protected int SizeX => ParseOrZero(_sizeXInput.Text);

    protected int SizeY => ParseOrZero(_sizeYInput.Text);

    protected int Count => ParseOrZero(_countInput.Text);
}
