/*
 * Answers questions about tile layers (draw order, template, effects, modifier, goal) and works
 * out which layers a tile has. The facts come from two sources that are merged when the type is
 * initialised: a handwritten table for layers that are not kinds of tiles, and a row for each tile
 * in TileCatalog. Two arrays built from the same sources lead the other way, from a speciality or
 * a state bit to a layer. Lookups of order, template, modifier and goal expect a single layer,
 * while the effect lists accept a mask of several.
 */
using System.Numerics;
using Tilewind.App.Logging;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Render.Layers;

/// <summary>Looks up the properties of tile layers, and the layers that a tile has.</summary>
public static class TileLayerStateExtensions
{
    /// <summary>
    /// Ends with a slash because ToFullAssetPath appends the template name directly.
    /// </summary>
    public const string PrefabFolder = "Prefabs/TileComponentPrefabs/";

    /// <summary>
    /// ToPrefabName returns this after logging an error, so a caller that did not ask for silence
    /// still gets a name.
    /// </summary>
    private const string MissingPrefab = "DummyTile";

    /// <summary>
    /// All six colours in one mask, so the Normal layer's goal has to be tested by bits and not by
    /// equality with one colour.
    /// </summary>
    private const GoalType ColorGoals =
        GoalType.Green | GoalType.Yellow | GoalType.Blue | GoalType.Red | GoalType.Purple | GoalType.Orange;

    /// <summary>Every layer that has a bit, in the order of the bits.</summary>
    public static readonly IReadOnlyList<TileLayerState> All =
        [.. Enum.GetValues<TileLayerState>().Where(static state => state != TileLayerState.None)];

    // The layers that are not kinds of tiles.
    private static readonly Dictionary<TileLayerState, LayerFacts> s_otherLayers = new()
    {
        [TileLayerState.Normal] = new(10, "TileInstance", Goal: ColorGoals),
        [TileLayerState.Undefined] = new(10, "TileInstance"),
        [TileLayerState.Chained] = new(120, "Chain", TileState.ChainMod, GoalType.Chains)
        {
            Effects = [FxType.ChainRemove],
            SharedEffects = [FxType.ChainSecondLayerRemove, FxType.ChainThirdLayerRemove],
        },
        [TileLayerState.IceCube] = new(121, "IceCube", TileState.IceCubeMod, GoalType.IceCubes)
        {
            Effects = [FxType.IceCubeRemoval],
            SharedEffects = [FxType.IceCubeSecondLayerRemove, FxType.IceCubeThirdLevelRemove],
        },
        [TileLayerState.Vase] = new(80, "Vase", TileState.VaseMod, GoalType.Vase)
        {
            Effects = [FxType.VaseDestroy],
            SharedEffects = [FxType.VaseSecondLayerRemove, FxType.VaseThirdLayerRemove],
        },
        [TileLayerState.Animal] = new(110, "Animal", TileState.AnimalMod, GoalType.Animal) { Effects = [FxType.AnimalRelease] },
        [TileLayerState.GameEventLabel] = new(105, "GameEventLabel", TileState.GameEventLabel),
        [TileLayerState.StealingHatLabel] = new(55, "ZozaHat", TileState.StealingHatLabel),
    };

    /// <summary>
    /// Must stay below s_otherLayers, which ListFacts copies: static initialisers run from top to
    /// bottom.
    /// </summary>
    private static readonly Dictionary<TileLayerState, LayerFacts> s_facts = ListFacts();

    // Indexed by speciality.
    private static readonly TileLayerState[] s_layerBySpeciality = ListLayersOfSpecialities();

    // Indexed by the bit of a tile's state.
    private static readonly TileLayerState[] s_layerByBit = ListLayersByBit();

    /// <summary>The layer of a bit, which configuration rows give as a number.</summary>
    public static TileLayerState GetTileLayerFromInt(int val) => (TileLayerState)(1UL << val);

    /// <summary>True when the subject has all layers of the other, and that has any.</summary>
    public static bool DoesInclude(this TileLayerState subject, TileLayerState obj) => obj != 0 && (subject & obj) == obj;

    /// <summary>The place among the layers of a tile; lower ones lie further back.</summary>
    public static int ToSortOrder(this TileLayerState layerState)
    {
        // The key is one exact layer. A mask such as Normal | Chained has no row and ends in the
        // error below.
        if (s_facts.TryGetValue(layerState, out LayerFacts? facts))
            return facts.Order;

        // Logs and carries on with 0, which sorts behind the 10 of the Normal layer, so a missing
        // row does not stop the drawing.
        QzvDebug.LogError(LogCat.Match3, $"Order value not found for {layerState}");
        return 0;
    }

