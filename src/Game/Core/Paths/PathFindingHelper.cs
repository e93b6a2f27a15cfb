/*
 * Picks a random element, or gives the default for an empty list, null for a class.
 */
namespace Tilewind.Core.Paths;

public static class PathFindingHelper
{
    public static T? GetRandom<T>(IReadOnlyList<T> list) =>
        list.Count == 0 ? default : list[ShowRandom.Between(0, list.Count)];
}
