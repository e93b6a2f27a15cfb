/*
 * Chooses a set of boosters at random, keeps it in two tile parameters and creates the tiles from
 * them later. TryApplyAdjacentDamage calls DrawPrize while TileCreateCountForReaction is 0, then
 * passes the hit to LayeredTile. DrawPrize packs the result of GetWeightedRandomOutcome into
 * TileToSpawnFromReaction and stores its size beside it; CreateTileFromReaction needs both to
 * unpack the entry at its index.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Hits;

namespace Tilewind.Match3.Model.Tiles.Kinds.Large;

/// <summary>Draws its prize, up to four boosters, at the first hit and releases it when it breaks.</summary>
public sealed class GiantPinataTile(TileSeed seed) : LayeredTile(seed, TileSpeciality.GiantPinata)
{
    /// <summary>
    /// Four assets of eight bits fill the 32 bits of an int, so a larger limit would push the first
    /// ones out.
    /// </summary>
    public const int MaxSpawnCount = 4;

    private const int BitsPerAsset = 8;

    /// <summary>The booster of a reward; a line breaker's direction is drawn.</summary>
    public static TileAsset ConvertGiantPinataRewardType(GiantPinataRewardType giantMachineOutcome) =>
        giantMachineOutcome switch
        {
            GiantPinataRewardType.Propeller => TileAsset.Propeller,
            GiantPinataRewardType.LineBreaker => RandomSystem.Next() > 0.5f ? TileAsset.RowBreaker : TileAsset.ColumnBreaker,
            GiantPinataRewardType.Bomb => TileAsset.Bomb,
            GiantPinataRewardType.ColorBomb => TileAsset.ColorBomb,
            GiantPinataRewardType.None => TileAsset.Undefined,
            _ => throw new ArgumentOutOfRangeException(
                nameof(giantMachineOutcome),
                $"<color=red>Unexpected Outcome in GiantPinata Mechanic '{giantMachineOutcome}'</color>"),
        };

    /// <summary>Draws the prize.</summary>
    public static List<TileAsset> GetWeightedRandomOutcome(GiantPinataConfiguration configuration)
    {
        int slots = Math.Min(configuration.MaxSpawnCount, MaxSpawnCount);
        // Draws without repeats remove rows, so they work on a copy; otherwise the configuration
        // would lose its rewards for later draws.
        OrderedDictionary<GiantPinataRewardType, float> rewards = configuration.AllowSameType
            ? configuration.RewardConfigurations
            : new(configuration.RewardConfigurations);

        List<TileAsset> prize = new(MaxSpawnCount);
        while (prize.Count < slots && rewards.Count > 0)
        {
            GiantPinataRewardType reward = Draw(rewards);
            prize.Add(ConvertGiantPinataRewardType(reward));
            if (!configuration.AllowSameType)
                rewards.Remove(reward);
        }

        return prize;
    }

    /// <summary>Packs the assets into one byte each, the first in the highest byte.</summary>
    public static int PackTileAssetsDynamic(List<TileAsset> assets)
    {
        int packed = 0;
        // Assets 3 and 7 give 3 * 256 + 7 = 775. An asset value above 255 would lose its high bits
        // in the cast.
        foreach (TileAsset asset in assets)
            packed = (packed << BitsPerAsset) | (byte)asset;

        return packed;
    }

    /// <summary>
    /// The count must be the one that was packed, as the integer alone doesn't show it: 775 with
    /// count 2 gives 3, then 7.
    /// </summary>
    public static List<TileAsset> UnpackTileAssetsDynamic(int packed, int count)
    {
        List<TileAsset> assets = new(MaxSpawnCount);
        // The byte cast drops the higher assets and the sign bits of the shift.
        for (int i = count - 1; i >= 0; i--)
            assets.Add((TileAsset)(byte)(packed >> (BitsPerAsset * i)));

        return assets;
    }

    public override AssistPairs GetAssistState() =>
        new(new AssistPair(GoalType.GiantPinata, GetParam(TileParamEnum.AdjacentHp)));

    public override bool TryApplyAdjacentDamage(SimulationContext simulationContext, HitContext hitContext)
    {
        if (GetParam(TileParamEnum.AdjacentHp) < 1)
            return false;

        // The draw comes before the damage, so that the prize is in place if this hit breaks the
        // tile.
        if (GetParam(TileParamEnum.TileCreateCountForReaction) == 0)
            DrawPrize(simulationContext, hitContext);

        return base.TryApplyAdjacentDamage(simulationContext, hitContext);
    }

    public override (Tile? Tile, TileAsset Asset, GoalType Goal) CreateTileFromReaction(int id, Cell cell, int index)
    {
        TileAsset asset = UnpackTileAssetsDynamic(
            GetParam(TileParamEnum.TileToSpawnFromReaction),
            GetParam(TileParamEnum.TileCreateCountForReaction))[index];
        TileOrigin itsOrigin = new(Creator.Item, cell);
        return (TileFactory.CreateTileByAsset(id, asset, itsOrigin, TileKinds.None, null), asset, GoalType.None);
    }

    private static GiantPinataRewardType Draw(OrderedDictionary<GiantPinataRewardType, float> rewards)
    {
        float total = 0;
        foreach ((GiantPinataRewardType _, float weight) in rewards)
            total += weight;

        // The first row whose running sum reaches the target wins. With weights 1 and 3 and a
        // random 0.5 the target is 2, so the second row wins at sum 4.
        float target = total * RandomSystem.Next();
        float sum = 0;
        foreach ((GiantPinataRewardType reward, float weight) in rewards)
        {
            sum += weight;
            if (sum < target)
                continue;

            if (reward != GiantPinataRewardType.None)
                return reward;

            // A None result is replaced by a pick by index among the rows, which ignores the
            // weights and may land on None again.
            break;
        }

        return rewards.GetAt(RandomSystem.Next(rewards.Count)).Key;
    }

    private void DrawPrize(SimulationContext simulationContext, HitContext hitContext)
    {
        // Without a configuration the count stays 0, so the next hit tries again.
        if (simulationContext.InputParams.Settings.GiantPinataConfiguration is not { } configuration)
            return;

        List<TileAsset> prize = GetWeightedRandomOutcome(configuration);
        Change(
            simulationContext,
            hitContext.Cell.Coords,
            hitContext.Hit.GetHitParams(),
            [
                (TileParamEnum.TileToSpawnFromReaction, PackTileAssetsDynamic(prize)),
                (TileParamEnum.TileCreateCountForReaction, prize.Count),
            ]);
    }
}
