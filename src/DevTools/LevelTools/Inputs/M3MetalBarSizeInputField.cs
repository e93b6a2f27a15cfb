/*
 * Packs both sizes and the count, each clamped to 1 to 11.
 */
namespace Tilewind.DevTools.LevelTools.Inputs;

public sealed class M3MetalBarSizeInputField : ClampedSizeInputField
{
    protected override int Limit => 11;
}
