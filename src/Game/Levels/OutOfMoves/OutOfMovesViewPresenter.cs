/*
 * Runs the out-of-moves modal from entrance to exit. The owner passes in the offer, the board and
 * the level through the Setup methods, picks pages with UpdateContent and listens to the events,
 * which only report what the player wants. UpdateContent stores the page and refreshes it now or
 * after an outro; RefreshContentByCurrentEvent then sets the shared parts and the buttons, and
 * ShowPage picks the offer or a warning. _showing and _firstAppearance follow the entrance and the
 * exit, and the two animation flags follow a change of page.
 */
using Engine.Clips;
using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Levels.Goals;
using Tilewind.Levels.Stakes;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Promotions.Banners;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Inputs;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Offers more moves, shows the board once more, and warns page by page of what giving up costs.</summary>
public sealed class OutOfMovesViewPresenter : ModalsViewPresenter, IOutOfMovesViewPresenter
{
    /// <summary>
    /// How long a new page takes no tap: until it has faded in, and for the rest of a double click on a button of the old one.
    /// </summary>
    private const float SettlingSeconds = 0.5f;

    private const string ShuffleTitle = "OOM_SPECIAL_RESHUFFLE_STATE_HEADER";
    private const string UsualTitle = "OUT_OF_MOVES_TITLE";
    private const string AnalyticsCategory = DauInteractions.OutOfMoves.CategoryName;

    [Authored]
    internal Animator _animator = null!;

    [Authored]
    internal LocalizedTextPro _titleLocalization = null!;

    [Authored]
    internal OutOfMovesStageLook _stageLook = null!;

    [Authored]
    internal OutOfMovesOffer _offer = null!;

    [Authored]
    internal OutOfMovesWarnings _warnings = null!;

    [Authored]
    internal SceneObject _shuffleText = null!;

    /// <summary>The warning that giving up costs a life.</summary>
    [Authored]
    internal SceneObject _lifeWarning = null!;

    [Authored]
    internal MovesButton _actionButton = null!;

    [Authored]
    internal UiButton _showMatch3BoardButton = null!;

    /// <summary>The open board, with its own buttons below.</summary>
    [Authored]
    internal OutOfMovesMatch3BoardViewer _match3Viewer = null!;

    [Authored]
    internal MovesButton _m3ActionButton = null!;

    [Authored]
    internal UiButton _closeMatch3Button = null!;

    /// <summary>The guide on top of the offer.</summary>
    [Authored]
    internal List<SceneObject> _topDeduriParts = [];

    /// <summary>The parts shown instead when the win streak's super disco ball is at stake.</summary>
    [Authored]
    internal List<SceneObject> _topSdbParts = [];

    /// <summary>The guide's speech bubble, shown when the page has no other content.</summary>
    [Authored]
    internal GenericInfoPanel _speechBubble = null!;

    [Authored]
    internal BannerContainer _bannerContainer = null!;

    /// <summary>Shown while a turn of the prize wheel costs something.</summary>
    [Authored]
    internal List<SceneObject> _notFreeSpinDescription = [];

    /// <summary>
    /// Shown while the player has a free move, the opposite of _notFreeSpinDescription.
    /// </summary>
    [Authored]
    internal List<SceneObject> _arrowFreeSpinGo = [];

    private BannerManager _bannerManager = null!;
    private IPlayerManager _playerManager = null!;
    private IInputManager _inputManager = null!;
    private OfferConfig _offerConfig;
    /// <summary>
    /// OpenBoard reads this and the goal panel, so SetupBoard has to run before the player can tap
    /// the board button.
    /// </summary>
    private UiRect _board = null!;
    private GoalResourcesPanel _goalResourcesPanel = null!;
    private OutOfMovesContentData _contentData = new();
    /// <summary>
    /// Starts as Gains, the enum's zero value, so a first UpdateContent with Gains counts as no
    /// change and plays no outro.
    /// </summary>
    private OutOfMovesViewContentMode _contentMode;
    /// <summary>
    /// True while an outro still shows the old page under the new _contentMode. RefreshWarning then
    /// leaves the page alone, and a refresh does not trigger the intro.
    /// </summary>
    private bool _isAnimatingContentChange;

