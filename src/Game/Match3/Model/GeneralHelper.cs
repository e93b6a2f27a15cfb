using System.Diagnostics.CodeAnalysis;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation;

namespace Tilewind.Match3.Model;

/// <summary>Random picks and shuffles that use the simulation's generator, so that a seed reproduces a move.</summary>
public static class GeneralHelper
{
    /// <summary>
    /// Picks an element with one draw of the simulation's generator. An empty list gives the default value without a draw.
    /// </summary>
    public static T? DeterministicRandomInSelf<T>(this List<T> collection) =>
        collection.Count == 0 ? default : collection[RandomSystem.Next(0, collection.Count)];

    /// <inheritdoc cref="DeterministicRandomInSelf{T}(List{T})"/>
    public static T? DeterministicRandomInSelf<T>(this IReadOnlyCollection<T> collection)
    {
        if (collection.Count == 0)
            return default;

        int index = RandomSystem.Next(0, collection.Count);
        return collection is IReadOnlyList<T> list ? list[index] : collection.ElementAt(index);
    }

    /// <summary>Swaps every element with any of the list, one draw each: the order of draws is part of a replay.</summary>
    public static void DeterministicShuffle<T>(this IList<T> list)
    {
        for (int index = 0; index < list.Count; index++)
        {
            int other = (int)RandomSystem.Range(0, list.Count);
            (list[other], list[index]) = (list[index], list[other]);
        }
    }

    /// <summary>Shuffles a range of an array. <paramref name="to"/> is exclusive.</summary>
    public static void DeterministicShuffle<T>(this T[] array, int from, int to)
    {
        for (int i = from; i < to; i++)
        {
            int other = from + (int)RandomSystem.Range(0, to - from);
            (array[i], array[other]) = (array[other], array[i]);
        }
    }

    public static bool NotNullOrEmpty<T>([NotNullWhen(true)] this IReadOnlyCollection<T>? collection) =>
        collection is { Count: > 0 };

    /// <summary>The name of the constant that has the value, or null.</summary>
    public static string? ToString<T>(T value)
        where T : struct, Enum
        => Enum.GetName(value);

    /// <summary>The names of all causes of a hit.</summary>
    public static string ToString(DamageSource value) => value.ToString();

    /// <summary>A log tag in its own colour; other texts come back unchanged.</summary>
    public static string Paint(this string systemTag)
    {
        string? color = systemTag switch
        {
            "[AutoBruteSystem]" => "maroon",
            "[GravitySystem.Swap]" => "#878768ff",
            "[PlaySimulationSystem]" => "yellow",
            "[AssistSystem.UndefinedTiles]" => "teal",
            "[GravitySystem]" => "olive",
            "[RandomSystem]" => "cyan",
            "[SpecialTileSystem]" => "blue",
            "[RestrictSettledTilesSystem]" => "magenta",
            "[RestrictCellsForSpecificSpawnerSystem]" => "green",
            "[GridController]" => "lime",
            _ => null,
        };

        return color is null ? systemTag : Paint(systemTag, color);
    }

    public static string Paint(string text, string colorName) => $"<color={colorName}>{text}</color>";
}
