/*
 * Shows the set list, the totals and the wild-card strip, and turns taps into events for the
 * controller. OnContextInitialized wires the fixed controls, Setup then supplies the model, and
 * the list asks ProvideData for its rows, which wires new ones and binds them to a set. Scrolling
 * by code goes through FocusOnListItem and ScrollToListItem, which share one tween that a drag or
 * a hide stops. OnHide drops the model, and row binding and refreshing do nothing until the next
 * Setup.
 */
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Meta.Collection.WildCards;
using Tilewind.Services.Analytics;
using Tilewind.Services.Notifiers;
using Tilewind.Ui.Lists.Templated;
using Tilewind.Ui.Modals;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Collection.Sets;

/// <summary>The view of the collection's main modal. <see cref="CollectionFirstVisit"/> draws its tutorial.</summary>
public sealed class CollectionMainModalViewPresenter : ModalsViewPresenter, ICollectionMainModalViewPresenter
{
    private const string SetsProgressLocalizedTextId = "COLLECTION_SETS_PROGRESS";
    private const string CardsProgressLocalizedTextId = "COLLECTION_CARDS_PROGRESS";
    private const string SetRewardLocalizedTextId = "COLLECTION_SET_REWARD";
    private const string UnlockSetHint = "UNLOCK_SET_HINT";
    private const float TokenProgressSeconds = 1.2f;
    /// <summary>
    /// Also the tutorial's first wait, so the hand appears as the scroll ends.
    /// </summary>
    private const float FocusScrollSeconds = 1;

    [Authored]
    internal RecyclingVerticalScrollListAdvanced _list = null!;

    [Authored]
    internal UiButton _topButton = null!;

    [Authored]
    internal UiButton _bottomButton = null!;

    [Authored]
    internal UiButton _infoButton = null!;

    [Authored]
    internal ProgressBar _setsProgress = null!;

    [Authored]
    internal UiText _setsProgressText = null!;

    [Authored]
    internal UiButton _setsProgressButton = null!;

    [Authored]
    internal ProgressBar _cardsProgress = null!;

    [Authored]
    internal UiText _cardsProgressText = null!;

    [Authored]
    internal UiButton _cardsProgressButton = null!;

    [Authored]
    internal NotifierWidget _wildCardNotifierWidget = null!;

    [Authored]
    internal WildCardTokenProgressWidget _tokenProgressWidget = null!;

    [Authored]
    internal WildCardButtonWidget _wildCardButtonWidget = null!;

    [Authored]
    internal CollectionFirstVisit _firstVisit = null!;

    /// <summary>
    /// Rows whose events are already connected. The list reuses rows, so connecting at each bind
    /// would raise an event several times for one tap.
    /// </summary>
    private readonly HashSet<CollectionSetItem> _wiredRows = [];
    private IOverlayDialogManager _overlayDialogManager = null!;
    private CollectionSetsViewModel? _setsViewModel;
    /// <summary>
    /// The token data not yet shown in full; null once SetupWildCardToken has passed it on.
    /// </summary>
    private WildCardTokenProgressWidgetData? _heldTokens;
    private Tween? _scrolling;
    private bool _wasMoving;

    public event Action? InfoModalButtonPressed;

    public event Action<string>? CardsModalButtonPressed;

    public event Action<string>? ClaimSetButtonPressed;

    public event Action<string>? StateSeen;

    public event Action? OnWildCardTokenClicked;

    public event Action<WildCardButtonWidget>? OnWildCardClicked;

    public event Action<WildCardItem>? OnWildCardProgressFilled;

    public void Setup(CollectionSetsViewModel model, bool tutorialMode)
    {
        // Must be set before RefillCells, because ProvideData leaves rows unbound while there is
        // no model.
        _setsViewModel = model;
        _list.totalCount = model.Sets.Length;
        _list.RefillCells();
        UpdateProgress(model);
        _heldTokens = new WildCardTokenProgressWidgetData(model.WctAmount, model.WctAmountDelta, TokenProgressSeconds)
        {
            OnWildCardTokenClicked = () => OnWildCardTokenClicked?.Invoke(),
            OnWildCardProgressFilled = wildCard => OnWildCardProgressFilled?.Invoke(wildCard),
        };
        // A first visit shows the old amount and keeps the gain for later: 120 with a delta of 20
        // shows as 100 with 0, and the full data stays held until SetupWildCardToken.
        if (tutorialMode)
            _tokenProgressWidget.Setup(
                _heldTokens with { WctAmount = model.WctAmount - model.WctAmountDelta, WctAmountDelta = 0 });
        else
            SetupWildCardToken();
    }