    /// <summary>True while the text changes between two warnings; the rest of the page stays.</summary>
    private bool _isAnimatingContentDescriptionChange;

    /// <summary>True until the modal begins to hide.</summary>
    private bool _showing;

    /// <summary>True until the entrance animation is over.</summary>
    private bool _firstAppearance;

    /// <summary>
    /// Like the events below, this starts with an empty handler, so it can be raised without a null
    /// check.
    /// </summary>
    public event Action TriedToPurchase = static () => { };

    public event Action OpenedGacha = static () => { };

    public event Action<string> TriedToUseInventory = static _ => { };

    public event Action ShowAnimCompleted = static () => { };

    public event Action ShowMatch3Board = static () => { };

    public event Action HideMatch3Board = static () => { };

    public float DelayBeforeWalletHide => 3;

    public void SetupOfferConfig(OfferConfig offerConfig, int defaultMovesOffered, int movesOffered)
    {
        // SetupButtons needs the config for the price on both buttons at each refresh, so it is
        // kept here as well as given to _offer.
        _offerConfig = offerConfig;
        _offer.Setup(offerConfig, defaultMovesOffered, movesOffered);
    }

    public void SetupFreeMove(bool haveFreeMove)
    {
        foreach (SceneObject part in _arrowFreeSpinGo)
            part.SetActive(haveFreeMove);

        foreach (SceneObject part in _notFreeSpinDescription)
            part.SetActive(!haveFreeMove);
    }

    public void SetupSkipBanner(bool skipBanner, ILevel level)
    {
        ApplyPalette(_stageLook.Apply(level));

        // Without its banner, the offer is there for the second click of a double click on what has led back to it.
        if (skipBanner)
            _inputManager.AddAutoReleaseLock(new object(), SettlingSeconds);

        // Only now the entrance is known.
        _animator.SetNumber(OutOfMovesMotion.SkipBanner, skipBanner ? 1 : 0);
        // Play comes after the number is set, so that the entrance starts with the right variant.
        _animator.Play(OutOfMovesMotion.Show);
    }

    public void SetupBoard(UiRect board, GoalResourcesPanel goalResourcesPanel)
    {
        _board = board;
        _goalResourcesPanel = goalResourcesPanel;
    }

    public void UpdateContent(OutOfMovesViewContentMode contentMode, OutOfMovesContentData contentData, bool skipOutro)
    {
        // The old mode is read before it is overwritten, because the animation depends on where
        // the change comes from as well as where it goes.
        OutOfMovesViewContentMode old = _contentMode;
        _contentMode = contentMode;
        _contentData = contentData;
        // A call may come while an earlier outro is still running. Clearing both flags keeps that
        // change from marking this one.
        _isAnimatingContentChange = false;
        _isAnimatingContentDescriptionChange = false;
        // Without a real change, or with skipOutro, the page is refreshed at once and no input is
        // locked.
        if (contentMode != old && !skipOutro)
        {
            // The key object is not kept anywhere, so the lock ends by its time limit and not by a
            // call from here.
            _inputManager.AddAutoReleaseLock(new object(), SettlingSeconds);
            if (contentMode == OutOfMovesViewContentMode.ShowMatch3Board)
            {
                // The board does not wait for this outro. The refresh below runs at once and only
                // adds the board, leaving the old page's content in place to fade with the window.
                _animator.SetTrigger(OutOfMovesMotion.StartContentOutro);
            }
            else if (old != OutOfMovesViewContentMode.ShowMatch3Board)
            {
                // The page gets its new content once the old one has faded out.
                _isAnimatingContentDescriptionChange = old == OutOfMovesViewContentMode.SecondModal;
                // From here until OnContentOutroAnimEnded the fields describe the new page while
                // the old one is visible. From Gains to SecondModal, for example, the offer stays
                // in view until the outro has ended.
                _isAnimatingContentChange = true;
                _animator.SetTrigger(OutOfMovesMotion.ChangeContentOutro);
                return;
            }
            else
            {
                // Leaving the board has its own animation. The flag only needs to last through the
                // refresh below, where it holds back StartContentIntro, and is cleared right
                // after.
                _animator.SetTrigger(OutOfMovesMotion.HideShowGameBoard);
                _isAnimatingContentChange = true;
            }
        }

        RefreshContentByCurrentEvent();
        // No outro is pending on this path. If the flag stayed set, RefreshWarning would go on
        // ignoring its calls.
        _isAnimatingContentChange = false;
    }

