/*
 * Drives the intro popup from its showing to whatever follows its closing. OnShow picks the texts
 * by mode and team membership. PrimaryButtonHandler only records the choice in flags and hides the
 * modal; OnHide then acts on them by joining, opening the main screen or entering the level flow.
 * For a player without a team the social modal comes in between, and OnHide stops early until
 * SocialHiddenCallback may show this same model again.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Races;
using Tilewind.Meta.Social;
using Tilewind.Meta.TeamEvents.Reports;
using Tilewind.Player;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.TeamEvents.Screens;

/// <summary>The intro of a team event. It leads a player without a team to the team screen, and comes back afterwards.</summary>
/// <param name="teamEvent">The event.</param>
/// <param name="infoMode">True explains the event to a player who comes from its screen.</param>
public sealed class TeamEventIntroModel(TeamEvent teamEvent, bool infoMode) : EventIntroModel(teamEvent.Uid)
{
    public const string EventPictureName = "intro_event_picture";

    private const string TeamCoopButtonContinueTextId = "TEAM_COOP_BUTTON_CONTINUE";
    private const string TeamCoopButtonJoinTextId = "TEAM_COOP_BUTTON_JOIN";
    private const string TeamCoopButtonPlayTextId = "TEAM_COOP_BUTTON_PLAY";

    private ITeamEventManager _eventManager = null!;
    private IAccountManager _accountManager = null!;
    private ISocialManager _socialManager = null!;
    private bool _infoMode = infoMode;
    private bool _startPlayingPressed;
    private bool _socialVisiting;

    public override string ConfigName => TeamEventIntroConfig.Name;

    public override string Name => nameof(TeamEventIntroModel);

    public override bool IsTimerFinished => teamEvent.Finished;

    /// <summary>
    /// In info mode the button only leads on, so it remains after the event has finished.
    /// </summary>
    public override bool OffersPrimaryButton => _infoMode || !teamEvent.Finished;

    private bool IsInTeam => _accountManager.IsInTeam;

    public override void InitializeByContext(IContext context)
    {
        base.InitializeByContext(context);
        _eventManager = context.Resolve<ITeamEventManager>();
        _accountManager = context.Resolve<IAccountManager>();
        _socialManager = context.Resolve<ISocialManager>();
    }

    public override TimeSpan GetTimerRemainingTime() => teamEvent.GetTimeLeft();

    public override void OnShow()
    {
        ModalView.SetTitle(teamEvent.MainTitle);
        ModalView.SetDescription(_infoMode ? teamEvent.GetInfoModeDescription() : teamEvent.GetDescription(IsInTeam));
        ModalView.SetButtonText(Localization.getLocalizedText(
            _infoMode ? TeamCoopButtonContinueTextId : IsInTeam ? TeamCoopButtonPlayTextId : TeamCoopButtonJoinTextId));
        // The search includes inactive objects; without content or a renderer the picture is
        // skipped.
        ModalView.ContentInstance?.GetInChildren<EventPictureRenderer>(includeInactive: true)
            ?.ShowPicture(teamEvent, EventPictureName);
    }

    public override void PrimaryButtonHandler()
    {
        // A failed check leaves the modal open and the flags unchanged.
        if (!CheckConnection(teamEvent.MainTitle))
            return;

        (_startPlayingPressed, _socialVisiting) = (IsInTeam, !IsInTeam);
        if (_socialVisiting)
            _socialManager.ShowSocialModal(SocialHiddenCallback, fromTeamEvent: false);

        // Hiding comes last, because OnHide reads the flags set above.
        ModalController.TriggerHide();
    }

    public override void OnHide()
    {
        // A null item ends the waiting without a report, which keeps info mode out of the counts.
        TeamEventTaps.LogClosing(
            _infoMode ? null : TeamEventTaps.IntroItem(teamEvent, IsInTeam), ModalController.ClosedIntentionally);
        _eventManager.ProcessEventStates();
        if (_socialVisiting)
            return;

        // Membership is read again, as it can have changed since the press. The value is taken
        // before joining, so that a first join leads to the main screen and not to a level.
        bool joinsNow = _startPlayingPressed && !teamEvent.Joined && IsInTeam;
        if (joinsNow)
            teamEvent.JoinIfLaunched();

        // Examples: pressed in info mode when already joined, it enters the level flow; pressed on
        // a first intro, it joins and opens the main screen if the join took effect; closed
        // unpressed in info mode, it returns to the main screen; closed unpressed otherwise, it
        // opens nothing.
        if (_infoMode && _startPlayingPressed && !joinsNow)
        {
            _eventManager.EnterLevelFlow();
        }
        else if ((_infoMode || _startPlayingPressed) && teamEvent.Joined)
        {
            TeamEventTaps.Await();
            teamEvent.OpenMainModal(ShowMode.Delayed, isFinalState: false);
        }

        _infoMode = _startPlayingPressed = false;
        if (!IsInTeam)
            teamEvent.MarkInvitationSeen();
    }

    /// <summary>Comes back, unless the player has left the team screen for another page.</summary>
    private void SocialHiddenCallback(bool isClosed)
    {
        // Cleared before the model is shown again, or the next OnHide would stop early.
        _socialVisiting = false;
        if (isClosed)
            ModalController.Show(this, ShowMode.Delayed);
    }
}
