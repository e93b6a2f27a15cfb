using System.Numerics;
using Tilewind.Core.Extensions;

namespace Tilewind.Core;

/// <summary>Small helpers that many features call.</summary>
public static partial class Util
{
    private const int TicketsPerUnitOfWeight = 100;

    /// <summary>Whether anything is given at all.</summary>
    public static bool IsValidReward(IDictionary<string, long>? reward) =>
        reward?.Values.Any(static amount => amount >= 1) ?? false;

    /// <summary>
    /// One of the numbers from min to max, both included, with chances in proportion to the weights, at a resolution of 0.01.
    /// Without any it is a number below max, and the error callback hears of it.
    /// </summary>
    public static int GetRandomWeightedNumber(int min, int max, IReadOnlyDictionary<int, float> weights, Action<string>? onError)
    {
        List<int> tickets = [];
        foreach ((int number, float weight) in weights)
        {
            float share = weight * TicketsPerUnitOfWeight;
            if (number >= min && number <= max && share >= 1 && float.IsFinite(share))
                tickets.AddRange(Enumerable.Repeat(number, (int)share));
        }

        if (tickets.Count > 0)
            return tickets[ShowRandom.Between(0, tickets.Count)];

        onError.SafeInvoke($"Weights numbers are out of range [{min}, {max}]");
        return ShowRandom.Between(min, max);
    }

    /// <summary>Adds copies of the template at the end of the list, or destroys items there, until it has that many.</summary>
    public static void SetListItemInstancesExactCount<T>(List<T>? list, int count, T template, Transform parent)
        where T : Component
    {
        if (list is null)
            return;

        while (list.Count > Math.Max(count, 0))
        {
            T last = list[^1];
            list.RemoveAt(list.Count - 1);
            last.OrNull()?.SceneObject.Destroy();
        }

        while (list.Count < count)
        {
            T item = Templates.Copy(template, parent);
            list.Add(item);
            item.SceneObject.SetActive(true);
        }
    }

    /// <summary>Destroys all children at the end of the frame.</summary>
    public static void ClearTransform(Transform parent) => parent.DestroyChildren();

    /// <summary>_someName gives SomeName.</summary>
    public static string ConvertToSceneObjectName(string fieldName) => char.ToUpperInvariant(fieldName[1]) + fieldName[2..];

    /// <summary>Turns every written \n into a line break.</summary>
    public static string BreakLines(string text) => text.Replace("\\n", "\n", StringComparison.Ordinal);

    /// <summary>The factor may leave the range from 0 to 1.</summary>
    public static Vector3 Lerp(Vector3 a, Vector3 b, float factor) => a + ((b - a) * factor);
}
