/*
 * Runs the ways out of the success screen: go, skip, no thanks, a tap on the background, and the
 * video that doubles an event's score. InitButtonsState settles the ad button first, because the
 * go button's animation and text depend on whether it is shown. The go button then acts on
 * ViewStateField, either sending a challenge or leaving through Leave and ExitButton, which raises
 * OnExitButtonClicked. A video pauses game time through FrameTime.Scale, and ResumeTime restores
 * it.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.Match3.Render;
using Tilewind.Match3.Simulation;
using Tilewind.Meta.GameEvents;
using Tilewind.Services.Ads;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Modals;

namespace Tilewind.Levels.Success;

// The ways out of the screen.
public partial class LevelSuccessBaseViewPresenter
{
    private const string PlayNextTextKey = "PLAY_NEXT";
    private const string ClaimScoreTextKey = "CLAIM_SCORE";
    private const string BounceTriggerName = "Bounce";
    private const string NormalTriggerName = "Normal";
    /// <summary>
    /// Affects only the texts on the ad button. The payment is made by AdWatchedCallback, so
    /// changing this number alone would not change what the player receives.
    /// </summary>
    private const float AdWatchScoreMultiplier = 2;

    [Authored]
    internal Animator? _goButtonAnimator;

    [Authored]
    internal UiButton _goButton = null!;

    [Authored]
    internal Transform _goButtonRoot = null!;

    [Authored]
    internal LocalizedTextPro _goButtonText = null!;

    [Authored]
    internal UiImage _goButtonIcon = null!;

    [Authored]
    internal Vector3 _goButtonScaleWithoutAd = Vector3.One;

    [Authored]
    internal Vector3 _goButtonScaleWithAd = Vector3.One;

    [Authored]
    internal UiLayoutGroup? _buttonsContainer;

    /// <summary>Starts the video that doubles an event's points.</summary>
    [Authored]
    internal UiButton _adButton = null!;

    [Authored]
    internal LocalizedTextPro _adButtonText = null!;

    [Authored]
    internal UiImage _adButtonIcon = null!;

    [Authored]
    internal UiText _adMultiplierText = null!;

    private IReadOnlyList<Match3CharacterAnim> _deduriAnimations = [];
    private LevelSuccessAdData? _levelSuccessAdData;
    /// <summary>
    /// Holds the time scale to restore after a video; null means that no video has paused the game.
    /// </summary>
    private float? _timeScaleBeforeVideo;
    private IGameEventResourceManager _gameEventResourceManager = null!;
    private VideoAdManager _videoAdManager = null!;
    private GenericModalFactory _genericModalFactory = null!;

    /// <summary>
    /// Worked out anew on each read. It is true only when an offer exists, which is why callers may
    /// use _levelSuccessAdData without a null check after it.
    /// </summary>
    private bool ShouldShowAdButton =>
        ViewStateField != ViewState.Zoza && _levelSuccessAdData?.ShouldShowAdButton(_videoAdManager) == true;

    /// <summary>Skips the animation and closes the modal. The rewards have been paid already.</summary>
    protected virtual void OnDefaultSkipButton()
    {
        StopTimers();
        InitButtonsState();
        _skipButton.SceneObject.SetActive(false);
        OnGoButton();
    }

    private void InitButtonsState()
    {
        _buttonsDelay = null;
        InitAdButtonState();
        GoButtonAnimAction();
        _buttonsContainer.OrNull()?.ArrangeNow();
    }

    private void InitAdButtonState()
    {
        bool isOffered = ShouldShowAdButton;
        _adButton.SceneObject.SetActive(isOffered);
        _goButtonRoot.LocalScale = isOffered ? _goButtonScaleWithAd : _goButtonScaleWithoutAd;
        if (!isOffered)
            return;

        _adButton.Interactable = true;
        _adButtonText.SetTextId(ClaimScoreTextKey, [(int)(_levelSuccessAdData!.Score * AdWatchScoreMultiplier)]);
        _adMultiplierText.Text = $"{AdWatchScoreMultiplier}x";
        // Not awaited, so the texts appear at once and the icon follows when its sprite has
        // loaded.
        LoadScoreIcon(_adButtonIcon).Forget();
    }

    private void GoButtonAnimAction()
    {
        if (_goButtonAnimator.OrNull() is not { } animator)
            return;

        animator.SceneObject.SetActive(true);
        // The go button bounces only when it stands alone; beside the ad button it stays normal.
        animator.SetTrigger(_adButton.SceneObject.ActiveSelf ? NormalTriggerName : BounceTriggerName);

        // The clips of this frame may have been posed already.
        animator.Advance(0);
        if (ViewStateField == ViewState.Zoza)
        {
            _skipButton.SceneObject.SetActive(false);
            SetGoButtonSendChallengeView();
        }
        else
        {
            SetGoButtonDefaultText();
        }
    }

    private void SetGoButtonDefaultText()
    {
        PlayWinAnimation();
        // Hidden until LoadScoreIcon has a sprite to show, and left hidden when no video is
        // offered.
        _goButtonIcon.SceneObject.SetActive(false);
        if (!ShouldShowAdButton)
        {
            _goButtonText.SetTextId(PlayNextTextKey);
            return;
        }

        // With a video on offer the two buttons name the choice: for a score of 30 this one claims
        // 30 and the ad button 60.
        _goButtonText.SetTextId(ClaimScoreTextKey, [_levelSuccessAdData!.Score]);
        LoadScoreIcon(_goButtonIcon).Forget();
    }

    /// <summary>
    /// Picks one of the given animations at random, or the standard celebration when the list is
    /// empty. A character that lacks the chosen animation plays Idle instead.
    /// </summary>
    private void PlayWinAnimation()
    {
        Match3CharacterAnim animation = _deduriAnimations.Count > 0
            ? _deduriAnimations[RandomSystem.Next(0, _deduriAnimations.Count)]
            : Match3CharacterAnim.Celebration_WinScreen;
        bool isKnown = _characterController.HasAnimation(animation);
        if (!isKnown)
            animation = Match3CharacterAnim.Idle;

        // isKnown still refers to the first choice, so the character is mirrored exactly when Idle
        // has replaced it.
        _characterController.FlipX(!isKnown);
        _characterController.Lock(false);
        _characterController.SetCurrentIdleAnim(Match3CharacterAnim.Idle);
        _characterController.PlayAnimation(animation, loop: true);
        _characterController.Freeze(false);
    }

    private async Task LoadScoreIcon(UiImage image)
    {
        // The image may have been destroyed while the sprite was loading, so it is checked after
        // the await and before it is touched.
        if (await _levelSuccessAdData!.GetCurrencySpriteAsync(_gameEventResourceManager) is not { } icon || !image.IsAlive())
            return;

        image.Sprite = icon;
        image.SceneObject.SetActive(true);
        // Showing the icon can change a button's size, so the layout is arranged again.
        _buttonsContainer.OrNull()?.ArrangeNow();
    }

    private void OnGoButton()
    {
        switch (ViewStateField)
        {
            case ViewState.None:
                HideLevelSuccess();
                break;
            case ViewState.Zoza:
                OnSendChallenge();
                break;
            default:
                throw new InvalidOperationException($"There is no way on from {ViewStateField}");
        }
    }

    private void HideLevelSuccess()
    {
        ResumeTime();
        // If the level unlocked the reward modal, leaving is handed to it as a callback and waits
        // until it is called. The sprite animation of the rewards list is skipped on that path.
        if (_sdbManager.SdbUnlockedAfterLevel)
        {
            _sdbManager.ShowSdbRewardModal(Leave);
            return;
        }

        _rewardsList.TriggerSpriteAnimation();
        Leave();
    }

    private void Leave()
    {
        ViewStateField = ViewState.None;
        ExitButton();
    }

    private void ExitButton()
    {
        ResumeTime();
        AudioProxy.PlaySound("PlayNext");
        OnExitButtonClicked?.Invoke();
    }

    /// <summary>
    /// Treats a tap on the background as the go button, but only when that button is visible and
    /// neither skip nor no thanks is on offer. Otherwise a stray tap could make a choice for the
    /// player.
    /// </summary>
    private void BackgroundButtonHandler()
    {
        if (_skipButton.SceneObject.ActiveSelf
            || _noThanksButton.SceneObject.ActiveSelf
            || !_goButton.SceneObject.ActiveInHierarchy)
            return;

        AudioProxy.PlaySound("GenericButtonTap");
        OnGoButton();
    }

    private void OnNoThanksButton() => Leave();

    /// <summary>Plays the video, with game time paused until its reward is confirmed or the player goes on.</summary>
    private void OnAdButton()
    {
        // Disabled at once so that a second tap cannot start another video; Resume enables it
        // again.
        _adButton.Interactable = false;
        // Kept in a local so that the callbacks pay the offer that was played, even if the field
        // is given another one meanwhile.
        LevelSuccessAdData offer = _levelSuccessAdData!;
        // The first callback pays and leaves, the second leaves without paying, and the third
        // pauses the game. The tuple in the third reads the old scale before it writes 0, so the
        // value saved is the one from before the pause.
        _videoAdManager.TryToPlayVideoAd(
            offer.AdEngagementSource,
            offer.AdPlacementUid,
            () =>
            {
                Resume();
                offer.AdWatchedCallback?.Invoke(_level);
                ExitButton();
            },
            () =>
            {
                Resume();
                ExitButton();
            },
            () => (_timeScaleBeforeVideo, FrameTime.Scale) = (FrameTime.Scale, 0));

        void Resume()
        {
            ResumeTime();
            _adButton.Interactable = true;
        }
    }

    /// <summary>
    /// May be called more than once for one video, as Resume and ExitButton both do. With a saved
    /// scale of 1.5, the first call restores 1.5 and clears the field; the second finds null and
    /// leaves the scale as it is.
    /// </summary>
    private void ResumeTime()
    {
        FrameTime.Scale = _timeScaleBeforeVideo ?? FrameTime.Scale;
        _timeScaleBeforeVideo = null;
    }
}
