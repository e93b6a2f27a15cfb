/*
 * Runs the modal that introduces a competition. Setup stores the mode and the callback and builds
 * the view model, OnShow fills the view and subscribes to its buttons, and the buttons claim a
 * reward, open an info modal or close this one. OnPostHide then records on the event what the
 * player has seen and reports through the callback whether play was chosen. The context must be
 * initialised before Setup, and Setup must run before the modal is shown.
 */
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Core.Connectivity;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.CompetitionScreens.Pages;
using Tilewind.Player;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.OverlayDialogs;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Introduction;

/// <summary>Introduces a competition: the way to the qualification, or the player's league and the next one.</summary>
public sealed class CompetitionEventGenericModalController : EventBaseModalsController<ICompetitionEventGenericViewPresenter>
{
    private IGameEventManager _gameEventManager = null!;
    private IPlayerManager _playerManager = null!;
    private ILocalizationManager _localizationManager = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    /// <summary>
    /// GameEvent, EventName and RunningPeriod read through this, so they work only after Setup.
    /// </summary>
    private CompetitionEventViewModel _viewModel = null!;
    private CompetitionEventOpeningMode _mode;
    private Action<bool>? _closeCallback;
    private bool _okayButtonClicked;

    private CompetitionGameEvent GameEvent => _viewModel.CompetitionGameEvent;

    protected override string EventName => GameEvent.NameText;

    protected override DateTime? RunningPeriod => GameEvent.RunningPeriod;

    /// <param name="mode">Why the modal opens.</param>
    /// <param name="gameEvent">The competition.</param>
    /// <param name="closeCallback">Runs once after the modal has hidden, and receives whether the player chose to play.</param>
    public void Setup(CompetitionEventOpeningMode mode, CompetitionGameEvent gameEvent, Action<bool>? closeCallback)
    {
        (_mode, EventUid, _closeCallback) = (mode, gameEvent.Uid, closeCallback);
        // Uses the localization manager that OnInitializeByContext resolves.
        _viewModel = CompetitionEventViewModel.CreateViewModel(mode, gameEvent, _localizationManager);
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        Unsubscribe();
        // Dropped without being run, so disposal reports nothing to the caller.
        _closeCallback = null;
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _gameEventManager = context.Resolve<IGameEventManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        _localizationManager = context.Resolve<ILocalizationManager>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
    }

    protected override void PlayOpenningSound() => AudioProxy.PlaySound("Placeables_ConstructionCompleted");

    protected override void OnShow()
    {
        base.OnShow();
        View!.Refresh(_viewModel);
        _okayButtonClicked = false;
        _playerManager.Player?.MarkAsVisited(ModalsType.CompetitionEventGeneric);
        // Clears earlier subscriptions, so showing the modal again does not make a button act
        // twice.
        Unsubscribe();
        View.OkayButtonPressedEvent += OnOkayButtonPressed;
        View.CollectButtonPressedEvent += OnCollectButtonPressed;
        View.RewardButtonPressedEvent += OnRewardButtonPressed;
        View.LeagueRewardButtonPressedEvent += OnLeagueRewardButtonPressed;
    }

    protected override void OnHide()
    {
        base.OnHide();
        Unsubscribe();
    }

    protected override void OnPostHide()
    {
        base.OnPostHide();
        (Action<bool>? callback, bool isOkay) = (_closeCallback, _okayButtonClicked);
        (_closeCallback, _okayButtonClicked) = (null, false);
        // Once the next period has begun, the marks are left alone.
        if (!HasNextPeriodBegun)
            MarkAsSeen();

        // Runs last, when the fields are already cleared, so a callback that calls Setup again
        // does not lose its new callback.
        callback?.Invoke(isOkay);
    }

    private void MarkAsSeen()
    {
        if (GameEvent.IsLaunched)
            GameEvent.MarkClean();

        // Any other mode sets neither mark.
        if (_mode == CompetitionEventOpeningMode.Qualification)
            GameEvent.MarkQualificationShown();
        else if (_mode == CompetitionEventOpeningMode.Intro)
            GameEvent.MarkIntroDone();
    }

    private void Unsubscribe()
    {
        View?.OkayButtonPressedEvent -= OnOkayButtonPressed;
        View?.CollectButtonPressedEvent -= OnCollectButtonPressed;
        View?.RewardButtonPressedEvent -= OnRewardButtonPressed;
        View?.LeagueRewardButtonPressedEvent -= OnLeagueRewardButtonPressed;
    }

    private void OnOkayButtonPressed(Transform anchor)
    {
        // Offline, a text appears at the button and the modal stays open, so the player can try
        // again.
        if (!ConnectivityStatusManager.ConnectivityReachable)
        {
            _overlayDialogManager.ShowFloatingText(anchor, "OFFLINE_EVENT_START", GameEvent.NameText);
            return;
        }

        // Must be set before Hide, since OnPostHide passes it to the callback.
        _okayButtonClicked = true;
        Hide();
    }

    private void OnCollectButtonPressed()
    {
        // Comes before the check, which reads the qualification state that this call leaves
        // behind. The modal closes whether or not a reward was claimed, and the callback receives
        // false, since collecting is not choosing to play.
        GameEvent.TryQualify();
        if (GameEvent is { Status: GameEventStatus.Active, IsQualified: true, IsQualificationRewardCollected: false })
            _gameEventManager.ClaimRewardsFor(GameEvent);

        Hide();
    }

    private void OnRewardButtonPressed() => ShowInfoModal(new CompetitionEventTutorialModel(GameEvent, skipCompetitors: false));

    private void OnLeagueRewardButtonPressed() => ShowInfoModal(new CompetitionEventLeagueRewardsModel(GameEvent));

    /// <summary>
    /// Hides the view while the tutorial is up, then shows it again and refills it from the same
    /// view model. The controller's own Hide is not called here, so the modal is not closed with
    /// its callback.
    /// </summary>
    private void ShowInfoModal(GenericTutorialModel model)
    {
        View!.Hide();
        ModalsBuilder.ShowTutorial(model, ShowMode.Immediate, () =>
        {
            View.Show();
            View.Refresh(_viewModel);
        });
    }
}
