/*
 * Animates the win-streak bar from the score last shown to the current one, and switches the
 * figure between its idle and active loops. Init must come first, as Setup reads the SdbManager
 * resolved there. Setup hides the component when the feature is unavailable, or else starts one
 * tween chain and then records the score as shown. Stop ends that chain and resets the effects.
 */
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Meta.DiscoBalls;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Starting;

/// <summary>Counts the wins in a row that make the disco ball stronger.</summary>
public sealed class StartLevelWinStreak : QzvComponent
{
    private const string SdbLoseAnimationKey = "Lose";
    private const string SdbCompleteAnimationKey = "Complete";
    private const string SdbHighlightProgressAnimationKey = "HighlightProgress";

    [Authored]
    internal UiText _sdbProgressText = null!;

    [Authored]
    internal ProgressBar _sdbProgressBar = null!;

    [Authored]
    internal SkeletonView _sdbFigure = null!;

    [Authored]
    internal Animator _sdbFxAnimator = null!;

    [Authored]
    internal UiButton _sdbButton = null!;

    [Authored]
    internal string _sdbIdleAnimation = "idle";

    [Authored]
    internal string _sdbActiveAnimation = "active";

    // All times are in seconds.
    [Authored]
    internal float _sdbDelayWhenNoGameEventBadge;

    [Authored]
    internal float _sdbDelayWhenGameEventBadge = 0.3f;

    [Authored]
    internal float _sdbAnimationStartDelay = 0.5f;

    [Authored]
    internal float _sdbProgressChangeTime = 0.5f;

    [Authored]
    internal Ease _sdbProgressChangeEaseType = Ease.OutQuad;

    [Authored]
    internal float _lostStateChangeTime = 0.5f;

    [Authored]
    internal float _completedStateWaitTime = 0.5f;

    private SdbManager _sdbManager = null!;
    private Tween? _sdbAnimationTweener;

    public void Init(IContext context)
    {
        _sdbManager = context.Resolve<SdbManager>();
        _sdbButton.ReplaceOnClick(() => _sdbManager.ShowIntroModal(ShowMode.Immediate, onHide: null));
    }

    /// <param name="hasEventIcon">Whether an event's icon appears first.</param>
    public void Setup(bool hasEventIcon)
    {
        bool isAvailable = _sdbManager.IsSdbAvailableInCurrentScreen();
        SceneObject.SetActive(isAvailable);
        if (!isAvailable)
            return;

        _sdbFxAnimator.ResetValues();
        TryAnimateSdbProgress(hasEventIcon ? _sdbDelayWhenGameEventBadge : _sdbDelayWhenNoGameEventBadge);
        // Comes last because TryAnimateSdbProgress reads LastShownScore as its starting point.
        // Updating it earlier could lose the old value and with it the animation.
        _sdbManager.UpdateLastShownScore();
    }

    public void Stop()
    {
        _sdbAnimationTweener?.Stop();
        _sdbAnimationTweener = null;
        _sdbFxAnimator.ResetValues();
    }

    /// <summary>
    /// With a maximum of 5, going from 3 to 4 highlights the bar, moves it and then changes the
    /// text to 4/5. Going from 5 to 0 plays the loss first. Equal scores only start the figure's
    /// loop.
    /// </summary>
    private void TryAnimateSdbProgress(float delay)
    {
        _sdbAnimationTweener?.Stop();
        int max = _sdbManager.TotalWinsCount;
        // Both scores are kept within 0 and max, so 7 wins of 5 show as 5/5. The total must not be
        // negative, because Math.Clamp throws when its bounds are reversed.
        int initial = Math.Clamp(_sdbManager.LastShownScore, 0, max);
        int target = Math.Clamp(_sdbManager.CurrentWinCount, 0, max);
        ShowSdbProgress(initial, max);
        _sdbProgressText.Text = $"{initial}/{max}";

        // Describes the starting score only. A full bar that is about to fall therefore begins
        // with the idle loop, and one that stays full with the active loop.
        bool isFull = initial == max;
        TweenChain chain = Tweens.Chain(this)
            .ThenWait(delay)
            .ThenCall(() => PlaySdbFigure(isFull && target == max ? _sdbActiveAnimation : _sdbIdleAnimation));
        // Stored before the later steps are appended to the same chain, so Stop reaches those too.
        _sdbAnimationTweener = chain;
        if (initial == target)
            return;

        chain.ThenWait(_sdbAnimationStartDelay);
        // A full bar that differs from its target can only fall, since both are clamped to max.
        if (isFull)
        {
            chain.ThenCall(() =>
            {
                _sdbFxAnimator.SetTrigger(SdbLoseAnimationKey);
                PlaySdbFigure(_sdbIdleAnimation);
            }).ThenWait(_lostStateChangeTime);
        }
        else
        {
            chain.ThenCall(() => _sdbFxAnimator.SetTrigger(SdbHighlightProgressAnimationKey));
        }

        chain.Then(Tweens.Value(initial, target, _sdbProgressChangeTime, value => ShowSdbProgress(value, max))
                .WithEase(_sdbProgressChangeEaseType))
            .ThenCall(() => _sdbProgressText.Text = $"{target}/{max}");
        // Past this check the bar has risen to full, as equal scores returned earlier.
        if (target != max)
            return;

        chain.ThenWait(_completedStateWaitTime).ThenCall(() =>
        {
            _sdbFxAnimator.SetTrigger(SdbCompleteAnimationKey);
            PlaySdbFigure(_sdbActiveAnimation);
        });
    }

    /// <summary>
    /// A maximum of 0 gives an empty bar instead of a division by zero; 3 wins of 5 give 0.6.
    /// </summary>
    private void ShowSdbProgress(float wins, int max) => _sdbProgressBar.SetProgress(max == 0 ? 0 : wins / max);

    private void PlaySdbFigure(string animation) => _sdbFigure.Play(animation, loops: true);
}