    /// <summary>
    /// Uses the held data once; a second call does nothing until Setup holds new data.
    /// </summary>
    public void SetupWildCardToken()
    {
        if (_heldTokens is not null)
            _tokenProgressWidget.Setup(_heldTokens);

        _heldTokens = null;
    }

    /// <summary>
    /// Jumps at once. Dialogs close and a running scroll stops even for an index outside the list,
    /// for which it returns null; an empty list therefore gives null for both 0 and -1.
    /// </summary>
    public CollectionSetItem? FocusOnListItem(int index)
    {
        _overlayDialogManager.HideAllOverlayDialogs();
        _scrolling?.Stop();
        if (index < 0 || index >= _list.totalCount)
            return null;

        _list.InstantFocusOnListItem(index);
        return FindRow(index);
    }

    public void ScrollToListItem(int index)
    {
        // A focused row lies at the middle of the view, which is past the end for the last ones.
        float from = Math.Clamp(_list.VerticalPosition, 0, 1);
        // The jump only measures where the row ends up. The old position is put back at once and
        // the tween covers the way, for example from 0 to a focused 1.05, held to 1.
        FocusOnListItem(index);
        float to = Math.Clamp(_list.VerticalPosition, 0, 1);
        _list.VerticalPosition = from;
        _scrolling = Tweens.Value(from, to, FocusScrollSeconds, position => _list.VerticalPosition = position, this)
            .WithEase(Ease.InOutSine);
    }

    public void PlayTutorial()
    {
        // Jumping to the last set gives the scroll to the first its full length. The first row is
        // looked up only when its step begins, since the list may have bound that index to another
        // row by then.
        FocusOnListItem(_list.totalCount - 1);
        ScrollToListItem(0);
        _firstVisit.Play(FocusScrollSeconds, _infoButton.Transform, () => FindRow(0)?.CenterPoint);
    }

    /// <summary>Lets the tutorial go on after the info page.</summary>
    public override void Refresh() => _firstVisit.Resume();

    public void RefreshItems()
    {
        if (_setsViewModel is null)
            return;

        _list.RefreshCells();
        UpdateProgress(_setsViewModel);
    }

    public void InitWildCardNotifier(INotifierStatus status) => _wildCardNotifierWidget.Init(status);

