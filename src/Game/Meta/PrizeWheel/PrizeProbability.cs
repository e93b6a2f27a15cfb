using FBConfig;
using Tilewind.Core.Randoms;

namespace Tilewind.Meta.PrizeWheel;

/// <summary>One entry of a wheel's prize table, from which a <see cref="Prize"/> is dealt.</summary>
/// <param name="Type">The kind of prize.</param>
/// <param name="WinWeight">The weight in the roll, relative to the other slots.</param>
/// <param name="Range">The least and the largest amount. A gift card has them after its weight.</param>
/// <param name="TypeData">The uid of a booster, <see cref="AnyBooster"/> or <see cref="BuddyGift"/>.</param>
/// <param name="ExtraUid">The uid of the product that a gift card gives away.</param>
public sealed record PrizeProbability(GachaPrizeType Type, int WinWeight, int[] Range, string TypeData = "", string ExtraUid = "")
{
    /// <summary>A placeholder for a booster that is chosen at each deal.</summary>
    public const string AnyBooster = "*";

    public const string BuddyGift = "BuddyGift";

    /// <summary>The short lists of a row hold their weight at this index.</summary>
    private const int WeightIndex = 1;

    /// <summary>Returns the entries of a row in the order of the wheel's slots.</summary>
    public static List<PrizeProbability> ReadTable(GachaConfigT row) =>
        [.. (row.PrizesConfigFb ?? []).SelectMany(static group => group.Slots ?? []).SelectMany(ReadSlots)];

    /// <summary>Draws from [min, max) and rounds amounts of 100 and more down: 567 to 560, 12345 to 12300.</summary>
    public static int GenerateRandomRegularCount(int min, int max, IRandomService randomGen)
    {
        int count = randomGen.Next(min, max);
        if (count < 100)
            return count;

        int step = (int)Math.Pow(10, Math.Ceiling(MathF.Floor(MathF.Log10(count)) / 2));
        return count / step * step;
    }

    /// <summary>Draws the amount of one deal. An entry without a range gives 0.</summary>
    public int GetRandomValue(IRandomService randomGen)
    {
        (int least, int most) = (Type, Range) switch
        {
            (GachaPrizeType.Other, [_, _, var low, var high, ..]) => (low, high),
            (_, [var low, var high, ..]) => (low, high),
            (GachaPrizeType.Other, _) => (5, 10),
            _ => (0, 0),
        };

        bool isRounded = Type == GachaPrizeType.Regular
            || (Type == GachaPrizeType.Other && !ExtraUid.Contains("premium", StringComparison.Ordinal));
        return isRounded ? GenerateRandomRegularCount(least, most + 1, randomGen) : randomGen.Next(least, most + 1);
    }

    private static IEnumerable<PrizeProbability> ReadSlots(GachaSlotPrizesConfigT slots) =>
    [
        .. Ranged(GachaPrizeType.Regular, slots.Regular),
        .. Ranged(GachaPrizeType.Premium, slots.Premium),
        .. Ranged(GachaPrizeType.Booster, slots.BoosterExtended),
        .. Short(GachaPrizeType.Life, slots.Life),
        .. (slots.ExtraLife ?? []).Select(static life => new PrizeProbability(GachaPrizeType.Life, life.WinWeight, [])),
        .. Short(GachaPrizeType.Moves, slots.Moves),
        .. Ranged(GachaPrizeType.Moves, slots.ExtraMoves),
        .. Short(GachaPrizeType.NoPrize, slots.NoPrize),
        .. (slots.Other ?? []).Select(static card => new PrizeProbability(
            GachaPrizeType.Other, card.Value?.ElementAtOrDefault(WeightIndex) ?? 0, [.. card.Value ?? []], BuddyGift,
            card.Key ?? "")),
    ];

    private static IEnumerable<PrizeProbability> Ranged(GachaPrizeType type, List<PrizeProbT>? entries) =>
        from entry in entries ?? []
        select new PrizeProbability(
            type, entry.WinWeight, [.. entry.Range ?? []], type == GachaPrizeType.Booster ? entry.Uid ?? "" : "");

    private static IEnumerable<PrizeProbability> Short(GachaPrizeType type, List<int>? numbers) =>
        numbers is { Count: > 0 } ? [new PrizeProbability(type, numbers.ElementAtOrDefault(WeightIndex), [])] : [];
}
