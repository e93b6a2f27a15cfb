using Tilewind.App.Messages;
using Tilewind.Levels;
using Tilewind.Levels.Screens;

namespace Tilewind.DevTools.Boards;

/// <summary>Keeps the counter of the moves in the header up to date.</summary>
public sealed class StageMoves : Component
{
    private TurnsPanelController _panel = null!;

    public void Follow(BoardStage stage)
    {
        _panel = SceneObject.GetInChildren<TurnsPanelController>()!;
        _panel.Setup(stage.GameController.RemainingMoves);
        stage.Get<IEventDispatcher>().AddListener<RemainingMovesChanged>(Show);
    }

    private void Show(RemainingMovesChanged message) => _panel.Setup(message.Arg0);
}
