using FBConfig;
using Tilewind.Core.Randoms;

namespace Tilewind.Meta.GameEvents.SideMaps;

/// <summary>The order of a side map's levels: once through the list, then through five passes that repeat forever.</summary>
/// <remarks>
/// Each later pass steps through the list by a stride that is drawn from the row's start date, so every player gets the same
/// order. A pass visits every level only if the number of levels is prime.
/// </remarks>
internal static class SideMapLevelOrder
{
    private const int Passes = 5;
    private const int MonthShift = 27;

    /// <param name="round">Counted from 0.</param>
    /// <param name="levelCount">At least 1.</param>
    public static int GetIndex(int round, int levelCount, DayMonthYear? startDate)
    {
        if (round < levelCount)
            return round;

        var random = new SubtractiveRandom(startDate is { } date ? date.Year ^ (date.Month << MonthShift) : 0);
        int stride = DrawStride();
        int index = levelCount - 1;
        for (int entry = 0; entry <= (round - levelCount) % (Passes * levelCount); entry++)
        {
            index = (index + stride) % levelCount;
            if (entry % levelCount == 0)
                stride = DrawStride();
        }

        return index;

        int DrawStride() => random.Next(1, levelCount);
    }
}
