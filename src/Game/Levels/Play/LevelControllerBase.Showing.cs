/*
 * Switches the level screen on and off. OnShow adds the sounds, sizes the cells from the board,
 * fills the panels, starts the tick player and subscribes; OnHide stops, empties and unsubscribes
 * in turn. Both use what Init has set up.
 */
using Tilewind.App.Audio;
using Tilewind.Levels.Screens;
using Tilewind.Match3.Model;
using Tilewind.Ui.Effects;

namespace Tilewind.Levels.Play;

public abstract partial class LevelControllerBase
{
    /// <summary>
    /// One list serves OnShow and OnHide, so what is added on showing is also what is removed on
    /// hiding.
    /// </summary>
    private static readonly string[] s_audioContexts = [Match3ResKeys.Match3SoundsContext, Match3ResKeys.Match3VoiceoverContext];

    public virtual void OnShow()
    {
        foreach (string name in s_audioContexts)
            AudioProxy.AddContext(_match3SharedResourceProvider.GetAudioContext(name));

        ILevel level = _levelHolder.level!;
        // The cell size follows from the current size of the board's root, so it is worked out
        // anew on each showing.
        TileResources.CalculateCellSize(_gridController.RootBoardTransform.Size);
        SetupRendererContainers(level);
        _characterController.PrepareDeduri();
        GoalPanel.FillGoalsAsync(level).Forget();
        BackgroundImageController.Refresh();
        _boostDescriptionPanel.Preload(level);
        SuperBoostPanel.Show();
        Services.TileTickPlayer.Launch();
        Subscribe();
    }

    public virtual void OnHide()
    {
        // May be null if the level was released first; the calls on the services are then skipped,
        // while the panels are still hidden.
        LevelServices? services = s_services.Value;
        _boostDescriptionPanel.Hide();
        services?.SimulationPlayer.Hide();
        _tileHelpPanel.HidePanelImmediate();
        GoalPanel.Clear();

        // What still flies has no goal any more, and the sounds of its landing go too.
        GoalIconFlyAnimator.Instance.StopRoutines();
        WaypointFlyAnimator.Instance.StopRoutines();
        foreach (string name in s_audioContexts)
        {
            // A name without an audio context is passed over.
            if (_match3SharedResourceProvider.GetAudioContext(name) is { } settings)
                AudioProxy.RemoveContext(settings);
        }

        services?.RendererContainers.ForceReleaseAllSpawned();
        SuperBoostPanel.Hide();
        services?.TileTickPlayer.Stop();
        Unsubscribe();
    }

    protected virtual void SetupRendererContainers(ILevel level) => Services.RendererContainers.SetupContainers(level);

    /// <summary>The result is known, though the board still moves.</summary>
    protected abstract void OnLevelResultPredicted(LevelResultPredicted message);

    protected abstract void OnLevelEnded(LevelEndedEvent message);

    protected virtual void OnRemainingMovesChanged(RemainingMovesChanged message)
    {
        _currentMoves = message.Arg0;
        TurnsPanel.OrNull()?.Setup(message.Arg0);
    }

    /// <summary>
    /// Safe to repeat: the handlers come off first, so a second call does not attach them twice.
    /// </summary>
    private void Subscribe()
    {
        Unsubscribe();
        GameController.InputLocked += InputLockedHandler;
        _eventDispatcher.AddListener<RemainingMovesChanged>(OnRemainingMovesChanged);
        _eventDispatcher.AddListener<LevelResultPredicted>(OnLevelResultPredicted);
        _eventDispatcher.AddListener<LevelEndedEvent>(OnLevelEnded);
    }

    /// <summary>
    /// Mirrors Subscribe. A handler added there has to be removed here too, or the dispatcher keeps
    /// calling a hidden screen.
    /// </summary>
    private void Unsubscribe()
    {
        GameController.InputLocked -= InputLockedHandler;
        _eventDispatcher.RemoveListener<RemainingMovesChanged>(OnRemainingMovesChanged);
        _eventDispatcher.RemoveListener<LevelResultPredicted>(OnLevelResultPredicted);
        _eventDispatcher.RemoveListener<LevelEndedEvent>(OnLevelEnded);
    }

    private void InputLockedHandler(bool isLocked) => _boostButtons.LockInput(isLocked);
}
