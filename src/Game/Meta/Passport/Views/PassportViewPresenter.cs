/*
 * Connects the passport's two pages with whoever controls them. Button clicks and swipes are only
 * reported as events; the listener picks the page and calls back through GetTabView and
 * StartAnimation. IsInteractionBlocked holds back both kinds of input. The pages are initialized
 * with the context, before they are shown.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Rotation;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Passport.Views;

/// <summary>Holds the passport's pages, turns them and detects swipes.</summary>
public sealed class PassportViewPresenter : ModalsViewPresenter, IPassportViewPresenter, IDragged
{
    /// <summary>
    /// On a screen 2000 high a swipe must cover more than 300 vertically; exactly 300 is not
    /// enough.
    /// </summary>
    private const float MinSwipeShareOfScreen = 0.15f;
    private const float HalfTurnSeconds = 0.25f;
    private const float OpeningSeconds = 0.15f;

    [Authored]
    internal PassportTabInfoView _infoView = null!;

    [Authored]
    internal PassportTabAchievementsView _achievementsView = null!;

    [Authored]
    internal UiButton _pageFlipBackButton = null!;

    [Authored]
    internal UiButton _pageFlipButton = null!;

    private IOrientationTracker _orientationTracker = null!;

    /// <summary>Never raised: the booklet has no control that jumps to a page.</summary>
    public event Action<PassportTab>? TabSelected
    {
        add { }
        remove { }
    }

    public event Action? PageFlipButtonClicked;

    public event Action? PageFlipBackwardButtonClicked;

    public event Action<Vector2>? SwipeRegistered;

    /// <summary>
    /// Covers both halves of a turn: the old page folds during the first, and the new one waits and
    /// then unfolds.
    /// </summary>
    public float FlipAnimationTime => 2 * HalfTurnSeconds;

    public bool IsInteractionBlocked { get; private set; }

    public void SetNavigationButtonStatus(bool active)
    {
        _pageFlipButton.SceneObject.SetActive(active);
        _pageFlipBackButton.SceneObject.SetActive(active);
    }

    public void SetModalInteraction(bool allowed)
    {
        IsInteractionBlocked = !allowed;
        _infoView.UserInteractionChanged(allowed);
        _achievementsView.UserInteractionChanged(allowed);
    }

    public PassportTabView GetTabView(PassportTab tab) => tab == PassportTab.Info ? _infoView : _achievementsView;

    /// <summary>
    /// Called once for each page of a turn, with next true for the arriving one. That page must be
    /// shown first, because Show stops its tweens and unfolds it. With down true, the leaving page
    /// folds to the top edge (1) and the arriving one grows from the bottom edge (-1).
    /// </summary>
    public void StartAnimation(PassportTabView tabView, bool next, bool down)
    {
        // The page that leaves folds towards one edge, and then the other unfolds from the opposite edge.
        float edge = next == down ? -1 : 1;
        // Applied at once, so the arriving page is invisible while it waits for its half.
        tabView.Fold(next ? 0 : 1, edge);
        if (next)
            Tweens.Delay(HalfTurnSeconds, () => Turn(0, 1).WhenDone(() => SetNavigationButtonStatus(active: true)), tabView);
        else
            Turn(1, 0);

        Tween Turn(float from, float to) =>
            Tweens.Value(from, to, HalfTurnSeconds, share => tabView.Fold(share, edge), tabView);
    }

    public void OnDragStarted(PointerEvent e)
    {
    }

    public void OnDragged(PointerEvent e)
    {
    }

    public void OnDragEnded(PointerEvent e)
    {
        // Only the vertical part counts towards the threshold, but listeners get the whole vector
        // and can read the direction from its sign.
        Vector2 way = _orientationTracker.GetOrientationRotatedVector(e.Position - e.PressPosition, inverseLandscape: true);
        if (!IsInteractionBlocked && MathF.Abs(way.Y) > MinSwipeShareOfScreen * GameScreen.Size.Y)
            SwipeRegistered?.Invoke(way);
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _orientationTracker = context.Resolve<IOrientationTracker>();
        _infoView.Init(context);
        _achievementsView.Init(context);
        // The event is read at each click, so later subscribers are included.
        _pageFlipButton.ReplaceOnClick(() => RaiseIfAllowed(PageFlipButtonClicked));
        _pageFlipBackButton.ReplaceOnClick(() => RaiseIfAllowed(PageFlipBackwardButtonClicked));
    }

    protected override void OnShow()
    {
        base.OnShow();
        Tweens.Delay(OpeningSeconds, () => SetNavigationButtonStatus(active: true), this);
    }

    private void RaiseIfAllowed(Action? listeners)
    {
        if (!IsInteractionBlocked)
            listeners?.Invoke();
    }
}