    /// <summary>
    /// Reads the stored data again, so it can be called on its own when only the cost of a life may
    /// have changed. A lost shuffle shows no life warning.
    /// </summary>
    public void RefreshLifeWarning() =>
        _lifeWarning.SetActive(_contentMode != OutOfMovesViewContentMode.ShuffleLost && _contentData.CostsLife);

    public void RefreshWarning()
    {
        // Does nothing unless a warning is in view. During an outro it also waits, as ShowPage
        // would put the new page's content into the one that is fading out; the refresh after the
        // outro reads the current data anyway.
        if (_warnings.SceneObject.ActiveInHierarchy && !_isAnimatingContentChange)
            ShowPage();
    }

    /// <summary>Returns the current page's name for analytics.</summary>
    public string GetCurrentScreenInfoForDauAnalytics() => _contentMode switch
    {
        OutOfMovesViewContentMode.ThirdModal => "oom_screen_3 " + _warnings.ConvertToAnalyticsString(),
        OutOfMovesViewContentMode.SecondModal => "oom_screen_2 " + _warnings.ConvertToAnalyticsString(),
        _ => "oom_screen_1_extra_moves",
    };

    public override void Hide()
    {
        // The exit animation starts once per showing. A second call, or one after
        // OnHideAnimStarted, finds _showing false and only reaches the base class.
        if (_showing)
        {
            OnHideAnimStarted();
            _animator.SetTrigger(OutOfMovesMotion.Hide);
        }

        base.Hide();
    }

    [AnimationTriggered(OutOfMovesMotion.Show)]
    public void OnShowAnimCompleted()
    {
        // The bubble and the escalation exclude each other: an escalated offer on the Gains page
        // hides the bubble, and every other case shows it.
        bool escalates = _contentMode == OutOfMovesViewContentMode.Gains && _offer.IsEscalated;
        // The escalation plays only at the end of the first entrance. If this handler runs again
        // in the same showing, _firstAppearance is already false.
        if (_firstAppearance && escalates)
            _offer.PlayEscalation();

        if (escalates)
            _speechBubble.Hide();
        else
            _speechBubble.Show();

        _firstAppearance = false;
        // The modal may have begun to hide before its entrance was over. Listeners are then not
        // told that it is ready.
        if (_showing)
            ShowAnimCompleted();
    }

    public void OnHideAnimStarted() => _showing = false;

    [AnimationTriggered(OutOfMovesMotion.ChangeContentOutro)]
    public void OnContentOutroAnimEnded()
    {
        // Cleared before the refresh, so that the new content gets its intro and RefreshWarning
        // works again. The description flag is left as it is for the refresh to read.
        _isAnimatingContentChange = false;
        RefreshContentByCurrentEvent();
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _bannerManager = context.Resolve<BannerManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _inputManager = context.Resolve<IInputManager>();
        // The parts resolve their own services from the same context. This has to happen before
        // the Setup methods and UpdateContent use them.
        _stageLook.Init(context);
        _warnings.Init(context);
        _actionButton._priceComponent.Init(context);
        _m3ActionButton._priceComponent.Init(context);
    }

    protected override void OnShow()
    {
        // Both flags are set before the base class runs, so whatever that sets off already sees a
        // modal that is showing for the first time.
        _showing = true;
        _firstAppearance = true;
        base.OnShow();
        // An earlier showing may have ended with the board open and these buttons locked.
        SetButtonsInteractable(true);
        _bannerManager.FillContainerWithBanners(_bannerContainer);
        // The lambda looks up OpenedGacha at the time of the tap. Passing the event's delegate
        // itself would leave out handlers that are added later.
        _bannerManager.SetupOutOfMovesCallbacks(() => OpenedGacha(), showMatch3BoardCallback: null);
    }

