using Tilewind.App.Logging;
using Tilewind.Match3.Model;
using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Render.Layers;

/// <summary>What belongs to each layer of a tile, and which layers a tile has.</summary>
public static partial class TileLayerStateExtensions
{
    public const string PrefabFolder = "Prefabs/TileComponentPrefabs/";

    private const string MissingPrefab = "DummyTile";

    /// <summary>Every layer that has a bit, in the order of the bits.</summary>
    public static readonly IReadOnlyList<TileLayerState> All =
        [.. Enum.GetValues<TileLayerState>().Where(static state => state != TileLayerState.None)];

    /// <summary>The layer of a bit, which configuration rows give as a number.</summary>
    public static TileLayerState GetTileLayerFromInt(int val) => (TileLayerState)(1UL << val);

    /// <summary>True when the subject has all layers of the other, and that has any.</summary>
    public static bool DoesInclude(this TileLayerState subject, TileLayerState obj) => obj != 0 && (subject & obj) == obj;

    /// <summary>The place among the layers of a tile; lower ones lie further back.</summary>
    public static int ToSortOrder(this TileLayerState layerState)
    {
        if (s_facts.TryGetValue(layerState, out LayerFacts facts))
            return facts.Order;

        QzvDebug.LogError(LogCat.Match3, $"Order value not found for {layerState}");
        return 0;
    }

    /// <summary>The name of the template that draws the layer.</summary>
    public static string ToPrefabName(this TileLayerState layerState, bool noErrors)
    {
        if (s_facts.TryGetValue(layerState, out LayerFacts facts))
            return facts.PrefabName;

        if (noErrors)
            return "";

        QzvDebug.LogError(LogCat.Match3, $"Prefab name not found for {layerState}");
        return MissingPrefab;
    }

    public static string ToFullAssetPath(this TileLayerState layerState) =>
        PrefabFolder + layerState.ToPrefabName(noErrors: true);

    /// <summary>The effects that the layers may need; one can come twice.</summary>
    public static IEnumerable<FxType> ToFxTypes(this TileLayerState layerState) =>
        s_effects.Where(entry => (entry.Layers & layerState) != 0).SelectMany(static entry => entry.Effects);

    public static TileState ToModState(this TileLayerState layerState) => s_facts.GetValueOrDefault(layerState).ModState;

    public static GoalType ToGoalType(this TileLayerState layerState) => s_facts.GetValueOrDefault(layerState).GoalType;
}
