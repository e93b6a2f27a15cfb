namespace Tilewind.Core.Extensions;

public static class ListDictionaryExtensions
{
    /// <summary>Gives every key without a list a new, empty one.</summary>
    public static void ReplaceNullsInListsDict<TKey, TValue>(this IDictionary<TKey, List<TValue>> dictionary)
    {
        foreach (TKey key in dictionary.Where(pair => pair.Value is null).Select(pair => pair.Key).ToArray())
            dictionary[key] = [];
    }
}