    protected override void OnHide()
    {
        base.OnHide();
        _speechBubble.Hide();
        // OnShow fills the container anew each time, so it is emptied here to keep banners from
        // piling up.
        _bannerContainer.Clear();
    }

    protected override void OnCloseButton()
    {
        // Logged before the base class acts, while _contentMode still names the page that is being
        // closed.
        Analytics.LogEvent(new DauInteractionsEvent(
            AnalyticsCategory, GetCurrentScreenInfoForDauAnalytics(), DauInteractions.OutOfMoves.Close, 0));
        base.OnCloseButton();
    }

    private void RefreshContentByCurrentEvent()
    {
        // The animator gets 1 only after an outro that left SecondModal, as on the way to
        // ThirdModal. Every other refresh passes 0, which also resets the value of an earlier
        // change.
        _animator.SetNumber(OutOfMovesMotion.UpdateContentIntro, _isAnimatingContentDescriptionChange ? 1 : 0);
        if (_contentMode == OutOfMovesViewContentMode.ShowMatch3Board)
        {
            // The window fades as a whole, with the page on it.
            _match3Viewer.SceneObject.SetActive(true);
            _animator.SetSwitch(OutOfMovesMotion.ShowingBoard, on: true);
            return;
        }

        // Each page other than the board switches the viewer off, so a change of page ends the
        // look at the board even when CloseBoard was not used.
        _match3Viewer.SceneObject.SetActive(false);
        _animator.SetSwitch(OutOfMovesMotion.ShowingBoard, on: false);
        bool isShuffleLost = _contentMode == OutOfMovesViewContentMode.ShuffleLost;
        _shuffleText.SetActive(isShuffleLost);
        RefreshLifeWarning();
        _actionButton.SceneObject.SetActive(!isShuffleLost);
        _m3ActionButton.SceneObject.SetActive(!isShuffleLost);
        _bannerContainer.SceneObject.SetActive(!isShuffleLost);
        _titleLocalization.SetTextId(isShuffleLost ? ShuffleTitle : UsualTitle);
        // The buttons are set up at every refresh because the number of owned items may have
        // changed since the last one.
        SetupButtons();
        ShowPage();
        // The entrance animation brings in the first page, and the way back from the board has its
        // own, so the intro is left out in both cases.
        if (!_firstAppearance && !_isAnimatingContentChange)
            _animator.SetTrigger(OutOfMovesMotion.StartContentIntro);
    }

    private void ShowPage()
    {
        // Both parts are hidden first and at most one is shown again below. A lost shuffle shows
        // neither.
        _offer.SceneObject.SetActive(false);
        _warnings.SceneObject.SetActive(false);
        // Only the two warnings have losses. The other modes get an empty list, which the test
        // below reads as the offer unless the shuffle was lost.
        IReadOnlyList<LevelStake> losses = _contentMode switch
        {
            OutOfMovesViewContentMode.SecondModal => _contentData.OnSecondPage,
            OutOfMovesViewContentMode.ThirdModal => _contentData.OnThirdPage,
            _ => [],
        };

        // The event that a warning named may have ended since. The offer then takes its place.
        bool isOffer = losses.Count == 0 && _contentMode != OutOfMovesViewContentMode.ShuffleLost;
        // The disco ball parts may show above the offer as well as above a warning. The guide
        // stands only above an offer without them: with SdbLost false, Gains shows the guide and a
        // warning with losses shows neither group.
        bool isSdbShown = _contentData.SdbLost && _contentMode != OutOfMovesViewContentMode.ShuffleLost;
        foreach (SceneObject part in _topDeduriParts)
            part.SetActive(isOffer && !isSdbShown);

        foreach (SceneObject part in _topSdbParts)
            part.SetActive(isSdbShown);

        // The third case, a lost shuffle, has no losses and is no offer, so both parts stay
        // hidden.
        if (isOffer)
            _offer.Show();
        else if (losses.Count > 0)
            _warnings.Show(losses);
    }

