using System.Numerics;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Core.Routines;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Passport.Views;
using Tilewind.Meta.Quests;
using Tilewind.Services.Analytics;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Passport;

/// <summary>The passport: a booklet of two pages. Input that would turn a page is ignored while one turns.</summary>
public sealed class PassportModalController : BaseModalsController<IPassportViewPresenter>
{
    private readonly Dictionary<PassportTab, PassportTabController> _tabControllers = [];
    private IContext _context = null!;
    private Action? _hideCallback;
    private PassportTab _tabToShow;
    private PassportTab? _currentTab;
    private Tween? _flip;

    public static int GetPageNumber(PassportTab tab) => Enum.IsDefined(tab) ? (int)tab + 1 : 0;

    public void Setup(PassportTab tabToShow) => _tabToShow = tabToShow;

    /// <summary>Sets what runs once after the modal has hidden.</summary>
    public void SetHideCallback(Action? callback) => _hideCallback = callback;

    public void FlipDown() => SwitchTabWithAnimation(PassportTab.Info, PassportTab.Achievements, down: true);

    public void FlipUp() => SwitchTabWithAnimation(PassportTab.Achievements, PassportTab.Info, down: false);

    /// <summary>Logs the first tap after an announcement, and nothing otherwise.</summary>
    public void LogTapEvent()
    {
        DauInteractions.TapOnAutoPopups.LogIfExpected(
            ClosedIntentionally ? PassportManager.CloseFamily : PassportManager.ClicksFamily, "");
        DauInteractions.TapOnAutoPopups.ClearAwaitLogs(PassportManager.CloseFamily, PassportManager.ClicksFamily);
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _context = context;
    }

    protected override void OnSetView()
    {
        base.OnSetView();
        _tabControllers[PassportTab.Info] =
            new PassportTabInfoController((PassportTabInfoView)View!.GetTabView(PassportTab.Info), this, _context);
        _tabControllers[PassportTab.Achievements] = new PassportTabAchievementsController(
            (PassportTabAchievementsView)View.GetTabView(PassportTab.Achievements), this, _context.Resolve<QuestManager>());
    }

    protected override void OnShow()
    {
        base.OnShow();
        foreach (PassportTabController page in _tabControllers.Values)
            page.Hide();

        Unsubscribe();
        View!.PageFlipButtonClicked += PageFlipButtonClickedHandler;
        View.PageFlipBackwardButtonClicked += PageFlipBackwardButtonClickedHandler;
        View.SwipeRegistered += SwipeRegisteredHandler;
        _currentTab = _tabToShow;
        _tabControllers[_tabToShow].Show(GetPageNumber(_tabToShow));
    }

    protected override void OnHide()
    {
        _flip?.Finish();
        Unsubscribe();
        base.OnHide();
    }

    protected override void OnPostHide()
    {
        Action? callback = _hideCallback;
        (_hideCallback, _currentTab) = (null, null);
        callback?.Invoke();
        LogTapEvent();
        base.OnPostHide();
    }

    private void Unsubscribe()
    {
        View?.PageFlipButtonClicked -= PageFlipButtonClickedHandler;
        View?.PageFlipBackwardButtonClicked -= PageFlipBackwardButtonClickedHandler;
        View?.SwipeRegistered -= SwipeRegisteredHandler;
    }

    private void SwitchTabWithAnimation(PassportTab from, PassportTab to, bool down)
    {
        if (_flip is not null || _currentTab != from)
            return;

        AudioProxy.PlaySound("PageFlip");
        _tabControllers[to].Show(GetPageNumber(to));
        View!.StartAnimation(_tabControllers[from].View, next: false, down);
        View.StartAnimation(_tabControllers[to].View, next: true, down);
        _tabControllers[from].View.PrepareForHideFlipping();
        _flip = Rx.Invoke(View.FlipAnimationTime, _ =>
        {
            (_currentTab, _flip) = (to, null);
            if (View.IsAlive())
                _tabControllers[from].Hide();
        });

        int claimable = down ? _context.Resolve<GameNotificationManager>().GetBadgeQuestNotifier().GetRewardStatus() : 0;
        HudTaps.Log("passport", DauInteractions.TapOnHud.GetItemByPassportPage(to), claimable);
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
        if (way.Y > 0)
            PageFlipButtonClickedHandler();
        else
            PageFlipBackwardButtonClickedHandler();
    }
}
