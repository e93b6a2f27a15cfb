/*
 * Makes a targeting row for each of four damage sources once, keyed by the source's name, which is
 * also the row's Uid.
 */
using FBConfig;
using Tilewind.Formats.Tables;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Simulation.Targeting;

namespace Tilewind.Benchmarks.Match3;

/// <summary>Targeting weights for propellers and similar mechanics. Every layer has one.</summary>
public static class TargetWeights
{
    /// <summary>
    /// Must stay above OfAllMechanics: static initialisers run in textual order, and the dictionary
    /// would otherwise be built from null.
    /// </summary>
    private static readonly DamageSource[] s_mechanics =
        [DamageSource.Propeller, DamageSource.PropellerCombo, DamageSource.Skunk, DamageSource.FireWorks];

    public static Dictionary<string, MechanicTargetingConfig> OfAllMechanics { get; } =
        s_mechanics.ToDictionary(static mechanic => mechanic.ToString(), static mechanic => MakeRow(mechanic.ToString()));

    private static MechanicTargetingConfig MakeRow(string uid)
    {
        // A layer's weight is its number modulo 7, so layer 9 weighs 2 and layer 7 weighs 0. Goals
        // weigh 10 each.
        MechanicTargetingConfigT row = new()
        {
            Uid = uid,
            WeightTable = [.. Enum.GetValues<GeneralizedLayer>().Select(static layer => Weigh($"{layer}", (int)layer % 7))],
            GoalWeightTable = [.. Enum.GetNames<GoalType>().Select(static goal => Weigh(goal, 10))],
            WeightUnderDropItem = 5,
            DropItemWeightDiminishStep = 0.5f,
            TntGoalWeight = 3,
            TukTukGoalWeight = 3,
        };
        return RowForm.Pack<MechanicTargetingConfig, MechanicTargetingConfigT>(row);
    }

    private static DictStringFloatT Weigh(string name, float weight) => new() { Key = name, Value = weight };
}
