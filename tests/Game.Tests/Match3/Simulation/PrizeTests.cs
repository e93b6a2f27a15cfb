/*
 * Checks three sources of prizes: assets packed into one number, the tiles a hen creates, and slot
 * machine draws. The tests call the tile classes directly, without running a simulation.
 */
using FBConfig;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Model.Tiles.Kinds.Large;
using Tilewind.Match3.Simulation;

namespace Tilewind.Tests.Match3.Simulation;

public class PrizeTests
{
    [Fact]
    public void Several_assets_fit_into_one_number()
    {
        List<TileAsset> prize = [TileAsset.Bomb, TileAsset.Propeller];

        Assert.Equal(0x0524, GiantPinataTile.PackTileAssetsDynamic(prize));
        // Unpacking is told how many assets to read and must return them in their packed order; a
        // count of 0 gives an empty list.
        Assert.Equal(prize, GiantPinataTile.UnpackTileAssetsDynamic(0x0524, 2));
        Assert.Empty(GiantPinataTile.UnpackTileAssetsDynamic(0, 0));
    }

    [Fact]
    public void Hens_hatch_three_chickens_of_different_looks()
    {
        Cell cell = new(Coords.Zero);
        Tile hen = TileFactory.CreateTile(1, TileAsset.Hen, TileOrigin.Default, TileKinds.None, null);

        int[] looks = [.. Enumerable.Range(0, 4)
            .Select(i => hen.CreateTileFromReaction(i, cell, i).Tile!.GetParam(TileParamEnum.Skin))];

        // The look follows the index up to 2, and index 3 gets 2 again rather than a fourth look.
        Assert.Equal([0, 1, 2, 2], looks);
    }

    [Fact]
    public void Slot_machines_without_any_reward_left_give_nothing()
    {
        Grid grid = Boards.Of(".");
        SlotMachineConfiguration rewards = new(new Dictionary<string, SlotMachineOutcomeConfig> { ["Bomb"] = default });
        RandomSystem.Reset(1);

        // The draws share one grid, one reward table and one seeded random sequence, so their
        // order matters. The third must answer None instead of failing.
        SlotMachineRewardType[] drawn = [.. Enumerable.Range(0, 3)
            .Select(_ => SlotMachineTile.DetermineAndSetSlotMachineOutcome(grid, new M3Settings(), rewards).Reward)];

        Assert.Equal([SlotMachineRewardType.Bomb, SlotMachineRewardType.Bomb, SlotMachineRewardType.None], drawn);
    }
}
