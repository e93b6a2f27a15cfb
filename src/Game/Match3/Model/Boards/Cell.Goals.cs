using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Boards;

// The cell's contribution to the assist state.
public sealed partial class Cell
{
    private static readonly AssistPair s_petalSingleLayerAssistState = new(GoalType.Petal, 1);
    private static readonly AssistPair s_grassSingleLayerAssistState = new(GoalType.Backgrounds, 1);
    private static readonly AssistPair s_grassDoubleLayerAssistState = new(GoalType.Backgrounds, 2);

    /// <summary>Returns the amounts that the cell's own layers contribute to the goals that the assist watches.</summary>
    public AssistPairs GetAssistState()
    {
        AssistPairs pairs = default;
        if (IsNoneOf(LayersUnderTile))
            return pairs;

        if (IsPetal())
            pairs.Add(s_petalSingleLayerAssistState);

        if (IsAnyOf(CellState.DestructibleWall))
            pairs.Add(new AssistPair(GoalType.Backgrounds, GetDestructibleWallCount()));

        if (IsAnyOf(CellState.BackOne))
            pairs.Add(s_grassSingleLayerAssistState);

        if (IsAnyOf(CellState.BackDouble))
            pairs.Add(s_grassDoubleLayerAssistState);

        return pairs;
    }
}
