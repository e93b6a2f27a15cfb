/*
 * Passes one reward type to the grid's slot machine reward holder, in the same way whether the
 * action is played or completed; it shows nothing itself and does not block other actions.
 */
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Tiles;
using Tilewind.Match3.Render.Playback;

namespace Tilewind.Match3.Actions.Obstacles;

/// <summary>Counts what a slot machine will give.</summary>
public sealed class ActionUpdateSlotRewards(SlotMachineRewardType slotMachineRewardType) : Match3ActionBase
{
    public override bool ShouldBlockOtherActions() => false;

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy) => ModifyGrid(grid);

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy) => ModifyGrid(grid);

    private void ModifyGrid(Grid grid) => grid.UpdateSlotMachineRewardHolder(slotMachineRewardType);
}
