/*
 * Drives the milestone modal of a sweepstakes event. Setup loads the winners' thumbnails and the
 * progress data, joins them with account and config values in one view model, and hands that to
 * the view to refresh from. The view's button events come back to the handlers hooked in
 * Subscribe, which log a tap, close the modal, or open the e-mail or event modal. Setup has to
 * finish before SignUp can run, because SignUp passes the stored view model on.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Core.Extensions;
using Tilewind.Meta.GameEvents.Sweepstakes.Email;
using Tilewind.Meta.GameEvents.Sweepstakes.Progress;
using Tilewind.Player;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Video;

namespace Tilewind.Meta.GameEvents.Sweepstakes.MilestoneModal;

/// <summary>The modal that shows which prizes of a sweepstakes the player has reached, and offers to sign up.</summary>
public sealed class SweepstakesMilestoneModalController : SweepstakesModalController<ISweepstakesMilestoneViewPresenter>
{
    private IAccountManager _accountManager = null!;
    private IGameEventManager _gameEventManager = null!;
    /// <summary>
    /// Null until the loads in Setup are done. SignUp shares this same instance with the e-mail
    /// modal.
    /// </summary>
    private SweepstakesMilestoneViewModel? _viewModel;

    /// <summary>
    /// With two milestones reached, the screen constant is followed by "2"; before the view model
    /// exists, null adds nothing to it.
    /// </summary>
    protected override string ScreenName => DauInteractions.Sweepstakes.SweepstakesScreen + _viewModel?.MilestoneNumber;

    public override bool CanBypassTransition() => true;

    /// <summary>Loads the modal's pictures. The caller shows the modal afterwards.</summary>
    /// <param name="closeCallback">Receives true after "keep playing" or a completed sign-up, and false otherwise.</param>
    public async Task Setup(
        SweepStakesGameEventConfig settings,
        IEnumerable<SweepstakesVideoConfig> winnersVideos,
        SweepstakesGameEvent gameEvent,
        int bannerIndex,
        Action<bool>? closeCallback)
    {
        SetEvent(gameEvent, closeCallback);
        List<SweepstakesVideoData> videos = [];
        // The array is a snapshot, so a source list that changes during the awaits cannot break
        // the loop. Loading one by one keeps the config's order, on which the logged video numbers
        // depend.
        foreach (SweepstakesVideoConfig video in winnersVideos.ToArray())
        {
            Sprite? thumbnail = await Resources.LoadOrLogAsync(gameEvent, video.ThumbnailName ?? "", "video thumbnail");
            videos.Add(new SweepstakesVideoData(video.Title ?? "", video.Url ?? "", thumbnail));
        }

        // The field is set only after the await inside the initializer. The local copy is what the
        // lambda below captures, so a later Setup cannot swap the model under it.
        SweepstakesMilestoneViewModel viewModel = _viewModel = new SweepstakesMilestoneViewModel
        {
            ProgressbarData = await SweepstakesProgressbarWidgetData.CreateViewModelAsync(gameEvent, Resources),
            EventUid = gameEvent.EventResourceId,
            MilestoneNumber = gameEvent.CountReachedMilestones(),
            BannerIndex = bannerIndex,
            BannerStayDuration = settings.EligibilityBannersStayDuration,
            BannerScrollDuration = settings.EligibilityBannersScrollDuration,
            IsEmailProvided = !string.IsNullOrEmpty(_accountManager.Profile.ProvidedEmail),
            DefaultEmail = _accountManager.Profile.Email ?? "",
            WinnersVideos = videos,
        };
        Present(gameEvent, view => view.Refresh(viewModel));
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _accountManager = context.Resolve<IAccountManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
    }

    /// <summary>
    /// Keep this list and the one in Unsubscribe in step: a handler left behind would run once more
    /// per press after each new subscription.
    /// </summary>
    protected override void Subscribe(ISweepstakesMilestoneViewPresenter view)
    {
        view.PlayButtonPressedEvent += KeepPlaying;
        view.SignupButtonPressedEvent += SignUp;
        view.OnInfoButtonPressedEvent += ShowInfo;
        view.OnTermsButtonPressedEvent += LogTerms;
        view.OnBannerButtonPressedEvent += ShowEventModal;
        view.OnVideoPlayed += LogVideo;
    }

    protected override void Unsubscribe(ISweepstakesMilestoneViewPresenter view)
    {
        view.PlayButtonPressedEvent -= KeepPlaying;
        view.SignupButtonPressedEvent -= SignUp;
        view.OnInfoButtonPressedEvent -= ShowInfo;
        view.OnTermsButtonPressedEvent -= LogTerms;
        view.OnBannerButtonPressedEvent -= ShowEventModal;
        view.OnVideoPlayed -= LogVideo;
    }

    protected override void ShowInfo()
    {
        View!.HideMainVideoPlayer();
        base.ShowInfo();
    }

    private void KeepPlaying()
    {
        LogTap(DauInteractions.Sweepstakes.KeepPlaying);
        CloseToPlay();
    }

    private void SignUp()
    {
        View!.HideMainVideoPlayer();
        LogTap(DauInteractions.Sweepstakes.SignUp);
        var modal = ModalsBuilder.CreateModalView<SweepstakesEmailModalController>(ModalsType.SweepstakesEmailModal)!;
        // Setup comes before ShowModal so that the e-mail modal has its data when it appears.
        // CloseToPlay also ends KeepPlaying, so both routes close this modal in the same way.
        modal.Setup(_viewModel!, CloseToPlay);
        modal.ShowModal();
    }

    private void ShowEventModal()
    {
        _gameEventManager.ShowSweepstakesGameEvent(GameEvent!, ShowMode.Delayed).Forget();
        OnCloseButtonClicked();
    }

    /// <summary>
    /// The view counts videos from 0 and the log from 1, so the first video is logged with the
    /// suffix 1.
    /// </summary>
    private void LogVideo(VideoItemWidget item, int index) => LogTap(DauInteractions.Sweepstakes.Video + (index + 1));
}
