namespace Tilewind.DevTools.LevelTools.Inputs;

/// <summary>Size and count, each from 1 to a limit, and whether the tile is a single piece.</summary>
public abstract class ClampedSizeInputField : SizeInputField
{
    [Authored]
    internal UiToggle? _isSingle;

    protected abstract int Limit { get; }

    public override int GetCurrentValue() =>
        SerializeParamsToInt(Clamp(SizeX), Clamp(SizeY), Clamp(Count), _isSingle.OrNull()?.IsOn == true);

    private int Clamp(int value) => Math.Clamp(value, 1, Limit);
}
