using Tilewind.Match3.Model.Goals;

namespace Tilewind.Match3.Model.Boards;

/// <summary>What the layers of a cell contribute to the goals that the assist watches.</summary>
public static class CellGoals
{
    private static readonly AssistPair s_petalSingleLayerAssistState = new(GoalType.Petal, 1);
    private static readonly AssistPair s_grassSingleLayerAssistState = new(GoalType.Backgrounds, 1);
    private static readonly AssistPair s_grassDoubleLayerAssistState = new(GoalType.Backgrounds, 2);

    /// <summary>Returns the amounts that the cell's own layers contribute to the goals that the assist watches.</summary>
    public static AssistPairs GetAssistState(this Cell cell)
    {
        AssistPairs pairs = default;
        if (cell.IsNoneOf(Cell.LayersUnderTile))
            return pairs;

        if (cell.IsPetal())
            pairs.Add(s_petalSingleLayerAssistState);

        if (cell.IsAnyOf(CellState.DestructibleWall))
            pairs.Add(new AssistPair(GoalType.Backgrounds, cell.GetDestructibleWallCount()));

        if (cell.IsAnyOf(CellState.BackOne))
            pairs.Add(s_grassSingleLayerAssistState);

        if (cell.IsAnyOf(CellState.BackDouble))
            pairs.Add(s_grassDoubleLayerAssistState);

        return pairs;
    }
}
