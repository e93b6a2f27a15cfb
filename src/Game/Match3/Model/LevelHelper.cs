namespace Tilewind.Match3.Model;

/// <summary>Helps with levels as their files and the saved game hold them. Bit k - 1 of a mask stands for colour k.</summary>
public static partial class LevelHelper
{
    private const int BitCount = 32;

    public static List<TileKinds> TileKindsFromInt(int mask)
    {
        List<TileKinds> kinds = [];
        for (int bit = 0; bit < BitCount; bit++)
        {
            if ((mask & (1 << bit)) != 0)
                kinds.Add((TileKinds)(bit + 1));
        }

        return kinds;
    }

    public static int TileKindsToInt(List<TileKinds> kinds) => kinds.Sum(static kind => 1 << ((int)kind - 1));
}
