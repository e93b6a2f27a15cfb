using System.Globalization;

namespace Tilewind.LocalServer.Players;

/// <summary>
/// The computer players. None is stored: all about one follows from the seed, the player's number and the time.
/// </summary>
public sealed class Population(ulong seed)
{
    /// <summary>Where the digits of the player's number stand in an id.</summary>
    internal static readonly Range NumberInId = 22..32;

    private const int IdLength = 34;

    /// <summary>Any number that is not negative is a player.</summary>
    public ComputerPlayer this[int number] => new(this, number);

    /// <summary>A hash of a text that is the same in every run.</summary>
    public static ulong Hash(string text)
    {
        ulong hash = 14695981039346656037;
        foreach (char letter in text)
            hash = unchecked((hash ^ letter) * 1099511628211);

        return hash;
    }

    /// <summary>The computer player with that id; null for any other id.</summary>
    public ComputerPlayer? Find(string? id)
    {
        if (id?.Length != IdLength || !ulong.TryParse(id[NumberInId], NumberStyles.AllowHexSpecifier, null, out ulong digits))
            return null;

        ulong number = digits ^ NumberMask;
        return number <= int.MaxValue && this[(int)number] is var player && player.Id == id ? player : null;
    }

    /// <summary>Picks <paramref name="count"/> different players, always the same ones for the same key.</summary>
    public IEnumerable<ComputerPlayer> Pick(string key, int count)
    {
        const int mostPlayers = 1_000_000;
        int first = (int)(Roll(Hash(key)) % mostPlayers);
        return Enumerable.Range(first, count).Select(number => this[number]);
    }

    /// <summary>A random number that is always the same for the same values.</summary>
    public ulong Roll(params ReadOnlySpan<ulong> values)
    {
        ulong state = seed;
        foreach (ulong value in values)
            state = Mix(Mix(state) ^ value);

        return state;
    }

    /// <summary>Returns a deterministic value from 0 inclusive to 1 exclusive.</summary>
    public double Share(params ReadOnlySpan<ulong> values) => (Roll(values) >> 11) / (double)(1UL << 53);

    /// <summary>Keeps the ids of neighbouring numbers from all beginning with zeros.</summary>
    internal ulong NumberMask => Mix(seed) >> 24;

    /// <summary>The output step of SplitMix64.</summary>
    private static ulong Mix(ulong value)
    {
        unchecked
        {
            value += 0x9E3779B97F4A7C15;
            value = (value ^ (value >> 30)) * 0xBF58476D1CE4E5B9;
            value = (value ^ (value >> 27)) * 0x94D049BB133111EB;
            return value ^ (value >> 31);
        }
    }
}
