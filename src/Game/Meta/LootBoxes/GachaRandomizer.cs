namespace Tilewind.Meta.LootBoxes;

public static class GachaRandomizer
{
    /// <summary>Returns the index of an entry, each with a chance of its weight over the total, or 0 without entries.</summary>
    /// <param name="roll">A random number from 0 to 1.</param>
    public static int RollWithWeight(IReadOnlyList<int> weights, float roll)
    {
        float target = roll * weights.Sum();
        int sum = 0;
        for (int i = 0; i < weights.Count; i++)
        {
            sum += weights[i];
            if (target <= sum)
                return i;
        }

        return 0;
    }
}
