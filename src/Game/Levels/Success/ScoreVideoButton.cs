using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Services.Ads;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Success;

/// <summary>Starts the video that doubles an event's points.</summary>
public sealed class ScoreVideoButton : QzvComponent
{
    private const string ClaimScoreTextKey = "CLAIM_SCORE";
    private const float AdWatchScoreMultiplier = 2;

    [Authored]
    internal UiButton _adButton = null!;

    [Authored]
    internal LocalizedTextPro _adButtonText = null!;

    [Authored]
    internal UiImage _adButtonIcon = null!;

    [Authored]
    internal UiText _adMultiplierText = null!;

    private IGameEventResourceManager _gameEventResourceManager = null!;
    private VideoAdManager _videoAdManager = null!;
    private LevelSuccessAdData? _levelSuccessAdData;
    private ILevel? _level;
    private float? _timeScaleBeforeVideo;

    /// <summary>Raised when the player goes on, with or without the video's reward.</summary>
    public event Action? Done;

    /// <summary>Raised when the icon of the points has loaded, which changes the width of its button.</summary>
    public event Action? IconShown;

    /// <summary>Raised when the event ends while the button shows.</summary>
    public event Action? Withdrawn;

    /// <summary>Whether there are points to double and a video to show.</summary>
    public bool IsOffered => _levelSuccessAdData?.ShouldShowAdButton(_videoAdManager) == true;

    public void Init(IContext context)
    {
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        _videoAdManager = context.Resolve<VideoAdManager>();
        _adButton.ReplaceOnClick(OnAdButton);
    }

    public void Setup(LevelSuccessAdData? levelSuccessAdData, ILevel level) =>
        (_levelSuccessAdData, _level) = (levelSuccessAdData, level);

    public void Show()
    {
        SceneObject.SetActive(true);
        _adButton.Interactable = true;
        _adButtonText.SetTextId(ClaimScoreTextKey, [(int)(_levelSuccessAdData!.Score * AdWatchScoreMultiplier)]);
        _adMultiplierText.Text = $"{AdWatchScoreMultiplier}x";
        LoadScoreIcon(_adButtonIcon).Forget();
    }

    /// <summary>Shows on another button what the player gets without a video.</summary>
    public void ShowPlainScore(LocalizedTextPro text, UiImage icon)
    {
        text.SetTextId(ClaimScoreTextKey, [_levelSuccessAdData!.Score]);
        LoadScoreIcon(icon).Forget();
    }

    public void ResumeTime()
    {
        FrameTime.Scale = _timeScaleBeforeVideo ?? FrameTime.Scale;
        _timeScaleBeforeVideo = null;
    }

    protected override void OnFrame()
    {
        if (_adButton.Interactable && _levelSuccessAdData is { IsRunning: false })
            Withdrawn?.Invoke();
    }

    private async Task LoadScoreIcon(UiImage image)
    {
        if (await _levelSuccessAdData!.GetCurrencySpriteAsync(_gameEventResourceManager) is not { } icon || !image.IsAlive())
            return;

        image.Sprite = icon;
        image.SceneObject.SetActive(true);
        IconShown?.Invoke();
    }

    /// <summary>Plays the video, with game time paused until its reward is confirmed or the player goes on.</summary>
    private void OnAdButton()
    {
        _adButton.Interactable = false;
        LevelSuccessAdData offer = _levelSuccessAdData!;
        ILevel? level = _level;
        _videoAdManager.TryToPlayVideoAd(
            offer.AdEngagementSource,
            offer.AdPlacementUid,
            () =>
            {
                Resume();
                offer.AdWatchedCallback?.Invoke(level);
                Done?.Invoke();
            },
            () =>
            {
                Resume();
                Done?.Invoke();
            },
            () => (_timeScaleBeforeVideo, FrameTime.Scale) = (FrameTime.Scale, 0));
    }

    private void Resume()
    {
        ResumeTime();
        _adButton.Interactable = true;
    }
}