    public void ShowUnlockSetHint() =>
        _overlayDialogManager.ShowFloatingText(_tokenProgressWidget.Transform, UnlockSetHint);

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _list.OnNextItemInit += ProvideData;
        _tokenProgressWidget.Init(context);
        _infoButton.ReplaceOnClick(OnInfoTapped);
        _wildCardButtonWidget.ReplaceOnClick(() => OnWildCardClicked?.Invoke(_wildCardButtonWidget));
        _setsProgressButton.ReplaceOnClick(OnSetsProgressTapped);
        _cardsProgressButton.ReplaceOnClick(OnCardsProgressTapped);
        _topButton.ReplaceOnClick(() => ScrollToListItem(0));
        _bottomButton.ReplaceOnClick(() => ScrollToListItem(_list.totalCount - 1));
        _firstVisit.Init(OnTapInfoTutorial, OnTapFirstSetTutorial);
    }

    protected override void OnFrame()
    {
        // The finger wins: a tween still running would keep writing VerticalPosition against the
        // drag.
        if (_list.IsDragging)
            _scrolling?.Stop();

        // The velocity is compared squared, so the list counts as moving above a speed of 1.
        ShowMoving(_list.IsDragging || _list.Velocity.LengthSquared() > 1);
    }

    protected override void OnHide()
    {
        base.OnHide();
        _firstVisit.Stop();
        _scrolling?.Stop();
        _list.StopMovement();
        _tokenProgressWidget.Stop();
        // Also resets _wasMoving, so the next show starts from rest.
        ShowMoving(false);
        (_setsViewModel, _heldTokens) = (null, null);
    }

    private void ShowMoving(bool isMoving)
    {
        // This runs each frame, so dialogs close only at the step from rest to motion; otherwise a
        // bubble opened during motion would vanish at the next frame.
        if (isMoving && !_wasMoving)
            _overlayDialogManager.HideAllOverlayDialogs();

        _wasMoving = isMoving;
        _topButton.SceneObject.SetActive(isMoving);
        _bottomButton.SceneObject.SetActive(isMoving);
    }

    /// <summary>
    /// The list reuses its rows, so an index out of view may have no row and give null.
    /// </summary>
    private CollectionSetItem? FindRow(int index) =>
        _list.Content!.SceneObject.GetAllInChildren<CollectionSetItem>().Find(row => row.listIndex == index);

    private void ProvideData(IScrollable item, int index)
    {
        if (_setsViewModel is null)
            return;

        var row = (CollectionSetItem)item;
        if (_wiredRows.Add(row))
        {
            row.MaskRect = _list.View;
            row.CardsModalButtonPressed += OnSetTapped;
            row.OpenButtonPressed += OnClaimTapped;
            row.LockButtonPressed += OnLockTapped;
            row.ShowRewardButtonPressed += OnRewardTapped;
            row.StateSeen += setUid => StateSeen?.Invoke(setUid);
        }

        row.OnInit(index, _setsViewModel.Sets[index]);
    }

    private void UpdateProgress(CollectionSetsViewModel model)
    {
        _setsProgress.ShowCount(_setsProgressText, model.UnlockedSets, model.TotalSets);
        _cardsProgress.ShowCount(_cardsProgressText, model.CollectedCards, model.TotalCards);
    }

    private void OnSetsProgressTapped()
    {
        if (_setsViewModel is not { } model)
            return;

        // The bar counts unlocked sets; the bubble also gives the completed ones.
        _overlayDialogManager.ToggleBubble(
            _setsProgress.Transform, SetsProgressLocalizedTextId, null,
            model.CompletedSets, model.TotalSets, model.UnlockedSets);
    }

    private void OnCardsProgressTapped()
    {
        if (_setsViewModel is not { } model)
            return;

        _overlayDialogManager.ToggleBubble(
            _cardsProgress.Transform, CardsProgressLocalizedTextId, null, model.CollectedCards, model.TotalCards);
    }

    private void OnInfoTapped()
    {
        CollectionScreens.LogTap(DauInteractions.Collection.Info);
        _overlayDialogManager.HideAllOverlayDialogs();
        InfoModalButtonPressed?.Invoke();
    }

    /// <summary>
    /// The overlay takes the tap in place of the info button, so the button's action is repeated
    /// here, without logging it as a tap.
    /// </summary>
    private void OnTapInfoTutorial()
    {
        InfoModalButtonPressed?.Invoke();
        AudioProxy.PlaySound("GenericButtonTap");
    }

    private void OnTapFirstSetTutorial()
    {
        // With no model or no sets nothing opens. The call bypasses the row, so the row's tap log
        // and lock hint are skipped.
        if (_setsViewModel?.Sets is [var first, ..])
            OnSetTapped(first.Uid);
    }

    private void OnSetTapped(string setUid)
    {
        _overlayDialogManager.HideAllOverlayDialogs();
        // Raised for locked sets too; the controller ignores those.
        CardsModalButtonPressed?.Invoke(setUid);
        AudioProxy.PlaySound("GenericButtonTap");
    }

    private void OnClaimTapped(string setUid)
    {
        _overlayDialogManager.HideAllOverlayDialogs();
        ClaimSetButtonPressed?.Invoke(setUid);
    }

    private void OnLockTapped(CollectionSetViewModel set, Transform anchor) => _overlayDialogManager.ShowFloatingText(
        anchor, set.ComingSoon ? "COMING_SOON_BUTTON_TITLE" : CollectionSetItem.CollectionLockedSetLevel, set.UnlockLevelName);

    private void OnRewardTapped(CollectionSetViewModel set, Transform anchor)
    {
        if (set.Unlocked)
            _overlayDialogManager.ToggleBubble(anchor, SetRewardLocalizedTextId, set.Reward.ToAmounts());
    }
}
