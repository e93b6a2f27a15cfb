/*
 * Drives the intro modal through a royale's three states: open to join, in cool-down and closed.
 * The manager must be resolved in InitializeByContext before any state is read, since the Royale
 * property goes through it. OnShow starts a refresh that schedules its own successor, and OnHide
 * stops that chain. The primary button joins the round and leads on to the start page.
 */
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.Core.Routines;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Modals.Generic;

namespace Tilewind.Meta.Royale.Pages;

/// <summary>Invites the player to a round, or says how long the next one is away.</summary>
public sealed class RoyaleEventIntroModel(RoyaleEvent royaleEvent) : EventIntroModel(royaleEvent.Uid)
{
    private const string CooldownAfterWinLocId = "GameEvent_royal_info_modal_cooldown_after_win";
    private const string CooldownAfterFailureLocId = "GameEvent_royal_info_modal_cooldown_after_failure";
    private const string FinishedByTimeLocId = "GameEvent_royal_info_modal_finished_by_time";

    private IRoyaleEventManager _royaleEventManager = null!;
    /// <summary>
    /// Stays null until OnSetupContent runs; RefreshCommon skips the content while there is none.
    /// </summary>
    private RoyaleEventIntroContent? _content;
    private Tween? _expirationTweener;

    public override string ConfigName => RoyaleEventIntroConfig.Name;

    public override string Name => nameof(RoyaleEventIntroModel);

    public override bool IsTimerFinished => Royale.IsClosed;

    /// <summary>
    /// Only a round that can still be joined has the button, so it vanishes as soon as a refresh
    /// finds a cool-down or a closed event.
    /// </summary>
    public override bool OffersPrimaryButton => Royale is { IsInCooldown: false, IsClosed: false };

    /// <summary>
    /// Looked up at each access, because a rebuild can replace the event while the modal is open.
    /// </summary>
    private RoyaleEvent Royale => _royaleEventManager.GetCurrent(royaleEvent);

    public override void InitializeByContext(IContext context)
    {
        base.InitializeByContext(context);
        _royaleEventManager = context.Resolve<IRoyaleEventManager>();
    }

    public override TimeSpan GetTimerRemainingTime() => Royale switch
    {
        { IsClosed: true } => TimeSpan.Zero,
        { IsInCooldown: true } => Royale.GetCooldownTimeLeft(),
        _ => Royale.GetTimeLeftInCurrentInstance(),
    };

    public override void OnSetupContent(SceneObject content) => _content = content.Get<RoyaleEventIntroContent>();

    public override void OnShow()
    {
        Royale.MarkInvitationSeen();
        RefreshCommon();
    }

    public override void OnHide()
    {
        // Lets the manager catch up with state changes once the modal is gone.
        _royaleEventManager.ProcessEventStates();
        _expirationTweener?.Stop();
        _expirationTweener = null;
    }

    public override void OnTimeUp() => RefreshCommon();

    public override void PrimaryButtonHandler()
    {
        if (!CheckConnection(Royale.MainTitle))
            return;

        // Joining comes first, so that the start page receives the event as it stands after the
        // join. The page is queued as delayed because this modal is still hiding.
        Royale.JoinRound();
        ModalController.TriggerHide();
        ModalsBuilder.ShowTutorial(new RoyaleEventStartModel(Royale), ShowMode.Delayed);
    }

    /// <summary>Runs again just after each full minute of the countdown, so also when that runs out.</summary>
    private void RefreshCommon()
    {
        // OnTimeUp can call this while a refresh is pending; stopping that one keeps a single
        // chain alive.
        _expirationTweener?.Stop();
        // Seconds is only the seconds part, 0 to 59. With 2:05:30 left the next run comes after 31
        // s, at 2:04:59, and from then on every 60 s.
        _expirationTweener = Rx.Invoke(GetTimerRemainingTime().Seconds + 1, _ => RefreshCommon());
        _content.OrNull()?.Setup(Royale);
        ModalView.SetTitle(Royale.MainTitle);
        ModalView.SetDescription(GetDescription());
        ModalView.SetButtonEnable(OffersPrimaryButton);
    }

    /// <summary>
    /// Closed is tested first, as it overrides a cool-down. The last arm takes every cool-down that
    /// does not follow a win, including one with an Unknown result.
    /// </summary>
    private string GetDescription() => Royale switch
    {
        { IsClosed: true } => WithTitle(FinishedByTimeLocId),
        { IsInCooldown: false } => Localization.getLocalizedText(RoyaleEvent.ChallengeTextLocId),
        { LastRoundResult: LastRoundResult.Won } => WithTitle(CooldownAfterWinLocId),
        _ => WithTitle(CooldownAfterFailureLocId),
    };

    private string WithTitle(string textId) => Localization.getLocalizedTextWithArgs(textId, Royale.MainTitle);
}
