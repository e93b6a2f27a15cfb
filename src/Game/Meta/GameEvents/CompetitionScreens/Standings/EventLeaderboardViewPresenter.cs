/*
 * Drives the leaderboard modal: it passes a view model to the header, timer and members list, and
 * turns button clicks into events for its owner. Refresh first shows a reduced state, and the
 * message at the end of the list's introduction completes it with the result, the hint and the
 * remaining buttons. A finished submit comes in through HandleSubmitEnded, which skips that
 * message and enables the buttons at once. OnHide stores the values shown, clears the parts and
 * drops the view model, so Refresh is needed again before the next showing.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Player;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Themes;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Standings;

/// <summary>A competition's leaderboard: the league, the multipliers, the list, a hint and the buttons.</summary>
/// <remarks>The hint, the result and the buttons that submit or claim appear when the list has introduced the own row.</remarks>
public class EventLeaderboardViewPresenter : ModalsViewPresenter, IEventLeaderboardViewPresenter, IEventProvider
{
    private const string ClaimTextLoc = "DAILY_EVENT_CLAIM";
    /// <summary>
    /// Label of the claim button after a lost event. That button appears for an ended event whether
    /// it was won or not.
    /// </summary>
    private const string GoToLoc = "GOTO_MAP";

    /// <summary>
    /// Static, so it outlasts a single presenter and is shared by all instances, including those of
    /// subclasses.
    /// </summary>
    private static readonly ProcessValue<bool> s_lotteryThrobbingDone = new(false);

    /// <summary>A second way to play on; null for none.</summary>
    [Authored]
    protected internal UiButton? _okayButton;

    [Authored]
    protected internal UiButton _centralOkayButton = null!;

    [Authored]
    protected internal UiButton _claimButton = null!;

    /// <summary>Null for competitions that submit by themselves.</summary>
    [Authored]
    protected internal UiButton? _submitButton;

    [Authored]
    protected internal UiButton? _infoButton;

    [Authored]
    protected internal UiButton[] _rewardsButton = [];

    [Authored]
    protected internal UiButton? _headerBGButton;

    /// <summary>Draws attention to the prizes, once in a run of the game.</summary>
    [Authored]
    protected internal ThrobbingAnimator? _lotteryButtonThrobbingAnimator;

    [Authored]
    protected internal LocalizedTextPro _claimButtonTextLoc = null!;

    [Authored]
    protected internal LocalizedTextPro _finalTextLocalized = null!;

    [Authored]
    protected internal ClockCountdownText _clockCountdownText = null!;

    [Authored]
    protected internal EventLeaderboardScrollView _leaderboardScrollView = null!;

    [Authored]
    protected internal UiText[] _currentScoreTexts = [];

    /// <summary>The header of each league; empty for an event without leagues.</summary>
    [Authored]
    protected internal EventLeaderboardHeaderPanel[] _headerPanels = [];

    [Authored]
    protected internal LocalizedTextPro? _bottomText;

    [Authored]
    protected internal EventLeaderboardTopPanel? _leaderboardTopPanel;

    [Authored]
    protected internal HyperLinksHandler? _rulesClickHandler;

    [Authored]
    protected internal UiImage _eventIconImage = null!;

    [Authored]
    protected internal UiImage? _eventBadge;

    [Authored]
    protected internal LocalizedTextPro[] _eventNames = [];

    [Authored]
    protected internal CompetitionEventMultiplierWidget? _multiplierWidget;

    private IGameEventManager _gameEventManager = null!;
    private IAccountManager _accountManager = null!;
    /// <summary>
    /// True from the end of a submit until the view is hidden; it influences which hint the event
    /// chooses.
    /// </summary>
    private bool _submitJustEnded;

    public event Action? OnOkayButton;

    public event Action<Transform>? OnSubmitButton;

    public event Action? OnRewardsButton;

    public event Action? HeaderButtonClicked;

    public event Action? RulesButtonClicked;

    public event Action? OnInfoButton;

    /// <summary>
    /// Receives the event's name as its argument, as does the text for a lost event, so a text used
    /// by an override can contain it.
    /// </summary>
    protected virtual string WonFinalTextLoc => "CGE_WON_FINAL_TEXT_LOC";

    protected virtual string LostFinalTextLoc => "CGE_LOST_FINAL_TEXT_LOC";

    /// <summary>
    /// The presenter reaches the list only through this property, so a subclass can supply another
    /// members view by overriding it.
    /// </summary>
    protected virtual IEventLeaderboardMembersView EventLeaderboardMembersView => _leaderboardScrollView;

    /// <summary>The buttons that <see cref="SetButtonsInteractible"/> switches.</summary>
    protected List<UiButton?> AllButtons { get; } = [];

    /// <summary>Null while the view is hidden.</summary>
    protected EventLeaderboardViewModel? ViewModel { get; set; }

    /// <summary>
    /// Null until the context is initialized, which is why hiding and destroying check for it.
    /// </summary>
    protected IEventDispatcher? EventDispatcher { get; private set; }

    protected IGameEventResourceManager ResourceManager { get; private set; } = null!;

    protected IOverlayDialogManager OverlayDialogManager { get; private set; } = null!;

    public string GetEventUid() => ViewModel?.EventUid ?? "";

    public virtual void Refresh(EventLeaderboardViewModel viewModel)
    {
        // Registered before the list is refreshed, so that the end of the introduction can't be
        // missed, however soon it comes.
        ListenToIntroComplete();
        // Set before the list is refreshed, because the list calls RefreshHeaderForLeague, which
        // does nothing without a view model.
        ViewModel = viewModel;
        EventLeaderboardMembersView.Refresh(viewModel, RefreshHeaderForLeague, OverlayDialogManager);
        _clockCountdownText.Init(Localization, viewModel.TimeLeftGetter);
        ShowScoreToSubmit(viewModel.ScoreToSubmit);
        // Hides claim, submit and hint until the introduction has ended. The central button is set
        // separately below, so a running event can be played on meanwhile.
        DisableButtons();
        _centralOkayButton.SceneObject.SetActive(!viewModel.IsEnded);
        OfferPages(!viewModel.IsEnded);
        _finalTextLocalized.SceneObject.SetActive(false);
        // Needed besides the list's callback, which is not called while the items are still being
        // fetched; the header would otherwise stay empty until then.
        RefreshHeaderForLeague(viewModel.League);
        RefreshThrobbing();
        ResourceManager.ShowSprite(viewModel.EventUid, GameEventResKeys.Icon, "Icon", _eventIconImage);
        if (_eventBadge is not null)
        {
            string badge = viewModel.League.ToBadgeSpriteName();
            ResourceManager.ShowSprite(viewModel.EventUid, badge, $"badge '{badge}'", _eventBadge);
        }

        Array.ForEach(_eventNames, label => label.SetRawText(viewModel.EventName));
    }

    public void HandleSubmitEnded(List<EventLeaderboardItemBase> items, int newSubmittedScore, League league)
    {
        // Set before EnableButtons, which passes it on when it asks the event for a hint.
        _submitJustEnded = true;
        // Hiding everything first removes a submit button or hint that no longer applies, since
        // EnableButtons returns early in some cases and leaves the rest as it is.
        DisableButtons();
        EnableButtons();
        EventLeaderboardMembersView.HandleContentChangeEnded(items, league);
        // The score has just been submitted, so nothing is left to submit.
        ShowScoreToSubmit(0);
        RefreshHeaderForLeague(league);
    }

    /// <summary>
    /// The list holds null for buttons that this layout lacks; those are skipped.
    /// </summary>
    public void SetButtonsInteractible(bool value) => AllButtons.ForEach(button => button?.Interactable = value);

    public void HandleContentChangeStarted() => EventLeaderboardMembersView.HandleContentChangeStarted();

    public void RefreshContentOnEnabling() => _multiplierWidget?.Refresh(displayOnGameEventEnded: true);

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _gameEventManager = context.Resolve<IGameEventManager>();
        _accountManager = context.Resolve<IAccountManager>();
        EventDispatcher = context.Resolve<IEventDispatcher>();
        ResourceManager = context.Resolve<IGameEventResourceManager>();
        OverlayDialogManager = context.Resolve<IOverlayDialogManager>();
        Array.ForEach(_headerPanels, panel => panel.Init(context));
        _leaderboardTopPanel?.Init(context);
        EventLeaderboardMembersView.Init(context);

        // These three share one event, so the owner decides what a click means, such as claiming
        // or playing on.
        UiButton?[] okayButtons = [_okayButton, _centralOkayButton, _claimButton];
        // The event is read at the time of the click, so handlers added to it later are reached as
        // well.
        foreach (UiButton? button in okayButtons)
            button?.ReplaceOnClick(() => OnOkayButton?.Invoke());

        _submitButton?.ReplaceOnClick(() => OnSubmitButton?.Invoke(_submitButton.Transform));
        _rewardsButton.ReplaceOnClick(() => OnRewardsButton?.Invoke());
        _headerBGButton?.ReplaceOnClick(() => HeaderButtonClicked?.Invoke());
        _infoButton?.ReplaceOnClick(() => OnInfoButton?.Invoke());
        _rulesClickHandler?.Setup(() => RulesButtonClicked?.Invoke());
        // Cleared first so that a repeated initialization doesn't list the buttons twice.
        AllButtons.Clear();
        AllButtons.AddRange([.. _rewardsButton, _headerBGButton, _infoButton, _submitButton, .. okayButtons, CloseButton]);
    }

    protected override void OnShow()
    {
        base.OnShow();
        // Undoes a lock that may remain from before the view was hidden.
        SetButtonsInteractible(true);
        RefreshContentOnEnabling();
        // Nothing is triggered if the event is no longer found.
        _gameEventManager.FindGameEventByUid(ViewModel?.EventUid)?.TriggerLiveOpsEvent("snapshot");
    }

    protected override void OnHide()
    {
        // Comes first, so that an introduction ending during the cleanup can't bring the buttons
        // back.
        EventDispatcher?.RemoveListener<EventLeaderboardIntroComplete>(IntroCompleteHandler);
        Array.ForEach(_headerPanels, static panel => panel.Clear());
        _leaderboardTopPanel?.Clear();
        // Must precede Clear, after which the list no longer knows its event or items.
        EventLeaderboardMembersView.SetShownValues();
        EventLeaderboardMembersView.Clear();
        _clockCountdownText.Uninit();
        DisableButtons();
        ViewModel = null;
        _finalTextLocalized.SceneObject.SetActive(false);
        _submitJustEnded = false;
        base.OnHide();
    }

    /// <summary>
    /// Covers a view destroyed while still shown; after OnHide the view model is already null.
    /// </summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        EventDispatcher?.RemoveListener<EventLeaderboardIntroComplete>(IntroCompleteHandler);
        ViewModel?.Destroy();
    }

    protected void ListenToIntroComplete()
    {
        // Removing before adding leaves one registration, however often Refresh is called.
        // Otherwise the handler would run several times per message.
        EventDispatcher?.RemoveListener<EventLeaderboardIntroComplete>(IntroCompleteHandler);
        EventDispatcher?.AddListener<EventLeaderboardIntroComplete>(IntroCompleteHandler);
    }

    protected virtual void RefreshHeaderForLeague(League league)
    {
        if (ViewModel is null)
            return;

        // Exactly the header at the league's index is active: for league value 2, the third one.
        // With no headers the loop does nothing.
        for (int i = 0; i < _headerPanels.Length; i++)
            _headerPanels[i].SceneObject.SetActive(i == (int)league);

        // An index beyond the headers gives null, so an event without leagues still refreshes the
        // top panel.
        _headerPanels.ElementAtOrDefault((int)league)?.Refresh(ViewModel.EventUid, ViewModel.EventName, league);
        _leaderboardTopPanel?.Refresh(ViewModel.EventUid, league);
    }

    /// <summary>Shows the ways to the pages that explain the event, which only a running one has.</summary>
    protected void OfferPages(bool isOffered)
    {
        _rulesClickHandler.SetActiveSafe(isOffered);
        _infoButton.SetActiveSafe(isOffered);
        Array.ForEach(_rewardsButton, button => button.SceneObject.SetActive(isOffered));
        // The header stays in place and only stops reacting to taps, whereas the other ways are
        // hidden.
        _headerBGButton?.Enabled = isOffered;
    }

    /// <summary>
    /// Leaves the central button alone; Refresh and EnableButtons decide about that one.
    /// </summary>
    protected void DisableButtons()
    {
        _claimButton.SceneObject.SetActive(false);
        _submitButton.SetActiveSafe(false);
        _okayButton.SetActiveSafe(false);
        _bottomText.SetActiveSafe(false);
    }

    /// <summary>
    /// An ended event offers the claim button alone. A running one offers the central button, and
    /// submit and hint only if the event can still be found.
    /// </summary>
    protected virtual void EnableButtons()
    {
        if (ViewModel is { IsEnded: true })
        {
            _claimButton.SceneObject.SetActive(true);
            return;
        }

        _centralOkayButton.SceneObject.SetActive(true);
        if (_gameEventManager.FindGameEventByUid(ViewModel?.EventUid) is not CompetitionGameEvent gameEvent)
            return;

        // Submit needs both conditions: an event that submits by itself never shows it, and
        // neither does one whose current action is something else.
        _submitButton.SetActiveSafe(
            !gameEvent.ShouldAutoSubmit && gameEvent.GetCurrentAction() == CompetitionEventAvailableAction.Submit);
        if (_bottomText is null)
            return;

        // An empty id means there is no hint, and the label is then hidden.
        string hint = gameEvent.GetHintTextId(_submitJustEnded, out string? argument);
        _bottomText.SceneObject.SetActive(hint.Length > 0);
        _bottomText.SetTextId(hint, argument is null ? null : [argument]);
    }

    private void IntroCompleteHandler(EventLeaderboardIntroComplete message)
    {
        // Also switches the result off for a running event, which has none yet.
        _finalTextLocalized.SceneObject.SetActive(ViewModel is { IsEnded: true });
        if (ViewModel is { IsEnded: true })
        {
            bool isWon = ViewModel.IsWon();
            _finalTextLocalized.SetTextId(isWon ? WonFinalTextLoc : LostFinalTextLoc, [ViewModel.EventName]);
            _claimButtonTextLoc.SetTextId(isWon ? ClaimTextLoc : GoToLoc);
        }

        // Follows the texts, so the claim button appears with its proper label.
        EnableButtons();
    }

    private void ShowScoreToSubmit(int score) => Array.ForEach(_currentScoreTexts, label => label.Text = $"{score}");

    private void RefreshThrobbing()
    {
        if (_lotteryButtonThrobbingAnimator is not { } animator || s_lotteryThrobbingDone.Value)
            return;

        // Throbs only for a profile without an email, and only then is the flag set. With an email
        // both stay false, so the next Refresh checks again.
        animator.Enabled = s_lotteryThrobbingDone.Value = string.IsNullOrEmpty(_accountManager.Profile.Email);
        // Steps 0 and 1 keep the animation going; step 2 switches it off.
        animator.SetStepDoneCallback(step => animator.Enabled = step <= 1);
    }
}
