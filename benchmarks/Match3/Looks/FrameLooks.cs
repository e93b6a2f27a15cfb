using Engine.Scene;
using Tilewind.DevTools.Boards;
using Tilewind.Levels.Goals;
using Tilewind.Levels.Screens;

namespace Tilewind.Benchmarks.Match3.Looks;

/// <summary>Looks at every frame of a game, and collects what the player sees wrongly between two rests of the board.</summary>
internal sealed class FrameLooks : Component
{
    private IFrameLook[] _looks = [];

    /// <summary>What was found so far.</summary>
    public List<string> Found { get; } = [];

    public void Follow(BoardStage board, GoalResourcesPanel goals, TurnsPanelController moves) => _looks =
    [
        new CellLook(board), new TileLook(board), new GoalLook(board, goals), new MovesLook(board, moves), new DimLook(board),
    ];

    protected override void OnLateFrame()
    {
        foreach (IFrameLook look in _looks)
            look.Look(Found);
    }
}
