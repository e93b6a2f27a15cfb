namespace Tilewind.Meta.PrizeWheel.Views;

/// <summary>One row of the odds panel: a distinct prize and its chance.</summary>
/// <param name="Prize">The first of the slots that give it.</param>
/// <param name="Percent">Rounded on its own, so the rows need not add up to 100.</param>
public sealed record ProbabilityData(Prize Prize, int Percent)
{
    /// <summary>Returns the rows of a dealt wheel in slot order. Slots that give the very same share a row.</summary>
    public static List<ProbabilityData> Of(IReadOnlyCollection<Prize> prizes)
    {
        float total = prizes.Sum(Prize.WeightPredicate);
        return
        [
            .. from prize in prizes
               group prize by (prize.Type, prize.Value, prize.TypeData, prize.ExtraUid) into slots
               let share = total > 0 ? slots.Sum(Prize.WeightPredicate) / total : 0
               select new ProbabilityData(slots.First(), (int)MathF.Round(share * 100)),
        ];
    }
}