    /// <summary>The name of the template that draws the layer.</summary>
    public static string ToPrefabName(this TileLayerState layerState, bool noErrors)
    {
        if (s_facts.TryGetValue(layerState, out LayerFacts? facts))
            return facts.Prefab;

        // Silent callers recognise an unknown layer by the empty name.
        if (noErrors)
            return "";

        QzvDebug.LogError(LogCat.Match3, $"Prefab name not found for {layerState}");
        return MissingPrefab;
    }

    /// <summary>
    /// Chained gives "Prefabs/TileComponentPrefabs/Chain". An unknown layer gives the folder alone,
    /// without an error.
    /// </summary>
    public static string ToFullAssetPath(this TileLayerState layerState) =>
        PrefabFolder + layerState.ToPrefabName(noErrors: true);

    /// <summary>Lists the effects to keep ready for each tile with the layers. One can come twice.</summary>
    public static IEnumerable<FxType> ToFxTypes(this TileLayerState layerState) =>
        GetFacts(layerState).SelectMany(static facts => facts.Effects);

    /// <summary>Lists every effect that the layers may need. One can come twice.</summary>
    public static IEnumerable<FxType> ToAllFxTypes(this TileLayerState layerState) =>
        GetFacts(layerState).SelectMany(static facts => facts.Effects.Concat(facts.SharedEffects));

    /// <summary>
    /// Takes a single layer; a mask of several, or a layer without a row, gives None. For some
    /// layers the answer differs from the catalog's modifier, see ModOf.
    /// </summary>
    public static TileState ToModState(this TileLayerState layerState) => s_facts.GetValueOrDefault(layerState)?.Mod ?? TileState.None;

    /// <summary>
    /// Also takes a single layer, and gives None for one without a goal or without a row.
    /// </summary>
    public static GoalType ToGoalType(this TileLayerState layerState) => s_facts.GetValueOrDefault(layerState)?.Goal ?? GoalType.None;

    /// <summary>The layer that a tile's speciality shows as.</summary>
    public static TileLayerState ToLayerState(this TileSpeciality speciality)
    {
        // The cast to uint turns a negative value into a huge one, -1 into 4294967295, so one
        // comparison rejects both ends of the range. An entry of None marks a number that no
        // catalog tile uses, and it leads to the same exception.
        if ((uint)speciality < (uint)s_layerBySpeciality.Length
            && s_layerBySpeciality[(int)speciality] is var layer and not TileLayerState.None)
            return layer;

        throw new ArgumentOutOfRangeException(nameof(speciality), speciality, "No layer shows this speciality");
    }

    /// <summary>The layers that a tile's state adds.</summary>
    public static TileLayerState ToLayerState(this TileState state)
    {
        // Clears the lowest set bit in each round, so binary 110 reads entry 1, then entry 2, and
        // stops. Bits without a layer read None and add nothing.
        TileLayerState layers = TileLayerState.None;
        for (ulong left = (ulong)state; left != 0; left &= left - 1)
            layers |= s_layerByBit[BitOperations.TrailingZeroCount(left)];

        return layers;
    }

    /// <summary>
    /// Throws when the catalog has no tile of this speciality, so the result holds at least one
    /// layer.
    /// </summary>
    public static TileLayerState TileToLayerState(this Tile tile) => tile.Speciality.ToLayerState() | tile.State.ToLayerState();

    /// <summary>
    /// None stands for a missing tile only, since an existing one has the layer of its speciality.
    /// </summary>
    public static TileLayerState ToLayerState(this Tile? tile) => tile?.TileToLayerState() ?? TileLayerState.None;

    /// <summary>How many hits a propeller spends on the tile.</summary>
    public static int ToPropellerHitPointsCount(this Tile tile) => tile.TileToLayerState() switch
    {
        TileLayerState.Sticker or TileLayerState.Frame or TileLayerState.ColorCrate or TileLayerState.Watermelon
            or TileLayerState.Sheep or TileLayerState.Hen or TileLayerState.Mole or TileLayerState.Squid
            or TileLayerState.Bowling or TileLayerState.Bush or TileLayerState.Soda or TileLayerState.Safe
            or TileLayerState.IceBar or TileLayerState.DynamiteBox or TileLayerState.GiantPinata
            or TileLayerState.MetalBar or TileLayerState.Shelf or TileLayerState.JellyFish
            or TileLayerState.GoldenScarab or TileLayerState.TukTuk or TileLayerState.FireWorks
            or TileLayerState.SlotMachine => tile.GetParam(TileParamEnum.AdjacentHp),
        TileLayerState.Chained => tile.GetParam(TileParamEnum.ChainLayerCount),
        TileLayerState.IceCube => tile.GetParam(TileParamEnum.IceLayerCount),
        TileLayerState.Vase => tile.GetParam(TileParamEnum.VaseLayerCount),
        TileLayerState.Egg => tile.GetParam(TileParamEnum.EggLayerCount),
        TileLayerState.FlowerPot => tile.GetParam(TileParamEnum.FlowerPotLayerCount),
        _ => tile.Kind.IsColored() ? 0 : 1,
    };

