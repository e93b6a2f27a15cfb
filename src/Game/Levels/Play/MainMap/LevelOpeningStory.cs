using Tilewind.App.Contexts;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Narrative;
using Tilewind.Player;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Play.MainMap;

/// <summary>Tells the story of a level on its revealed board, which takes no input until the dialog ends.</summary>
internal sealed class LevelOpeningStory(IContext context)
{
    private readonly LevelNarrativeController _levelNarrativeController = context.Resolve<LevelNarrativeController>();
    private readonly GameController _gameController = context.Resolve<GameController>();

    /// <summary>Prepares the dialog of the level, which is told before its first stage only.</summary>
    public void Setup(ILevel level, bool isToldAlready)
    {
        if (level.Stage != 0 || isToldAlready)
            _levelNarrativeController.CleanDialog();
        else
            _levelNarrativeController.Setup(level.LevelUid, NarrativeDialogsPlaces.LevelStartMatch3, OnEnded);
    }

    public void Show()
    {
        if (!_levelNarrativeController.IsDialogPrepared || _gameController.GameEnded || !PlayerProfileLocal.IsTutorialEnabled())
            return;

        _gameController.LockInput(true);
        _levelNarrativeController.Show(ShowMode.Immediate);
    }

    private void OnEnded()
    {
        Gestures.YieldsToUi = false;
        if (_gameController.IsAlive() && !_gameController.GameEnded)
            _gameController.LockInput(false);
    }
}
