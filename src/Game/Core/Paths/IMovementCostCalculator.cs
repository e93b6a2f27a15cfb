/*
 * Prices a single step in the given direction; the search relies on costs that are not negative.
 */
namespace Tilewind.Core.Paths;

public interface IMovementCostCalculator<in T>
{
    long Calculate(T from, T to);
}
