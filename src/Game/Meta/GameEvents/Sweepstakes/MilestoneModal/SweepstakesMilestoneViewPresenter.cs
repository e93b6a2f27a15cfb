/*
 * Shows the ticket bar, the milestone banners, the winners' videos and either the play or the
 * sign-up button, and turns presses into events for the controller. OnContextInitialized has to
 * run before Refresh, which needs the services resolved there. Refresh makes banners and videos if
 * there are none yet and updates the texts each time. OnShow then turns to the first page and lets
 * the bar fill, and OnHide stops the video and clears the bar.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.GameEvents.Sweepstakes.Progress;
using Tilewind.Meta.Hud.Events;
using Tilewind.Ui.Modals;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Video;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Carousels;

namespace Tilewind.Meta.GameEvents.Sweepstakes.MilestoneModal;

/// <summary>The banners and the winners' videos are made at the first refresh, and kept for later showings.</summary>
public sealed class SweepstakesMilestoneViewPresenter : ModalsViewPresenter, ISweepstakesMilestoneViewPresenter
{
    [Authored]
    internal SweepstakesProgressBarWidget _progressBar = null!;

    [Authored]
    internal HorizontalCarousel _horizontalCarousel = null!;

    [Authored]
    internal PaginationView _paginationView = null!;

    [Authored]
    internal SceneObject _paginationPrefab = null!;

    /// <summary>
    /// Its parent is the clipped viewport, which AddWinners hides when there are no videos.
    /// </summary>
    [Authored]
    internal Transform _previousWinnersContainer = null!;

    [Authored]
    internal UiButton _infoButton = null!;

    [Authored]
    internal UiButton _termsButton = null!;

    [Authored]
    internal UiButton _progressBarButton = null!;

    [Authored]
    internal VideoItemWidget _videoItemPrefab = null!;

    // Text ids by the index of the banner, for a player who has reached it and for one who has not.
    [Authored]
    internal string[] _participantTitleIds = [];

    [Authored]
    internal string[] _noneParticipantTitleIds = [];

    [Authored]
    internal string[] _participantSubTitleIds = [];

    [Authored]
    internal string[] _noneParticipantSubTitleIds = [];

    [Authored]
    internal WinnerVideoFrame _mainVideoFrame = null!;

    [Authored]
    internal UiButton _playButton = null!;

    [Authored]
    internal UiButton _signupButton = null!;

    [Authored]
    internal SceneObject _playButtonRoot = null!;

    [Authored]
    internal SceneObject _signupButtonRoot = null!;

    private readonly List<VideoItemWidget> _videoItems = [];
    /// <summary>
    /// The index is stored because banners without an asset are skipped, so the place in the list
    /// can differ from the milestone. If banner 1 is missing, the second entry has index 2.
    /// </summary>
    private readonly List<(int Index, SweepstakesItemView View)> _sweepstakesItemViews = [];
    private IGameEventResourceManager _gameEventResourceManager = null!;
    private IOverlayDialogManager _overlayDialogManager = null!;
    /// <summary>
    /// Kept by Refresh until OnShow applies it.
    /// </summary>
    private int _firstPage;

    public event Action? PlayButtonPressedEvent;

    public event Action? SignupButtonPressedEvent;

    public event Action? OnInfoButtonPressedEvent;

    public event Action? OnTermsButtonPressedEvent;

    public event Action? OnBannerButtonPressedEvent;

    public event Action<VideoItemWidget, int>? OnVideoPlayed;

    public void Refresh(SweepstakesMilestoneViewModel viewModel)
    {
        _progressBar.Refresh(viewModel.ProgressbarData, Localization, _overlayDialogManager);
        _playButtonRoot.SetActive(viewModel.IsEmailProvided);
        _signupButtonRoot.SetActive(!viewModel.IsEmailProvided);
        // Later refreshes reuse the pages. If no banner could be found, the carousel is still
        // empty and the next refresh tries again.
        if (_horizontalCarousel.ItemsCount == 0)
            AddBanners(viewModel);

        _firstPage = viewModel.BannerIndex;
        // Runs after AddBanners so that new banners get their texts in the same refresh.
        foreach ((int index, SweepstakesItemView banner) in _sweepstakesItemViews)
        {
            // Banner 0 is the overview and counts as reached from the first milestone on. With two
            // milestones reached, banners 0, 1 and 2 use the participant texts and banner 3 the
            // others; with none reached, banner 0 does not pass either, since 0 < 1.
            bool isReached = viewModel.MilestoneNumber >= Math.Max(index, 1);
            banner.SubTitleId?.SetTextId(IdAt(isReached ? _participantSubTitleIds : _noneParticipantSubTitleIds, index));
            banner.TitleId?.SetTextId(IdAt(isReached ? _participantTitleIds : _noneParticipantTitleIds, index));
        }

        if (_videoItems.Count == 0)
            AddWinners(viewModel.WinnersVideos);
    }

    public void HideMainVideoPlayer() => _mainVideoFrame.Hide();

    protected override void OnContextInitialized(IContext context)
    {
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _progressBarButton.ReplaceOnClick(RaiseBannerPressed);
        // The lambda reads the event at the press, so the controller may subscribe after this has
        // run.
        _signupButton.ReplaceOnClick(() => SignupButtonPressedEvent?.Invoke());
        _playButton.ReplaceOnClick(() => PlayButtonPressedEvent?.Invoke());
        _infoButton.ReplaceOnClick(() => OnInfoButtonPressedEvent?.Invoke());
        _termsButton.AddOnClick(() => OnTermsButtonPressedEvent?.Invoke());
    }

    protected override void OnShow()
    {
        _horizontalCarousel.SetActivePage(_firstPage);
        _progressBar.OnShow();
    }

    protected override void OnHide()
    {
        HideMainVideoPlayer();
        _progressBar.Clear();
    }

    /// <summary>
    /// Indexes past the end take the last id: with two ids, banner 3 gets the one at index 1. The
    /// array needs at least one entry, as an empty one would give index -1 and throw.
    /// </summary>
    private static string IdAt(string[] textIds, int index) => textIds[Math.Min(index, textIds.Length - 1)];

    /// <summary>
    /// Shared by the banners and the progress bar, so a press on either leads to the same event.
    /// </summary>
    private void RaiseBannerPressed() => OnBannerButtonPressedEvent?.Invoke();

    private void AddBanners(SweepstakesMilestoneViewModel viewModel)
    {
        _horizontalCarousel.AutoScrollDelayTime = viewModel.BannerStayDuration;
        _horizontalCarousel.OverrideScrollDuration(viewModel.BannerScrollDuration);
        // Runs up to and including the milestone count, because index 0 is the overview: three
        // milestones ask for banners 0 to 3.
        for (int index = 0; index <= viewModel.ProgressbarData.Milestones.Count; index++)
        {
            SceneObject? asset =
                _gameEventResourceManager.FindBanner(viewModel.EventUid, GameEventResKeys.EligibilityMilestoneBanner, index);
            // A missing asset, or one without the item view, gives no page and does not stop the
            // others.
            if (asset?.Get<SweepstakesItemView>() is not { } template)
                continue;

            SweepstakesItemView banner = Templates.Copy(template, Transform, active: true);
            banner.BannerButton.ReplaceOnClick(RaiseBannerPressed);
            _sweepstakesItemViews.Add((index, banner));
            _horizontalCarousel.AddChild(banner.SceneObject);
        }

        // Called after the loop so that the number of dots matches the pages really added, not the
        // milestones.
        _paginationView.Setup(_horizontalCarousel.ItemsCount, _paginationPrefab);
    }

    private void AddWinners(IReadOnlyList<SweepstakesVideoData> videos)
    {
        var viewport = (UiRect)_previousWinnersContainer.Parent!;
        // With no earlier winners, the whole strip is switched off and not just left empty.
        viewport.SceneObject.SetActive(videos.Count > 0);
        foreach (SweepstakesVideoData video in videos)
        {
            VideoItemWidget item = Templates.Copy(_videoItemPrefab, _previousWinnersContainer, active: true);
            item.Setup(video.Title, video.Url, video.Thumbnail, viewport);
            // Added once per copy, as the items are made only while the list is empty.
            item.OnVideoPlayed += PlayWinnerVideo;
            _videoItems.Add(item);
        }
    }

    private void PlayWinnerVideo(VideoItemWidget item)
    {
        // Open bubbles, such as those of the progress bar, are closed before the video frame comes
        // up.
        _overlayDialogManager.HideAllOverlayDialogs();
        // The position is counted from 0; the controller adds 1 for its log.
        OnVideoPlayed?.Invoke(item, _videoItems.IndexOf(item));
        _mainVideoFrame.Show(item.URL);
    }
}
