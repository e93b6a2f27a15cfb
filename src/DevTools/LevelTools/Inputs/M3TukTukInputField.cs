namespace Tilewind.DevTools.LevelTools.Inputs;

/// <summary>Packs width, height, count and the mirror flag into one byte each, from the highest byte down.</summary>
public sealed class M3TukTukInputField : SizeInputField
{
    private const int MaxSize = 2;

    [Authored]
    internal UiToggle? _isMirror;

    public static int Serialize(int sizeX, int sizeY, int count, bool isMirror) =>
        (sizeX << 24) | (sizeY << 16) | (count << 8) | (isMirror ? 1 : 0);

    public static void DeSerialize(int number, out int sizeX, out int sizeY, out int count, out bool isMirror)
    {
        sizeX = (byte)(number >> 24);
        sizeY = (byte)(number >> 16);
        count = (byte)(number >> 8);
        isMirror = (byte)number != 0;
    }

    public override int GetCurrentValue() =>
        Serialize(Math.Clamp(SizeX, 1, MaxSize), Math.Clamp(SizeY, 1, MaxSize), Count, _isMirror.OrNull()?.IsOn == true);
}
