/*
 * Shows the progress towards the next challenge as a ring and a "wins/total" text. OnShow draws
 * the last shown score; when a win arrives, StartHighlight moves the ring from that score to the
 * current count, and EndHighlight settles the view and has the manager update the last shown
 * score. That stored score is thus the start of the next animation, so updating it too early
 * leaves nothing to animate. A tap asks the manager's modals to open the challenge.
 */
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Trivia.Hud;

/// <summary>The side button of the challenges, with a ring that counts the wins towards the next one.</summary>
/// <remarks>The ring lags behind the win count until the win has flown to the button.</remarks>
public sealed class ZozaHud : GenericHudComponent
{
    internal const string ProgressHighlightTrigger = "ProgressHighlight";

    [Authored]
    internal UiImage _progressImage = null!;

    /// <summary>Bumps the ring when a win lands.</summary>
    [Authored]
    internal Animator _progressAnimator = null!;

    [Authored]
    internal float _progressMinValue;

    [Authored]
    internal float _progressMaxValue = 1;

    /// <summary>Shown once the player has earned a first challenge.</summary>
    [Authored]
    internal SceneObject _enabledMark = null!;

    [Authored]
    internal float _completeStateChangeTime = 0.7f;

    [Authored]
    internal float _progressWaitTime = 0.5f;

    [Authored]
    internal float _progressChangeTime = 1.2f;

    [Authored]
    internal Ease _progressChangeEaseType = Ease.Linear;

    private ChallengeTriviaManager _challengeTriviaManager = null!;

    protected override string CurrencyUid => InventoryItems.ChallengeTriviaScore;

    protected override bool ConnectionDependent => true;

    protected override INotifierStatus Notifier => NotificationManager.GetTriviaChallengeNotifier();

    protected override bool ShouldShowTimer { get; set; }

    protected override bool ShouldShowDebugButton => false;

    protected override bool ShouldBeShown => _challengeTriviaManager.ShouldShowHud(GetCurrentScreenType());

    protected override InterruptionData InterruptionButtonAction =>
        new() { Action = ButtonAction, ShouldInterruptPredicate = () => !_challengeTriviaManager.JustShown };

    protected override void OnInit(IContext context) => _challengeTriviaManager = context.Resolve<ChallengeTriviaManager>();

    protected override void OnShow()
    {
        // While a level still has its currency drop to play, the stored score is left alone, so
        // that the ring opens at the old count and StartHighlight has a distance to fill.
        if (PlayerProfileLocal.GetLastLevelPlayedData().LevelUidForCurrencyDropAnimation.Length == 0)
            _challengeTriviaManager.UpdateLastShownScore();

        SetProgress(_challengeTriviaManager.LastShownScore);
    }

    protected override void OnHide()
    {
    }

    protected override void ButtonAction()
    {
        HudTaps.Log(DauInteractions.TapOnHud.Zoza);
        _challengeTriviaManager.Modals.TryShowChallengeTriviaModal(FloatingTextAnchor, ShowMode.Delayed, onClosed: null);
    }

    protected override void StartHighlight(int delta)
    {
        // The base gets the manager's DeltaScore in place of the delta passed in.
        base.StartHighlight(_challengeTriviaManager.DeltaScore);
        _progressAnimator.SetTrigger(ProgressHighlightTrigger);
        int total = _challengeTriviaManager.TotalWinsCount;
        // Both ends are held within 0 and total. With a total of 0 both are 0, so the method
        // returns before anything is divided by total.
        int initial = Math.Clamp(_challengeTriviaManager.LastShownScore, 0, total);
        int wins = Math.Clamp(_challengeTriviaManager.CurrentWinCount, 0, total);
        SetRawText($"{wins}/{total}");
        if (wins == initial)
            return;

        // Counts the time the chain takes, including its closing wait: 1.2 + 0.5 = 1.7 seconds
        // with the default values.
        double seconds = _progressChangeTime + _progressWaitTime;
        TweenChain sequence = Tweens.Chain(this).Then(
            Tweens.Value(initial, wins, _progressChangeTime, value => ApplyFill(value / total))
                .WithEase(_progressChangeEaseType));
        if (wins == total)
        {
            // The last win adds a pause before the mark appears and time to see it, which brings
            // the default sum to 1.7 + 0.5 + 0.7 = 2.9 seconds.
            sequence.ThenWait(_progressWaitTime).ThenCall(() => _enabledMark.SetActive(true)).ThenWait(_completeStateChangeTime);
            seconds += _progressWaitTime + _completeStateChangeTime;
        }

        // Pads a short chain so that EndHighlight comes no sooner than MaxHighlightTime; a longer
        // chain gets only its normal closing wait.
        sequence.ThenWait(_progressWaitTime + Math.Max(0, MaxHighlightTime - seconds));
        CancelableTweeners.Add(sequence.WhenDone(EndHighlight));
    }

    protected override void EndHighlight()
    {
        // Only the drawing depends on the button being alive. The score update and the base's
        // clean-up run either way.
        if (this.IsAlive())
            SetProgress(_challengeTriviaManager.CurrentWinCount);

        _challengeTriviaManager.UpdateLastShownScore();
        base.EndHighlight();
    }

    private void SetProgress(int wins)
    {
        int total = _challengeTriviaManager.TotalWinsCount;
        wins = Math.Clamp(wins, 0, total);
        // A full count is set to 1 directly, which also keeps a total of 0 from dividing 0 by 0.
        // For example, 3 wins of 5 give 0.6.
        ApplyFill(wins == total ? 1 : (float)wins / total);
        SetRawText($"{wins}/{total}");
        _enabledMark.SetActive(_challengeTriviaManager.ChallengesEnabled);
    }

    /// <summary>
    /// Maps a share of 0 to 1 onto the authored range. The limits are sorted first, so the ring
    /// grows with the share even if they are swapped: limits of 0.1 and 0.9 turn a share of 0.5
    /// into a fill of 0.5, and a share of 1 into 0.9.
    /// </summary>
    private void ApplyFill(float share)
    {
        float one = Math.Clamp(_progressMinValue, 0, 1);
        float other = Math.Clamp(_progressMaxValue, 0, 1);
        _progressImage.FillAmount = float.Lerp(Math.Min(one, other), Math.Max(one, other), Math.Clamp(share, 0, 1));
    }
}
