/*
 * Runs the passport modal with one controller per tab, and turns between pages on buttons, swipes
 * and tab choices. Setup picks the page that OnShow will open, so it belongs before ShowModal. A
 * turn shows the arriving page at once, and a delayed callback then hides the old page and moves
 * _currentTab. Until that callback has run, _flip is set and further turns are refused. Closing
 * ends a running turn first and hides the page after a short delay, while OnPostHide runs the hide
 * callback.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Core.Routines;
using Tilewind.Meta.Hud;
using Tilewind.Services.Analytics;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Passport;

/// <summary>The passport: a booklet of two pages. Input that would turn a page is ignored while one turns.</summary>
public sealed class PassportModalController : BaseModalsController<IPassportViewPresenter>
{
    /// <summary>The page stays while the modal begins to close.</summary>
    private const float PageHidingDelaySeconds = 0.1f;

    private readonly Dictionary<PassportTab, IPassportTabController> _tabControllers = [];
    private readonly List<PassportTab> _tabsOrder = [PassportTab.Info, PassportTab.Achievements];
    private GameNotificationManager _notificationManager = null!;
    private Action? _hideCallback;
    private PassportTab _tabToShow;
    /// <summary>
    /// During a turn this still names the page being left. HideAll and OnPostHide set it to null.
    /// </summary>
    private PassportTab? _currentTab;
    /// <summary>
    /// Set from the start of a turn until its callback clears it, and so doubles as the lock behind
    /// IsSwitching.
    /// </summary>
    private Tween? _flip;
    private Tween? _pageHiding;

    private bool IsSwitching => _flip is not null;

    /// <summary>
    /// Page numbers start at 1, so Info (0) gives 1 and Achievements (1) gives 2. An undefined
    /// value gives 0.
    /// </summary>
    public static int GetPageNumber(PassportTab tab) => Enum.IsDefined(tab) ? (int)tab + 1 : 0;

    public void Setup(PassportTab tabToShow) => _tabToShow = tabToShow;

    /// <summary>Sets what runs once after the modal has hidden.</summary>
    public void SetHideCallback(Action? callback) => _hideCallback = callback;

    public void ResetHideCallback() => _hideCallback = null;

    /// <summary>Allows or blocks the page buttons and swipes.</summary>
    public void SetModalInteractionState(bool allowed) => View?.SetModalInteraction(allowed);

    public void ShowAchievementsTab()
    {
        // Leaving here keeps _tabToShow unchanged when the turn would be refused anyway.
        if (IsSwitching)
            return;

        _tabToShow = PassportTab.Achievements;
        FlipDown();
    }

    /// <summary>
    /// Has an effect only while Info is the current page, because SwitchTabWithAnimation drops a
    /// call whose starting page is not current.
    /// </summary>
    public void FlipDown() => SwitchTabWithAnimation(PassportTab.Info, PassportTab.Achievements, down: true);

    public void FlipUp() => SwitchTabWithAnimation(PassportTab.Achievements, PassportTab.Info, down: false);

    /// <summary>Logs the first tap after an announcement, and nothing otherwise.</summary>
    public void LogTapEvent()
    {
        DauInteractions.TapOnAutoPopups.LogIfExpected(
            ClosedIntentionally ? PassportManager.CloseFamily : PassportManager.ClicksFamily, "");
        // Both families are cleared whichever was logged, or else the close that follows a first
        // tap would be logged as well.
        DauInteractions.TapOnAutoPopups.ClearAwaitLogs(PassportManager.CloseFamily, PassportManager.ClicksFamily);
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        foreach (IPassportTabController page in _tabControllers.Values)
            page.Destroy();

        _tabControllers.Clear();
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        CreateTabControllers(context);
        _notificationManager = context.Resolve<GameNotificationManager>();
    }

    protected override void OnSetView()
    {
        base.OnSetView();
        foreach ((PassportTab tab, IPassportTabController page) in _tabControllers)
            page.SetView(View!.GetTabView(tab));
    }

    protected override void OnShow()
    {
        base.OnShow();
        // HideAll hides every page and clears _currentTab, so it has to run before ShowTab.
        HideAll();
        SetModalInteractionState(allowed: true);
        Subscribe();
        ShowTab(_tabToShow);
    }

    protected override void OnHide()
    {
        // The turn's callback changes _currentTab, so the turn is ended before that field is read
        // below.
        _flip?.Finish();
        Unsubscribe();
        base.OnHide();
        // The page is captured now, since OnPostHide may clear _currentTab before the delay is
        // over.
        if (_currentTab is { } tab && _tabControllers.TryGetValue(tab, out IPassportTabController? page))
            _pageHiding = Rx.Invoke(PageHidingDelaySeconds, _ => page.Hide());
    }

    protected override void OnPostHide()
    {
        // The field is emptied before the call, so the callback runs once, and one that it sets
        // for the next opening is not wiped.
        Action? callback = _hideCallback;
        (_hideCallback, _currentTab) = (null, null);
        callback?.Invoke();
        LogTapEvent();
        base.OnPostHide();
    }

    private void CreateTabControllers(IContext context)
    {
        _tabControllers[PassportTab.Info] = new PassportTabInfoController();
        _tabControllers[PassportTab.Achievements] = new PassportTabAchievementsController();
        foreach (PassportTab tab in _tabsOrder)
            _tabControllers[tab].Init(context, HideModal, ResetHideCallback, this);
    }

    private void Subscribe()
    {
        // Removing the handlers first keeps each attached once, even if the modal is shown twice
        // without a hide between.
        Unsubscribe();
        View!.TabSelected += TabSelectedHandler;
        View.PageFlipButtonClicked += PageFlipButtonClickedHandler;
        View.PageFlipBackwardButtonClicked += PageFlipBackwardButtonClickedHandler;
        View.SwipeRegistered += SwipeRegisteredHandler;
    }

    private void Unsubscribe()
    {
        View?.TabSelected -= TabSelectedHandler;
        View?.PageFlipButtonClicked -= PageFlipButtonClickedHandler;
        View?.PageFlipBackwardButtonClicked -= PageFlipBackwardButtonClickedHandler;
        View?.SwipeRegistered -= SwipeRegisteredHandler;
    }

    private void HideAll()
    {
        // Left running, it would hide the page of a passport that opens again at once.
        _pageHiding?.Finish();
        _pageHiding = null;
        foreach (IPassportTabController page in _tabControllers.Values)
            page.Hide();

        _currentTab = null;
        View!.SetNavigationButtonStatus(active: false);
    }

    private void HideCurrent()
    {
        if (_currentTab is { } tab)
            _tabControllers.GetValueOrDefault(tab)?.Hide();

        _currentTab = null;
    }

    private void ShowTab(PassportTab tab)
    {
        HideCurrent();
        _currentTab = tab;
        ShowPage(tab);
    }

    private void ShowPage(PassportTab tab)
    {
        _tabControllers[tab].SetupPageNumber(GetPageNumber(tab));
        _tabControllers[tab].Show();
    }

    /// <summary>
    /// Finds the direction from the order of the tabs. Info to Achievements has start 0 and pages
    /// 1, which turns down. Achievements to Info has start 1 and pages -1, so both conditions fail
    /// and it turns up.
    /// </summary>
    private void SwitchTabWithAnimationWithOrder(PassportTab from, PassportTab to)
    {
        int start = _tabsOrder.IndexOf(from);
        int pages = _tabsOrder.IndexOf(to) - start;
        SwitchTabWithAnimation(from, to, down: pages == 1 || (start != 0 && pages != -1));
    }

    private void SwitchTabWithAnimation(PassportTab from, PassportTab to, bool down)
    {
        // The second check also stops a turn past either end, such as FlipDown on the achievements
        // page.
        if (IsSwitching || _currentTab != from)
            return;

        View!.SetNavigationButtonStatus(active: false);
        AudioProxy.PlaySound("PageFlip");
        // Both pages have to be visible during the turn, so the new one is shown here and the old
        // one is hidden only in the callback.
        ShowPage(to);
        View.StartAnimation(_tabControllers[from].View, next: false, down);
        View.StartAnimation(_tabControllers[to].View, next: true, down);
        _tabControllers[from].PrepareForHideFlipping();
        _flip = Rx.Invoke(View.FlipAnimationTime, _ =>
        {
            // HideCurrent acts on the page that _currentTab names and then clears the field, so it
            // must run before the new tab is stored.
            HideCurrent();
            (_currentTab, _flip) = (to, null);
        });
        // Only a turn to the achievements page reports the badge notifier's reward status; a turn
        // to Info logs 0.
        int claimable = to == PassportTab.Achievements ? _notificationManager.GetBadgeQuestNotifier().GetRewardStatus() : 0;
        HudTaps.Log("passport", DauInteractions.TapOnHud.GetItemByPassportPage(to), claimable);
    }

    private void TabSelectedHandler(PassportTab tab)
    {
        LogTapEvent();
        if (_currentTab is { } current && current != tab)
            SwitchTabWithAnimationWithOrder(current, tab);
    }

    private void PageFlipButtonClickedHandler()
    {
        LogTapEvent();
        FlipDown();
    }

    private void PageFlipBackwardButtonClickedHandler()
    {
        LogTapEvent();
        FlipUp();
    }

    private void SwipeRegisteredHandler(Vector2 way)
    {
        LogTapEvent();
        // A page can refuse to turn by swipe. The page buttons do not ask it.
        if (_currentTab is { } tab && !_tabControllers[tab].CanBeFlipped)
            return;

        // An upward swipe leads on to Achievements, and any other leads back to Info.
        if (way.Y > 0)
            FlipDown();
        else
            FlipUp();
    }
}
