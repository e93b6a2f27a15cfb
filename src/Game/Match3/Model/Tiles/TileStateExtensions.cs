using System.Collections.Frozen;
using System.Collections.Immutable;
using System.Diagnostics.CodeAnalysis;
using System.Numerics;

namespace Tilewind.Match3.Model.Tiles;

public static class TileStateExtensions
{
    /// <summary>Every mod bit but that of metal bars.</summary>
    public const TileState BlockerState = (TileState)0xFF7FCF07C03FFB;

    /// <summary>The mods that bring a whole state with them, and that state.</summary>
    public static readonly FrozenDictionary<TileState, TileState> ModFullStates = ListFullStates();

    /// <summary>The mods that bring a whole state with them, in the order in which statistics report them.</summary>
    public static readonly ImmutableArray<TileState> ModStates =
    [
        .. ModFullStates.Keys.Order().OrderBy(static mod => mod == TileState.MetalBarMod ? TileState.IceBarMod : mod),
    ];

    // Indexed by bit number for speed, because states change with every hit.
    private static readonly TileState[] s_fullStatesByBit = ListFullStatesByBit();

    public static bool IsBlockerState(this TileState state) => (state & BlockerState) != 0;

    public static bool IsNull([NotNullWhen(false)] this Tile? tile) => tile is null;

    /// <summary>Returns the full state of a single modifier; none for other bits and for several at once.</summary>
    internal static TileState GetFullStateOfMod(TileState mod) =>
        BitOperations.IsPow2((ulong)mod) ? s_fullStatesByBit[BitOperations.TrailingZeroCount((ulong)mod)] : TileState.None;

    internal static TileState JoinFullStatesOfMods(TileState state)
    {
        TileState full = TileState.None;
        for (ulong rest = (ulong)state; rest != 0; rest &= rest - 1)
            full |= s_fullStatesByBit[BitOperations.TrailingZeroCount(rest)];

        return full;
    }

    private static FrozenDictionary<TileState, TileState> ListFullStates()
    {
        Dictionary<TileState, TileState> states = new()
        {
            [TileState.ChainMod] = TileState.Chained,
            [TileState.IceCubeMod] = TileState.IceCube,
            [TileState.AnimalMod] = TileState.AnimalMod,
            [TileState.VaseMod] = TileState.Vase,
        };

        foreach (TileDefinition tile in TileCatalog.All)
        {
            if (tile.Mod != TileState.None && !tile.Has(TileTraits.BareModifier))
                states.Add(tile.Mod, tile.State);
        }

        return states.ToFrozenDictionary();
    }

    private static TileState[] ListFullStatesByBit()
    {
        TileState[] states = new TileState[64];
        foreach ((TileState mod, TileState full) in ModFullStates)
            states[BitOperations.TrailingZeroCount((ulong)mod)] = full;

        return states;
    }
}
