/*
 * Animates the star next to the progress bar when won stars arrive. The owner calls Init, tells it
 * when the bar shows or hides, and forwards the wallet's events: a scheduled star loads its icon,
 * and the start of the flight sets off a delayed hit. An interrupted level reward cancels the
 * pending hit and blocks new ones until the wallet schedules currencies again, which this class
 * listens for itself. The highlight and the notifier are a separate signal, cleared each time the
 * bar shows.
 */
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Core.Routines;
using Tilewind.Meta.Flow;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Hud.BottomBar;

/// <summary>Lets the star beside the scene's progress bar answer when won stars land.</summary>
public sealed class StarsBottomBarWidgetAnimator : QzvComponent
{
    private const string StarIncrementTrigger = "StarIncrement";

    [Authored]
    internal Animator _hitAnimator = null!;

    [Authored]
    internal float _currencyHitAnimationDelayBeforeHitAnimation = 0.9f;

    [Authored]
    internal UiImage[] _starCurrencyImages = [];

    [Authored]
    internal ProgressBar _progressBar = null!;

    [Authored]
    internal UiText _progressBarText = null!;

    [Authored]
    internal SceneObject? _notifier;

    [Authored]
    internal SceneObject[] _highlightObjects = [];

    private CurrencyIconsLoader _currencyIconsLoader = null!;
    private IEventDispatcher? _eventDispatcher;
    private IUIWalletManager _uiWalletManager = null!;
    private bool _isShown;
    private bool _highlighted;
    private Tween? _pendingHit;
    private bool _canceled;

    public void Init(IContext context)
    {
        Unsubscribe();
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _uiWalletManager.CurrenciesScheduledToVisualizeEvent += OnCurrenciesScheduled;
        _eventDispatcher.AddListener<LevelRewardInterruptionEvent>(OnRewardInterrupted);
    }

    public void SetupProgressBar(float progress, int maximum)
    {
        _progressBar.SetProgress(progress);
        // Expects progress as a share from 0 to 1 and turns it back into a count: 0.35 of 20 reads
        // 7/20. Round takes halves to the even number, so 0.5 of 5 reads 2/5.
        _progressBarText.Text = $"{(int)MathF.Round(maximum * progress)}/{maximum}";
    }

    public void ShowByBottomBar()
    {
        _isShown = true;
        SetHighlighted(false);
    }

    public void HideByBottomBar() => _isShown = false;

    public void ShowNotifier(bool isShown) => _notifier.SetActiveSafe(isShown);

    /// <summary>Turns the highlight and the notifier on as soon as the star can be seen.</summary>
    public void AnimateWonderItemHit()
    {
        // The routine waits for the animator's object to become active, so the highlight is not
        // spent while the star is out of sight.
        if (!_highlighted && SceneObject.ActiveInHierarchy)
            StartRoutine(
                RoutineUtils.WaitWhileRoutine(() => !_hitAnimator.SceneObject.ActiveInHierarchy, () => SetHighlighted(true)));
    }

    /// <summary>Shows the icon of the star currency that is about to fly.</summary>
    public void AnimateCurrencyHighlight(string currencyUid) => ShowIconAsync(currencyUid).Forget();

    public void AnimateCurrencyHit()
    {
        // A hit is dropped, not put off, if the reward was interrupted or the bar is hidden when
        // the flight starts.
        if (_canceled || !_isShown || !SceneObject.ActiveInHierarchy)
            return;

        _pendingHit = Tweens.Delay(
            _currencyHitAnimationDelayBeforeHitAnimation, () => _hitAnimator.SetTrigger(StarIncrementTrigger), this);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Unsubscribe();
    }

    private void SetHighlighted(bool isHighlighted)
    {
        _highlighted = isHighlighted;
        _highlightObjects.Enable(isHighlighted);
        ShowNotifier(isHighlighted);
    }

    private async Task ShowIconAsync(string currencyUid)
    {
        Sprite? icon = await _currencyIconsLoader.LoadAndGetCurrencyBySpriteNameAsync($"icon_{currencyUid}", logError: true);
        // The load is awaited, so images can be gone by the time it ends; OrNull skips those.
        foreach (UiImage image in _starCurrencyImages)
            image.OrNull()?.Sprite = icon;
    }

    private void Unsubscribe()
    {
        if (_eventDispatcher is null)
            return;

        _uiWalletManager.CurrenciesScheduledToVisualizeEvent -= OnCurrenciesScheduled;
        _eventDispatcher.RemoveListener<LevelRewardInterruptionEvent>(OnRewardInterrupted);
    }

    private void OnCurrenciesScheduled(IReadOnlyCollection<(string CurrencyUid, int Amount)> currencies) => _canceled = false;

    private void OnRewardInterrupted(LevelRewardInterruptionEvent message)
    {
        // Stopping the tween covers a hit still waiting and Rebind one already playing; the flag
        // keeps back those not yet requested.
        _canceled = true;
        _pendingHit?.Stop();
        _hitAnimator.Rebind();
    }
}
