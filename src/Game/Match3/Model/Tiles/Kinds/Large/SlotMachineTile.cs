/*
 * Picks a booster and its amount by weight, stores them as tile parameters and counts down to the
 * break. TryApplyAdjacentDamage calls DrawOutcome until an outcome other than None is stored, then
 * takes the hit. DrawOutcome gets the reward from DetermineAndSetSlotMachineOutcome, which leaves
 * out rewards at the level's limit, and turns it into an asset with GetSlotMachineOutcomeState.
 * The reward counts belong to the grid, so one machine's draw can narrow the next one's choice.
 */
using FBConfig;
using Tilewind.Match3.Actions.Obstacles;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

/// <summary>Draws its outcome, some boosters of one kind, at the first hit and releases them when it breaks.</summary>
public sealed class SlotMachineTile(TileSeed seed) : Tile(seed, TileSpeciality.SlotMachine)
{
    /// <summary>
    /// The value also marks an untouched machine in CanBeDamagedBy, so a machine set up with other
    /// hit points would skip that check.
    /// </summary>
    public const int SlotMachineHp = 4;

    public override bool ShouldDelaySimulationOnReaction => true;

    // Before the draw the parameter is missing or holds None.
    private bool IsOutcomeDrawn => HasParam(TileParamEnum.SlotMachineOutcome)
        && GetParam(TileParamEnum.SlotMachineOutcome) != (int)SlotMachineRewardType.None;

    /// <summary>The booster of a reward; a line breaker's direction is drawn.</summary>
    public static TileAsset GetSlotMachineOutcomeState(SlotMachineRewardType slotMachineOutcome) =>
        slotMachineOutcome switch
        {
            SlotMachineRewardType.Propeller => TileAsset.Propeller,
            SlotMachineRewardType.LineBreaker => RandomSystem.Next() > 0.5f ? TileAsset.RowBreaker : TileAsset.ColumnBreaker,
            SlotMachineRewardType.Bomb => TileAsset.Bomb,
            SlotMachineRewardType.ColorBomb => TileAsset.ColorBomb,
            SlotMachineRewardType.None => TileAsset.Undefined,
            _ => throw new ArgumentOutOfRangeException(
                nameof(slotMachineOutcome),
                $"<color=red>Unexpected Outcome in SlotMachine Mechanic '{slotMachineOutcome}'</color>"),
        };

    /// <summary>Draws a reward that the level may still give, and counts it on the board.</summary>
    public static (SlotMachineRewardType Reward, int Count) DetermineAndSetSlotMachineOutcome(
        Grid grid,
        M3Settings m3Settings,
        SlotMachineConfiguration? slotMachineConfiguration)
    {
        List<SlotMachineRewardType> rewards = [];
        List<float> weights = [];
        // A missing configuration acts like an empty one and leads to None with a count of 0.
        OrderedDictionary<SlotMachineRewardType, SlotMachineOutcomeConfig> rows =
            slotMachineConfiguration?.RewardConfigurations ?? [];

        foreach ((SlotMachineRewardType candidate, SlotMachineOutcomeConfig row) in rows)
        {
            // With a limit of 2, a reward already counted twice is left out, and its weight no
            // longer enters the total.
            if (grid.GetSlotMachineRewardCount(candidate) >= m3Settings.SlotMachineMaxSameSpawnsPerLevel)
                continue;

            rewards.Add(candidate);
            weights.Add(row.Weight);
        }

        // The level has already given every reward as often as it may.
        if (rewards.Count == 0)
            return (SlotMachineRewardType.None, 0);

        SlotMachineRewardType reward = GetWeightedRandomOutcome(rewards, weights);
        grid.UpdateSlotMachineRewardHolder(reward);
        return (reward, rows[reward].Count);
    }

    public static SlotMachineRewardType GetWeightedRandomOutcome(List<SlotMachineRewardType> outcomes, List<float> weights)
    {
        if (outcomes.Count != weights.Count)
            M3Debug.LogError("Outcomes and weights arrays must have the same length.");

        float total = 0;
        foreach (float weight in weights)
            total += weight;

        // With weights 1 and 3 and a random 0.5 the rest is 2: not below 1, so it drops to 1,
        // which is below 3, and the second outcome wins.
        float rest = total * RandomSystem.Next();
        for (int i = 0; i < Math.Min(outcomes.Count, weights.Count); i++)
        {
            if (rest < weights[i])
                return outcomes[i];

            rest -= weights[i];
        }

        // Reached when rounding leaves a rest or all weights are 0. The list must not be empty,
        // which DetermineAndSetSlotMachineOutcome checks before it calls.
        return outcomes[^1];
    }

    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.SlotMachine, GetParam(TileParamEnum.AdjacentHp)));

    /// <summary>Only a booster starts the machine.</summary>
    public override bool CanBeDamagedBy(
        DamageSource damageSource,
        TileKinds damageTileKind,
        DamageSource totalAllowedDamageSource)
    {
        // After the first hit the points are below the full value, and these sources go on to the
        // base check.
        if (GetParam(TileParamEnum.AdjacentHp) == SlotMachineHp
            && damageSource.IsAnyOf(DamageSource.AdjacentGeneral | DamageSource.RemoveColorTiles))
            return false;

        return base.CanBeDamagedBy(damageSource, damageTileKind, totalAllowedDamageSource);
    }

    public override bool TryApplyAdjacentDamage(SimulationContext simulationContext, HitContext hitContext)
    {
        if (GetParam(TileParamEnum.AdjacentHp) < 1)
            return false;

        // The draw comes before the countdown, so that the boosters are stored if this hit is the
        // last. A None result is drawn again at the next hit.
        if (!IsOutcomeDrawn)
            DrawOutcome(simulationContext, hitContext);

        return CountDownAdjacentHits(simulationContext, hitContext);
    }

    private void DrawOutcome(SimulationContext simulationContext, HitContext hitContext)
    {
        M3Settings settings = simulationContext.InputParams.Settings;
        (SlotMachineRewardType reward, int count) =
            DetermineAndSetSlotMachineOutcome(simulationContext.Grid, settings, settings.SlotMachineConfiguration);
        // Converted once and stored, so a line breaker keeps the direction it was given here.
        TileAsset booster = GetSlotMachineOutcomeState(reward);

        simulationContext.Handler.AddAction(new ActionUpdateSlotRewards(reward));
        Change(
            simulationContext,
            hitContext.Cell.Coords,
            hitContext.Hit.GetHitParams(),
            [
                (TileParamEnum.SlotMachineOutcome, (int)reward),
                (TileParamEnum.TileToSpawnFromReaction, (int)booster),
                (TileParamEnum.TileCreateCountForReaction, count),
            ]);
    }
}
