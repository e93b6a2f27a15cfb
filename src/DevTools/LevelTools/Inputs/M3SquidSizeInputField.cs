/*
 * Holds both sizes and the count within 1 to 10.
 */
namespace Tilewind.DevTools.LevelTools.Inputs;

public sealed class M3SquidSizeInputField : ClampedSizeInputField
{
    protected override int Limit => 10;
}
