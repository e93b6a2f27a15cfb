using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Backend.Records.Trivia;
using Tilewind.Core.Connectivity;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Trivia.Globe;
using Tilewind.Meta.Trivia.Intro;
using Tilewind.Meta.Trivia.Lists;
using Tilewind.Meta.Trivia.Questions;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Screens;

namespace Tilewind.Meta.Trivia.Challenges;

/// <summary>Opens the modals of the challenges.</summary>
public sealed class ChallengeModals(IContext context, ChallengeTriviaManager manager)
{
    private readonly IModalsBuilder _modalsBuilder = context.Resolve<IModalsBuilder>();
    private readonly IScreensManager _screensManager = context.Resolve<IScreensManager>();
    private readonly IScreensBuilder _screensBuilder = context.Resolve<IScreensBuilder>();
    private readonly IEventDispatcher _eventDispatcher = context.Resolve<IEventDispatcher>();
    private readonly IGameEventManager _gameEventManager = context.Resolve<IGameEventManager>();
    private readonly IOverlayDialogManager _overlayDialogManager = context.Resolve<IOverlayDialogManager>();

    private static bool IsOnline => ConnectivityStatusManager.ConnectivityReachable;

    /// <summary>Opens the list, or the intro before the first challenge is earned. Returns false if nothing opens.</summary>
    /// <param name="floatingTextAnchor">Where the player is told that the list needs a connection.</param>
    /// <param name="onClosed">Runs if the player closes what opened, unless that has led elsewhere.</param>
    public bool TryShowChallengeTriviaModal(Transform floatingTextAnchor, ShowMode showMode, Action? onClosed)
    {
        if (!manager.ChallengesEnabled)
            ShowIntroModal(showMode, onClosed);
        else if (IsOnline)
            ShowChallengesModal(showMode, onClosed);
        else
            _overlayDialogManager.ShowFloatingText(floatingTextAnchor, "OFFLINE_CONNECTION_PROBLEM");

        return !manager.ChallengesEnabled || IsOnline;
    }

    public void TryShowChallengeModalFromAction()
    {
        if (manager.ChallengesEnabled && IsOnline)
            ShowChallengesModal(ShowMode.Delayed);
    }

    /// <param name="onClosed">Runs if the player closes the list, but not if it leads elsewhere.</param>
    public void ShowChallengesModal(ShowMode showMode, Action? onClosed = null)
    {
        var modal = _modalsBuilder.CreateModalView<ChallengeModalController>(ModalsType.ChallengeModal)!;
        modal.SetupActiveGames(onClosed);
        modal.ShowModal(showMode);
    }

    public void AutoShowChallengeTriviaIntroModal() => ShowIntroModal(ShowMode.Delayed, onHide: null);

    /// <param name="onHide">Runs unless the intro is closed with its primary button, which leads to the next level.</param>
    public void ShowIntroModal(ShowMode showMode, Action? onHide)
    {
        _modalsBuilder.ShowInfo(new ChallengeTriviaIntroModel(OnClosed), showMode);

        void OnClosed(bool isAccepted)
        {
            manager.MarkIntroShown();
            if (isAccepted)
                _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<EventFlowRequestedEvent>());
            else
                onHide?.Invoke();
        }
    }

    public void ShowTutorialModal(Action? onHide) =>
        _modalsBuilder.ShowTutorial(new ChallengeTriviaTutorialModel(manager.TotalWinsCount), ShowMode.Immediate, onHide);

    /// <summary>Opens the globe after a level; closing it leads to the map. Returns false while offline.</summary>
    public bool TryShowGlobeModal()
    {
        if (IsOnline)
            ShowGlobeModal(OnGlobeClosed);

        return IsOnline;
    }

    /// <param name="onHide">Runs instead of hiding the globe, and must change the screen. Null lets the globe hide.</param>
    public void ShowGlobeModal(Action? onHide)
    {
        _screensManager.EnforceTransition();
        var modal = _modalsBuilder.CreateModalView<GlobeModalController>(ModalsType.GlobeModal)!;
        modal.Setup(onHide);
        modal.ShowModal();
    }

    /// <summary>
    /// Asks the question of the player's turn. Without a question nothing opens, and the callback does not run.
    /// </summary>
    public void ShowTrivia(ActiveChallengeData challenge, Action? onHide)
    {
        string id = challenge.ChallengeUid;
        if (!manager.Questions.TryToUpdateTriviaCache(id, challenge.RoundNumber, challenge.CountryCode, out TriviaData trivia))
            return;

        manager.Questions.CountAsSeen(trivia);
        Dictionary<string, int>? rewards = null;
        var modal = _modalsBuilder.CreateModalView<ChallengeTriviaController>(ModalsType.ChallengeTrivia)!;
        modal.Setup(trivia, challenge, manager.Questions.GetTriviaCache(id), OnAnswered, OnHidden);
        modal.ShowModal();

        void OnAnswered(int answerIndex) => rewards = manager.Challenges.HandleChallengeAnswer(id, answerIndex);

        void OnHidden()
        {
            if (rewards is not null)
                manager.Rewards.ShowChallengeRewards(rewards, ShowMode.Immediate);

            onHide?.Invoke();
        }
    }

    public void ShowFloatingText(Transform anchor, string textId, params object[] args) =>
        _overlayDialogManager.ShowPlainFloatingText(anchor, textId, args);

    private void OnGlobeClosed()
    {
        AudioProxy.PlaySound("PlayNext");
        bool isInSideMap = (_screensBuilder.CurrentScreenType & ScreenType.SideMap) != 0
            && IsOnline
            && _gameEventManager.GetAvailableSideMapEvent() is not null;
        ScreenType target = isInSideMap ? ScreenType.SideMapScreen : ScreenType.EpisodeScreen;
        LoadingProcessTracker.LogShowScreen(target.ToString(), _screensManager.GetTrackingPreviousScreenType(), "GlobeClose");
        _screensBuilder.ShowScreen(target, onScreenChange: null);
    }
}