    /// <summary>
    /// Takes the larger count and does not add them: ivy of 1 over a tile of 3 gives 3. An empty
    /// cell has only its ivy count.
    /// </summary>
    public static int ToPropellerHitPointsCount(this Cell cell) =>
        Math.Max(cell.IvyCount, cell.Tile?.ToPropellerHitPointsCount() ?? 0);

    /// <summary>
    /// Tests each known layer against the mask, in the order of All, and runs only when the result
    /// is enumerated. Each value in All needs a row in s_facts, or the lookup throws once a mask
    /// contains that layer.
    /// </summary>
    private static IEnumerable<LayerFacts> GetFacts(TileLayerState layers) =>
        All.Where(layer => (layers & layer) != 0).Select(static layer => s_facts[layer]);

    private static Dictionary<TileLayerState, LayerFacts> ListFacts()
    {
        // Works on a copy, because ListLayersByBit later reads s_otherLayers and expects only the
        // handwritten rows in it.
        Dictionary<TileLayerState, LayerFacts> facts = new(s_otherLayers);
        foreach (TileDefinition tile in TileCatalog.All)
        {
            // TryAdd keeps the row that came first: a handwritten row wins over a catalog tile
            // with the same layer, and among tiles that share a layer the first one counts.
            facts.TryAdd(LayerOf(tile), new LayerFacts(tile.Order, tile.Prefab, ModOf(tile), tile.Goal)
            {
                Effects = tile.Effects,
                SharedEffects = tile.SharedEffects,
            });
        }

        return facts;
    }

    private static TileLayerState[] ListLayersOfSpecialities()
    {
        // One longer than the highest number, so that number is itself an index: a highest
        // speciality of 5 needs 6 entries. Numbers in between that no tile uses stay None.
        var layers = new TileLayerState[TileCatalog.All.Max(static tile => (int)tile.Speciality) + 1];
        foreach (TileDefinition tile in TileCatalog.All)
            layers[(int)tile.Speciality] = LayerOf(tile);

        return layers;
    }

    /// <summary>
    /// The catalog gives the layer as text, which must match the name of an enum member, including
    /// its case. A wrong name throws while the static fields are filled, which makes the whole
    /// class unusable.
    /// </summary>
    private static TileLayerState LayerOf(TileDefinition tile) => Enum.Parse<TileLayerState>(tile.Layer);

    // Three layers go with another modifier than their tile has.
    private static TileState ModOf(TileDefinition tile) => tile.Speciality switch
    {
        TileSpeciality.Pinata => TileState.PenguinMod,
        TileSpeciality.Hive => TileState.BeeMod,
        TileSpeciality.GiantPinata => TileState.None,
        _ => tile.Mod,
    };

    /// <summary>
    /// Reads tile.Mod and not ModOf, so the exceptions listed there affect ToModState but not which
    /// layer a state bit shows. Catalog tiles come second and replace a handwritten layer that uses
    /// the same bit.
    /// </summary>
    private static TileLayerState[] ListLayersByBit()
    {
        var layers = new TileLayerState[64];
        foreach ((TileLayerState layer, LayerFacts facts) in s_otherLayers)
            Set(facts.Mod, layer);

        // Only the watermelon itself shows its layer.
        foreach (TileDefinition tile in TileCatalog.All.Where(static tile => tile.Speciality != TileSpeciality.Watermelon))
            Set(tile.Mod, LayerOf(tile));

        return layers;

        void Set(TileState mod, TileLayerState layer)
        {
            // A layer without a modifier has no bit to stand under: the trailing zero count of 0
            // is 64, past the last index.
            if (mod != TileState.None)
                layers[BitOperations.TrailingZeroCount((ulong)mod)] = layer;
        }
    }

    /// <summary>
    /// What is known about one layer. Rows that leave out Mod or Goal get None, the same answer as
    /// for a layer without a row.
    /// </summary>
    private sealed record LayerFacts(
        int Order,
        string Prefab,
        TileState Mod = TileState.None,
        GoalType Goal = GoalType.None)
    {
        /// <summary>
        /// Empty and not null by default, so the effect lists can be joined without checks.
        /// </summary>
        public FxType[] Effects { get; init; } = [];

        /// <summary>
        /// Left out by ToFxTypes and added only by ToAllFxTypes, so these are not counted for each
        /// tile.
        /// </summary>
        public FxType[] SharedEffects { get; init; } = [];
    }
}
