using Tilewind.Core.Components;

namespace Tilewind.DevTools.LevelTools.Inputs;

/// <summary>Packs what a developer enters for a tile into the one parameter number of an editor action.</summary>
public abstract class CustomInputField : QzvComponent
{
    private const int SizeYFactor = 100;
    private const int CountFactor = 10_000;
    private const int SingleFlag = 10_000_000;

    public static int SerializeParamsToInt(int sizeX, int sizeY, int count, bool isSingle) =>
        sizeX + (SizeYFactor * sizeY) + (CountFactor * count) + (isSingle ? SingleFlag : 0);

    public static void DeserializeParamsFromInt(int number, out int sizeX, out int sizeY, out int count, out bool isSingle)
    {
        sizeX = number % SizeYFactor;
        sizeY = number % CountFactor / SizeYFactor;
        isSingle = number is >= SingleFlag and < 2 * SingleFlag;
        count = (isSingle ? number - SingleFlag : number) / CountFactor;
    }

    public abstract int GetCurrentValue();

    /// <summary>A text that is no number counts as 0.</summary>
    internal static int ParseOrZero(string text) => int.TryParse(text, out int number) ? number : 0;
}
