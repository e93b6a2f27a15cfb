/*
 * Plays a count from the wins shown when the level started up to the full total, and ends with a
 * bubble about sending a challenge. StartSdbSequence builds one tween chain that sets the
 * animator's triggers, fills the bar and plays the two figures. The chain is held in _sdbSequence
 * while it runs, which is how Complete knows whether there is anything to cut short.
 */
using Engine.Clips;
using Engine.Motion;
using Tilewind.Core.Components;
using Tilewind.Core.Connectivity;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Trivia;
using Tilewind.Ui.Localization;

namespace Tilewind.Levels.Success;

/// <summary>Counts the wins up to the challenge that they have earned, and invites the player to send it.</summary>
public sealed class ChallengeCounter : QzvComponent
{
    private const string PlayTrivia = "PLAY_TRIVIA";
    private const string TriviaRequiresConnection = "TRIVIA_REQUIRES_CONNECTION";
    private const string MaxTriviaReached = "MAX_TRIVIA_REACHED";

    [Authored]
    internal Animator _sdbAnimator = null!;

    [Authored]
    internal UiImage _sdbProgressImage = null!;

    [Authored]
    internal UiText _sdbProgressText = null!;

    [Authored]
    internal SkeletonView? _sdbSkeleton;

    [Authored]
    internal SkeletonView? _mrWigglesSkeleton;

    [Authored]
    internal LocalizedTextPro _challengeBubbleText = null!;

    [Authored]
    internal float _sdbAnimationStartDelay = 0.7f;

    [Authored]
    internal float _sdbIntroChangeTime = 0.7f;

    [Authored]
    internal float _sdbAnimationStepWaitTime = 0.5f;

    [Authored]
    internal float _sdbProgressChangeTime = 1.2f;

    [Authored]
    internal Ease _sdbProgressChangeEaseType = Ease.Linear;

    [Authored]
    internal float _sdbCompleteChangeTime = 0.7f;

    [Authored]
    internal string _sdbIdleAnimation = "";

    [Authored]
    internal string _sdbActiveAnimation = "";

    [Authored]
    internal string _mrWigglesAppearAnimation = "";

    [Authored]
    internal string _mrWigglesIdleAnimation = "";

    private Tween? _sdbSequence;

    public void StartSdbSequence(IChallengeOffer offer)
    {
        SceneObject.SetActive(true);
        _sdbAnimator.ResetAllParameters();
        // The limit is tested before the connection, so a player who has reached it sees that
        // message even when offline.
        if (offer.ReachedMaxActiveChallengesLimit)
            _challengeBubbleText.SetTextId(MaxTriviaReached);
        else
            _challengeBubbleText.SetTextId(ConnectivityStatusManager.ConnectivityReachable ? PlayTrivia : TriviaRequiresConnection);

        int total = offer.TotalWinsCount;
        // For a positive total the start stays below it, so there is a step to animate: a last
        // score of 5 out of 5 starts at 4. Math.Max keeps the upper bound from becoming -1 at a
        // total of 0, for which Math.Clamp would throw.
        int start = Math.Clamp(offer.LastShownScoreWhenLevelStart, 0, Math.Max(0, total - 1));
        ShowSdbProgress(start, total);
        _sdbAnimator.SetTrigger("Hidden");
        // Advancing by zero applies the Hidden trigger at once, so the earlier pose is not seen
        // during the start delay.
        _sdbAnimator.Advance(0);
        _mrWigglesSkeleton.OrNull()?.ClearClips();
        _sdbSequence = Tweens.Chain(this)
            .ThenWait(_sdbAnimationStartDelay)
            .ThenCall(() =>
            {
                _sdbAnimator.SetTrigger("Intro");
                Play(_mrWigglesSkeleton, _mrWigglesAppearAnimation, loop: false);
            })
            .ThenWait(_sdbIntroChangeTime)
            .ThenCall(() =>
            {
                _sdbAnimator.SetTrigger("ShowSdb");
                Play(_mrWigglesSkeleton, _mrWigglesIdleAnimation, loop: true);
                Play(_sdbSkeleton, _sdbIdleAnimation, loop: true);
            })
            .ThenWait(_sdbAnimationStepWaitTime)
            .Then(Tweens.Value(start, total, _sdbProgressChangeTime, wins => ShowSdbProgress(wins, total))
                .WithEase(_sdbProgressChangeEaseType))
            .ThenCall(() =>
            {
                // Sets the exact end values, because the text drops fractions and a last tween
                // value just under 5 would read 4.
                ShowSdbProgress(total, total);
                _sdbAnimator.SetTrigger("Complete");
                Play(_sdbSkeleton, _sdbActiveAnimation, loop: true);
            })
            .ThenWait(_sdbCompleteChangeTime)
            .WhenDone(() =>
            {
                _sdbAnimator.SetTrigger("ShowBubble");
                // Cleared at the natural end, so that a later Complete returns at once and does
                // not replay the end state.
                _sdbSequence = null;
            });
    }

    /// <summary>Shows the complete count at once if it is still running.</summary>
    public void Complete(IChallengeOffer offer)
    {
        if (_sdbSequence is null)
            return;

        // The chain is stopped before the end state is set, or its remaining steps would overwrite
        // that state.
        Stop();
        int total = offer.TotalWinsCount;
        ShowSdbProgress(total, total);
        _sdbAnimator.SetTrigger("Completed");
        _mrWigglesSkeleton.OrNull()?.ClearClips();
        Play(_mrWigglesSkeleton, _mrWigglesIdleAnimation, loop: true);
        Play(_sdbSkeleton, _sdbActiveAnimation, loop: true);
    }

    public void Stop()
    {
        _sdbSequence?.Stop();
        _sdbSequence = null;
    }

    /// <summary>
    /// Does nothing for a missing figure or an empty clip name, so either can be left out in the
    /// authored scene.
    /// </summary>
    private static void Play(SkeletonView? figure, string animation, bool loop)
    {
        if (animation.Length > 0)
            figure.OrNull()?.Play(animation, loop);
    }

    private void ShowSdbProgress(float wins, int total)
    {
        // A total of 0 counts as full, which also avoids the division by zero. In between, the bar
        // moves smoothly while the text shows whole wins: 4.6 of 5 fills 0.92 and reads 4/5.
        _sdbProgressImage.FillAmount = total > 0 ? wins / total : 1;
        _sdbProgressText.Text = $"{(int)wins}/{total}";
    }
}
