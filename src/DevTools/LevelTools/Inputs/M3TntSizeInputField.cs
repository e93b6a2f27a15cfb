/*
 * Packs sizes and count as parsed, with the single-piece flag off.
 */
namespace Tilewind.DevTools.LevelTools.Inputs;

public sealed class M3TntSizeInputField : SizeInputField
{
    public override int GetCurrentValue() => SerializeParamsToInt(SizeX, SizeY, Count, isSingle: false);
}
