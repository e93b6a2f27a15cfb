/*
 * Holds both sizes and the count within 1 to 11.
 */
namespace Tilewind.DevTools.LevelTools.Inputs;

public sealed class M3IceBarSizeInputField : ClampedSizeInputField
{
    protected override int Limit => 11;
}
