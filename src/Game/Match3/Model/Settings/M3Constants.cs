using System.Collections.Immutable;

namespace Tilewind.Match3.Model.Settings;

/// <summary>Fixed numbers of the rules; times are in sub-turns.</summary>
public static class M3Constants
{
    public const int DefaultBombRadius = 2;
    public const int ExtendedBombRadius = 4;
    public const int MinMatchLength = 3;

    /// <summary>Sub-turns after which a board counts as never coming to rest.</summary>
    public const int LoopDetectorValue = 1000;
    public const int EndGameLoopDetectorValue = 200;

    public const int BusyTime = 1;
    public const int BusyTimeSimple = 1;
    public const int BusyTimeLineBreaker = 1;
    public const int BusyTimeBomb = 1;
    public const int BusyTimeCross = 1;
    public const int BusyTimeSmallCross = 1;
    public const int BusyTimeWhirlpool = 1;
    public const int BusyTimeRemoveAllColorTiles = 1;
    public const int BusyTimeChangeAllColorTilesInto = 1;
    public const int BusyTimeOnStickerRemoval = 1;
    public const int BusyTimeTripleCross = 1;

    /// <summary>The step in which each cell around a flower pot gets its petals, column by column from the lower left.</summary>
    public static readonly ImmutableArray<int> FlowerPotSpreadPositions = [0, 1, 2, 3, 4, 5, 6, 7, 8];

    /// <summary>The step in which each cell around a bush gets its grass, column by column from the lower left.</summary>
    public static readonly ImmutableArray<int> BushSpreadPositions = [8, 6, 5, 11, 12, 3, 0, 15, 14, 1, 2, 13, 9, 7, 4, 10];
}
