using Tilewind.Match3.Model.Goals;
using Tilewind.Match3.Model.Tiles;

namespace Tilewind.Match3.Model.Boards;

// What the cell contributes to the assist state.
public sealed partial class Cell
{
    private static readonly AssistPair PetalSingleLayerAssistState = new(GoalType.Petal, 1);
    private static readonly AssistPair GrassSingleLayerAssistState = new(GoalType.Backgrounds, 1);
    private static readonly AssistPair GrassDoubleLayerAssistState = new(GoalType.Backgrounds, 2);

    /// <summary>What the cell's own layers count for the goals that the assist watches.</summary>
    public AssistPairs GetAssistState()
    {
        AssistPairs pairs = default;
        if (IsNoneOf(LayersUnderTile))
            return pairs;

        if (IsPetal())
            pairs.Add(PetalSingleLayerAssistState);

        if (IsAnyOf(CellState.DestructibleWall))
            pairs.Add(new AssistPair(GoalType.Backgrounds, GetDestructibleWallCount()));

        if (IsAnyOf(CellState.BackOne))
            pairs.Add(GrassSingleLayerAssistState);

        if (IsAnyOf(CellState.BackDouble))
            pairs.Add(GrassDoubleLayerAssistState);

        return pairs;
    }
}
