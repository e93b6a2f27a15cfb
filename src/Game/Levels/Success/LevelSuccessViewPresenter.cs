/*
 * Runs the friends' cards on the success screen. StartMainFlow waits for a delay and one more
 * frame before reporting the wait as complete, and Animate then starts the cards unless the player
 * has skipped. Skipping and hiding both cancel whatever is still pending through StopCards.
 */
using System.Collections;
using Engine.Motion;
using Tilewind.App;
using Tilewind.App.Contexts;
using Tilewind.Core.Routines;
using Tilewind.Meta.Leaderboards.Filters;

namespace Tilewind.Levels.Success;

/// <summary>The screen after a won level with room for friends.</summary>
public sealed class LevelSuccessViewPresenter : LevelSuccessBaseViewPresenter
{
    [Authored]
    internal SocialCardsPanel _socialCardsPanel = null!;

    /// <summary>The delay before the cards' animation starts, in seconds.</summary>
    [Authored]
    internal float _delayBeforeCardAnimationStart = 3;

    private ICoroutineExecutor _routineExecutor = null!;
    private Tween? _cardsDelay;
    private Routine? _cardsRoutine;
    private bool _fullySkipped;

    protected override void InitOnce(IContext context)
    {
        base.InitOnce(context);
        _routineExecutor = context.Resolve<ICoroutineExecutor>();
        var filter = new AfterM3LeaderboardResultFilter(context);
        _socialCardsPanel.Init(context);
        // Prepares the pool once, sized by the filter's count, so the panel must be initialised
        // first.
        _socialCardsPanel.PrewarmPool(filter.FilteredCount);
    }

    protected override void Load()
    {
        // InitOnce is not repeated for each showing, so a skip from the last one must be forgotten
        // here.
        _fullySkipped = false;
        _socialCardsPanel.SceneObject.SetActive(false);
    }

    protected override void StartMainFlow() =>
        _cardsDelay = Rx.Invoke(
            _delayBeforeCardAnimationStart, _ => _cardsRoutine = _routineExecutor.StartCoroutine(GoOnNextFrame()));

    protected override void Animate()
    {
        if (!_fullySkipped)
            _socialCardsPanel.StartAnimate(OnAnimsCompleted);
    }

    protected override void OnDefaultSkipButton()
    {
        // Pending steps are stopped first, and the flag is set before the base handler runs, so an
        // Animate call that follows from it does not start the cards again.
        StopCards();
        _socialCardsPanel.Skip();
        _fullySkipped = true;
        base.OnDefaultSkipButton();
    }

    protected override void OnHide()
    {
        StopCards();
        _socialCardsPanel.Clear();
        base.OnHide();
    }

    private IEnumerator GoOnNextFrame()
    {
        yield return null;
        OnWaitComplete();
    }

    /// <summary>
    /// The delay creates the coroutine when it fires, so either may be pending; stopping the delay
    /// first keeps it from starting a new one.
    /// </summary>
    private void StopCards()
    {
        _cardsDelay?.Stop();
        _cardsDelay = null;
        _routineExecutor.StopCoroutine(_cardsRoutine);
        _cardsRoutine = null;
    }
}
