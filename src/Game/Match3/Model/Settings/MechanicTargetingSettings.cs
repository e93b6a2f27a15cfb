/*
 * Copies a mechanic's targeting weights out of its config row, so later readers do not touch the
 * FlatBuffer again. The constructor turns the two keyed tables into dictionaries through ParseKeys
 * and takes the single weights over as they are.
 */
using FBConfig;
using Tilewind.Config;
using Tilewind.Core.Extensions;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Simulation.Targeting;

namespace Tilewind.Match3.Model.Settings;

/// <summary>The weights by which a mechanic picks its own target.</summary>
public sealed class MechanicTargetingSettings
{
    public MechanicTargetingSettings(MechanicTargetingConfig config)
    {
        TargetingWeightTable = ParseKeys<GeneralizedLayer>(config.WeightTable, config.WeightTableLength);
        GoalTypeRelatedWeights = ParseKeys<GoalType>(config.GoalWeightTable, config.GoalWeightTableLength);
        // Reads the dictionary filled two lines above, so it must stay after that assignment. The
        // value is taken once: a later change to the table does not reach it.
        FrameNearAnimalWeight = TargetingWeightTable.GetValueOrDefault(GeneralizedLayer.FrameNearAnimal);
        WeightUnderDropItem = config.WeightUnderDropItem;
        DropItemWeightDiminishStep = config.DropItemWeightDiminishStep;
        TntGoalWeight = config.TntGoalWeight;
        TukTukGoalWeight = config.TukTukGoalWeight;
    }

    public Dictionary<GeneralizedLayer, float> TargetingWeightTable { get; }

    public Dictionary<GoalType, float> GoalTypeRelatedWeights { get; }

    public float WeightUnderDropItem { get; }

    /// <summary>The weight that is subtracted for each row between a cell and the drop item above it.</summary>
    public float DropItemWeightDiminishStep { get; }

    public float TntGoalWeight { get; }

    public float TukTukGoalWeight { get; }

    /// <summary>0 when the table has none.</summary>
    public float FrameNearAnimalWeight { get; }

    private static Dictionary<TKey, float> ParseKeys<TKey>(Func<int, DictStringFloat?> accessor, int length)
        where TKey : struct, Enum
    {
        Dictionary<TKey, float> weights = [];
        // The indexer overwrites, so if two names parse to the same key, the later weight wins
        // instead of throwing.
        foreach ((string name, float weight) in FlatBufferHelper.ToDict(accessor, length))
            weights[name.TryParseToEnum<TKey>()] = weight;

        return weights;
    }
}
