/*
 * Shows a sweepstakes' video, progress and prizes, and turns button clicks into events. Refresh
 * comes first and starts waiting for the video. Playback then begins in OnShow if the video has
 * loaded by then, or else when the load ends with the modal visible. A set _viewModel marks the
 * time from Refresh to OnHide, and it decides whether a finished load is kept and whether the
 * music has to be unmuted.
 */
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Content;
using Tilewind.Core;
using Tilewind.Meta.GameEvents.Sweepstakes.Progress;
using Tilewind.Ui.Modals;
using Tilewind.Ui.OverlayDialogs;
using Tilewind.Ui.Video;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.GameEvents.Sweepstakes.EventModal;

/// <summary>The game's music is muted while the modal is open, as its video plays.</summary>
public sealed class SweepstakesGameEventViewPresenter : ModalsViewPresenter, ISweepstakesGameEventViewPresenter
{
    [Authored]
    internal UiButton _infoButton = null!;

    [Authored]
    internal UiButton _termsButton = null!;

    [Authored]
    internal UiButton _playButton = null!;

    [Authored]
    internal IVideoPlayer _videoPlayer = null!;

    [Authored]
    internal SweepstakesProgressBarWidget _progressBar = null!;

    [Authored]
    internal Transform _rewardsContainer = null!;

    [Authored]
    internal SweepstakesRewardItem _rewardItemPrefab = null!;

    [Authored]
    internal float _videoSoundVolume = 0.5f;

    [Authored]
    internal SceneObject _videoLoadingImage = null!;

    /// <summary>
    /// Kept between Refresh calls, so existing rows can be reused.
    /// </summary>
    private readonly List<SweepstakesRewardItem> _rewardItems = [];
    private IOverlayDialogManager _overlayDialogManager = null!;

    /// <summary>Null once the modal has hidden, so that a video which loads late is released at once.</summary>
    private SweepstakesGameEventViewModel? _viewModel;

    /// <summary>
    /// Owned by this presenter from the end of the load until OnHide disposes it.
    /// </summary>
    private IAssetLoaded<EventVideoClip>? _video;

    public event Action? OkButtonPressedEvent;

    public event Action? InfoButtonPressedEvent;

    public event Action? TermsButtonPressedEvent;

    public void Refresh(SweepstakesGameEventViewModel viewModel)
    {
        _viewModel = viewModel;
        _videoLoadingImage.SetActive(true);
        // Not awaited, so the progress and the prizes appear without waiting for the video.
        PrepareVideoAsync(viewModel).Forget();
        _progressBar.Refresh(viewModel.ProgressbarData, Localization, _overlayDialogManager);

        int count = viewModel.Milestones.Count;
        Util.SetListItemInstancesExactCount(_rewardItems, count, _rewardItemPrefab, _rewardsContainer);
        for (int place = 1; place <= count; place++)
        {
            _rewardItems[place - 1].SceneObject.SetActive(true);
            // Places run against the order of the milestones, as the last milestone has the
            // highest prize. With 3 milestones, place 1 takes index 2 and place 3 takes index 0.
            _rewardItems[place - 1].Setup(place, viewModel.Milestones[count - place].PrizeSprite);
        }
    }

    protected override void OnContextInitialized(IContext context)
    {
        _overlayDialogManager = context.Resolve<IOverlayDialogManager>();
        _infoButton.ReplaceOnClick(() => InfoButtonPressedEvent?.Invoke());
        _playButton.ReplaceOnClick(() => OkButtonPressedEvent?.Invoke());
        // Added where the other buttons replace, so a click action that the terms button already
        // has is kept.
        _termsButton.AddOnClick(() => TermsButtonPressedEvent?.Invoke());
        _videoPlayer.Prepared += () => _videoLoadingImage.SetActive(false);
    }

    protected override void OnShow()
    {
        // Does nothing if the video is still loading; PrepareVideoAsync then starts it.
        PlayVideo();
        _progressBar.OnShow();
        AudioProxy.MuteMusic(true);
    }

    protected override void OnHide()
    {
        // Without a view model there is nothing to undo, so a repeated hide neither unmutes the
        // music nor stops the player again.
        if (_viewModel is null)
            return;

        AudioProxy.MuteMusic(false);
        _videoPlayer.Stop();
        _video?.Dispose();
        (_video, _viewModel) = (null, null);
        _progressBar.Clear();
    }

    /// <summary>
    /// Unmutes the music if the modal is destroyed without having been hidden. After a hide the
    /// view model is null and nothing is left to do.
    /// </summary>
    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (_viewModel is not null)
            AudioProxy.MuteMusic(false);
    }

    /// <summary>
    /// A missing video is logged. A video that arrives after the modal has hidden, been destroyed
    /// or been refreshed with another view model is disposed. Any other is kept, and played at once
    /// if the modal is visible. The view models are compared by reference because records with
    /// equal contents would count as equal.
    /// </summary>
    private async Task PrepareVideoAsync(SweepstakesGameEventViewModel viewModel)
    {
        IAssetLoaded<EventVideoClip>? video = await viewModel.VideoClip;
        if (video?.Get() is not { } clip)
        {
            QzvDebug.LogError(LogCat.Resources, "Sweestakes main event video not found.");
        }
        else if (!this.IsAlive() || !ReferenceEquals(_viewModel, viewModel))
        {
            video.Dispose();
        }
        else
        {
            (_video, _videoPlayer.Url) = (video, clip.Url);
            if (IsVisible())
                PlayVideo();
        }
    }

    private void PlayVideo()
    {
        if (_video is null)
            return;

        _videoPlayer.Volume = _videoSoundVolume;
        _videoPlayer.Play();
    }
}
