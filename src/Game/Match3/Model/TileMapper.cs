/*
 * Answers questions about a tile's matchability and converts between asset, speciality and state.
 * The predicates are extension methods that accept null and return false for it. Conversions rely
 * on enum members sharing a name across types, with explicit switch arms where the names differ.
 * Default states are worked out once into a table indexed by speciality number, which
 * GetSpecialityDefaultState then reads.
 */
namespace Tilewind.Match3.Model;

/// <summary>Turns assets, specialities and states of tiles into one another.</summary>
public static partial class TileMapper
{
    /// <summary>
    /// Either flag alone blocks matching, so callers compare the masked state with zero, not with
    /// this whole value.
    /// </summary>
    private const TileState InTransitionNotMatchable = TileState.InTransition | TileState.NotMatchable;

    // By the speciality's number; numbers without a speciality hold null.
    private static readonly TileState?[] s_defaultStates = ListDefaultStates();

    public static bool IsSimple(this Tile? tile) =>
        tile is { Speciality: TileSpeciality.None, Kind: > TileKinds.None };

    public static bool IsMatchable(this Tile? tile) =>
        tile is { Kind: >= TileKinds.Green } && (tile.State & InTransitionNotMatchable) == 0;

    /// <summary>
    /// A colour bomb passes even in transition or marked NotMatchable; any other tile needs both
    /// flags clear. Unlike IsMatchable, the kind plays no part.
    /// </summary>
    public static bool IsSpecialMatchable(this Tile? tile) =>
        tile is not null && ((tile.State & InTransitionNotMatchable) == 0 || tile.Speciality == TileSpeciality.ColorBomb);

    /// <summary>The state that goes with the last layer counted by an armour parameter.</summary>
    public static TileState ParamToModState(TileParamEnum param) => param switch
    {
        TileParamEnum.ChainLayerCount => TileState.Chained,
        TileParamEnum.IceLayerCount => TileState.IceCube,
        TileParamEnum.VaseLayerCount => TileState.Vase,
        TileParamEnum.EggLayerCount => TileState.Egg,
        TileParamEnum.FlowerPotLayerCount => TileState.FlowerPot,
        _ => TileState.None,
    };

    /// <summary>The whole states of all mods that a state has.</summary>
    public static TileState UnwrapMods(TileState state, bool forSerialization) =>
        TileStateExtensions.JoinFullStatesOfMods(forSerialization ? state & ~TileState.MoneyBagMod : state);

    /// <summary>
    /// Looks up the speciality with the same name as the asset. An undefined asset number has no
    /// name, so parsing fails and the result is None.
    /// </summary>
    public static TileSpeciality GetAssetDefaultSpeciality(TileAsset asset) => asset switch
    {
        TileAsset.Undefined or TileAsset.Simple or TileAsset.Tnt => TileSpeciality.None,
        _ => Enum.TryParse(Enum.GetName(asset), out TileSpeciality speciality) ? speciality : TileSpeciality.None,
    };

    /// <summary>What to create for a booster.</summary>
    public static TileAsset GetBoosterAsset(TileSpeciality speciality) => speciality switch
    {
        TileSpeciality.RowBreaker => TileAsset.RowBreaker,
        TileSpeciality.ColumnBreaker => TileAsset.ColumnBreaker,
        TileSpeciality.Bomb => TileAsset.Bomb,
        TileSpeciality.ColorBomb => TileAsset.ColorBomb,
        TileSpeciality.Propeller => TileAsset.Propeller,
        _ => throw new ArgumentOutOfRangeException(nameof(speciality), speciality, null),
    };

    public static TileState GetSpecialityDefaultState(TileSpeciality speciality)
    {
        // The unsigned cast turns negative numbers into huge ones, so one comparison rejects both
        // ends. Gaps in the numbering hold null and fall through to the throw.
        if ((uint)speciality < (uint)s_defaultStates.Length && s_defaultStates[(int)speciality] is { } state)
            return state;

        throw new ArgumentOutOfRangeException(nameof(TileSpeciality), speciality, null);
    }

    private static TileState?[] ListDefaultStates()
    {
        // BigMonkey must keep the highest number, or the loop writes past the end and the type
        // fails to initialise.
        TileState?[] states = new TileState?[(int)TileSpeciality.BigMonkey + 1];
        foreach (TileSpeciality speciality in Enum.GetValues<TileSpeciality>())
        {
            // A new speciality needs a TileState member of the same name or its own arm here,
            // since Enum.Parse throws on an unknown name.
            states[(int)speciality] = speciality switch
            {
                TileSpeciality.BlinkingTile => TileState.Blinking,
                TileSpeciality.RowBreaker or TileSpeciality.ColumnBreaker => TileState.LineBreaker,
                _ => Enum.Parse<TileState>(speciality.ToString()),
            };
        }

        return states;
    }
}
