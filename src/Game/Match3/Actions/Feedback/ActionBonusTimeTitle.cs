/*
 * Switches the game to bonus time and shows the title overlay, followed by the award text and the
 * character's celebration. InitialExecution sets the game's state at once and starts a delay,
 * after which the overlay is loaded; OnOverlayLaunched then shows it and starts a second delay for
 * the award. OnAnimationCompleted clears the overlay and marks the animation as done.
 * CompletionExecution cuts all this short by stopping both delays and the overlay.
 */
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Awards;
using Tilewind.Match3.Render.Playback;
using Tilewind.Match3.Simulation;

namespace Tilewind.Match3.Actions.Feedback;

/// <summary>Announces bonus time once all goals are reached.</summary>
public sealed class ActionBonusTimeTitle(int remainingMoves) : Match3ActionBase
{
    private const string BonusTimeMatch3PopupText = "BONUS_TIME_MATCH3_AWARD_TEXT";
    private const string OverlayName = "BonusTimeOverlay";
    private const int NearLossMoves = 3;

    private bool _hasCompletedAnimation;
    private IOverlayEffect? _overlay;
    private Tween? _awardOverlayTweener;
    private Tween? _bonusOverlayTweener;
    private PlaySimulationActionProxy _proxy = null!;

    /// <summary>
    /// The action does not block others, but it counts as finished here only once the overlay's
    /// animation has run to its end.
    /// </summary>
    public override bool HasFinishedAsync => HasFinished && _hasCompletedAnimation;

    public override bool ShouldBlockOtherActions() => false;

    public override void InitialExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        _proxy = proxy;
        AudioProxy.PlaySound("AllGoalsDone");

        // The starting value is needed because without a voiceover player the call below is
        // skipped and sets no title.
        string titleId = "";
        // With 0 to 2 moves left the win counts as a near loss; from 3 on it is a plain win.
        M3SpecialVoiceovers moment = remainingMoves < NearLossMoves
            ? M3SpecialVoiceovers.LevelWonNearLoss
            : M3SpecialVoiceovers.LevelWon;
        proxy.VoiceoverPlayer?.Play(moment, skipText: true, out titleId);

        proxy.GoalPanel.SetAllGoalsFinished();
        proxy.GameController.IsBonusTime = true;
        proxy.GameController.LockInput(true);

        _bonusOverlayTweener = Tweens.Delay(EndGameSettings.BonusAnimPreDelay, () =>
        {
            // Skipping the end of the level skips the title too.
            if (proxy.GameController.IsLevelEnded)
                return;

            proxy.OverlayRenderer.LoadAndLaunchOverlay(OverlayName, overlay => OnOverlayLaunched(overlay, titleId));
            proxy.LevelSkipper.ShowSkipText();
        });
    }

    public override void CompletionExecution(Grid grid, PlaySimulationActionProxy proxy)
    {
        _bonusOverlayTweener?.Stop();
        _awardOverlayTweener?.Stop();
        // After a completed animation the overlay has already been cleared by OnAnimationCompleted
        // and must not be cleared again.
        if (_overlay is null || _hasCompletedAnimation)
            return;

        // The handler is removed before the overlay is stopped, so that stopping it cannot count
        // as a completed animation.
        _overlay.AnimationCompleted -= OnAnimationCompleted;
        _overlay.StopAndClear();
    }

    private void OnOverlayLaunched(IOverlayEffect overlay, string titleId)
    {
        // The level may have ended while the overlay was loading, so the check is made again
        // before anything is shown.
        if (_proxy.GameController.IsLevelEnded)
        {
            overlay.StopAndClear();
            return;
        }

        _overlay = overlay;
        overlay.SetTitle(titleId);
        AudioProxy.PlaySound("BonusTimePopup");
        overlay.AnimationCompleted += OnAnimationCompleted;
        _awardOverlayTweener = Tweens.Delay(EndGameSettings.BonusTimeTitlePause, () =>
        {
            _proxy.CharacterAnimator.PlayAnimation(Match3CharacterAnim.Celebration_BonusTime, loop: false);
            _proxy.CharacterAnimator.Lock(true);
            _proxy.AwardRenderer.RenderAward(BonusTimeMatch3PopupText, soundId: "", isVictory: true);
        });
    }

    private void OnAnimationCompleted()
    {
        _overlay!.AnimationCompleted -= OnAnimationCompleted;
        _overlay.StopAndClear();
        _hasCompletedAnimation = true;
    }
}