    /// <summary>Lets the buttons use an item that the player owns, or else sell the moves.</summary>
    private void SetupButtons()
    {
        // A missing inventory counts as zero items. With 2 owned, both buttons use an item; with 0
        // they start a purchase.
        int owned = _playerManager.PlayerInventory?.GetItemCount(InventoryItems.ExtraMoves) ?? 0;
        Action onAction = owned > 0 ? UseInventoryItem : Purchase;
        _actionButton.Setup(owned, _offerConfig, onAction);
        _m3ActionButton.Setup(owned, _offerConfig, onAction);
        // This runs at each refresh, so the click handlers are replaced. Added ones would pile up
        // and open the board several times with one tap.
        _showMatch3BoardButton.ReplaceOnClick(OpenBoard);
        _closeMatch3Button.ReplaceOnClick(CloseBoard);
    }

    /// <summary>
    /// Locks the page's own buttons while the board is open. The two buttons of the board,
    /// _m3ActionButton and _closeMatch3Button, are left out because they have to work just then.
    /// </summary>
    private void SetButtonsInteractable(bool areInteractable)
    {
        _actionButton._button.Interactable = areInteractable;
        _showMatch3BoardButton.Interactable = areInteractable;
        CloseButton!.Interactable = areInteractable;
    }

    private void UseInventoryItem()
    {
        // The scrims and the analytics name depend on _contentMode, which a listener of
        // TriedToUseInventory may change through UpdateContent, so the event comes last.
        HideScrimsBeforeAction();
        Analytics.LogEvent(new DauInteractionsEvent(
            AnalyticsCategory, GetCurrentScreenInfoForDauAnalytics(), DauInteractions.OutOfMoves.ExtraMovesInventory, 0));
        TriedToUseInventory(InventoryItems.ExtraMoves);
    }

    private void Purchase()
    {
        HideScrimsBeforeAction();
        // The page goes into the purchase path before the event, so that a purchase started by a
        // listener already carries it.
        PurchasePath.Append(GetScreenForPurchasePath());
        TriedToPurchase();
    }

    /// <summary>
    /// The warnings are named with the losses in view, so purchases can be told apart by what was
    /// at stake. The prefixes differ from those of GetCurrentScreenInfoForDauAnalytics, so neither
    /// can stand in for the other.
    /// </summary>
    private string GetScreenForPurchasePath() => _contentMode switch
    {
        OutOfMovesViewContentMode.ThirdModal => "screen_3 " + _warnings.ConvertToAnalyticsString(),
        OutOfMovesViewContentMode.SecondModal => "screen_2 " + _warnings.ConvertToAnalyticsString(),
        _ => "",
    };

    private void OpenBoard()
    {
        // The page's buttons lie behind the board from now on and stay locked until EndBoard.
        // _contentMode does not change here: that takes a call to UpdateContent, which listeners
        // of ShowMatch3Board can make.
        SetButtonsInteractable(false);
        _match3Viewer.SceneObject.SetActive(true);
        // The mask target is read at each opening, so the hole in the cover follows the goal panel
        // as it is now.
        _match3Viewer.ShowScrims(_board, _goalResourcesPanel.InverseMaskTarget);
        ShowMatch3Board();
    }

    private void CloseBoard()
    {
        AudioProxy.PlaySound("GenericButtonTap");
        // The rest waits in the callback, so the viewer stays active while its scrims go. EndBoard
        // comes before the event, so listeners find the page usable again.
        _match3Viewer.HideScrims(() =>
        {
            EndBoard();
            HideMatch3Board();
        });
    }

    private void HideScrimsBeforeAction()
    {
        // The same handlers serve the page's button and the board's, so this tells which one was
        // tapped. Unlike CloseBoard it raises no HideMatch3Board, since the purchase or the item
        // decides what comes next.
        if (_contentMode == OutOfMovesViewContentMode.ShowMatch3Board)
            _match3Viewer.HideScrims(EndBoard);
    }

    /// <summary>
    /// Undoes what OpenBoard did to the viewer and the buttons. Each way of closing the board has
    /// to reach this, or the page's buttons stay locked until the modal is shown again.
    /// </summary>
    private void EndBoard()
    {
        _match3Viewer.SceneObject.SetActive(false);
        SetButtonsInteractable(true);
    }
}
