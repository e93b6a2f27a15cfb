using Tilewind.Formats.Messages.Save;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Starting;

/// <summary>Offers ways back to play when no life is left.</summary>
public sealed class NoMoreLivesController : BaseModalsController<INoMoreLivesViewPresenter>
{
    private string _sourceLevelUid = "";
    private LevelState? _levelState;
    private Action? _onSuccess;
    private Action? _onHide;

    /// <param name="sourceLevelUid">The level that the player wanted to start; empty when the counter of lives was tapped.</param>
    /// <param name="levelState">What is saved of that level.</param>
    /// <param name="onSuccess">Runs when the modal hides and the player can play again.</param>
    /// <param name="onHide">Runs whenever the modal hides for good.</param>
    public void Setup(string sourceLevelUid, LevelState? levelState, Action? onSuccess, Action? onHide)
    {
        _sourceLevelUid = sourceLevelUid;
        _levelState = levelState;
        _onSuccess = onSuccess;
        _onHide = onHide;
    }
}
