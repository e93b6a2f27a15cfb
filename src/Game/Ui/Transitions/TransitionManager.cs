/*
 * Keeps a transition for each configured screen and uses it to cover the change to that screen,
 * with a curtain for screens that have none. InitializeByContext comes first, as it resolves the
 * services the rest needs; InitAsync then adds the configured transitions, and Load hands them the
 * context and preloads them. A change runs through BeginTransition, PreLoadScreen and
 * EndTransitionAsync, with SetProgressValue moving the bar in between. _currentTransition links
 * these steps: it is set at the start, asked by the queries and cleared at the end.
 */
using System.Collections;
using Engine.Clips;
using Engine.Motion;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Core.Routines;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Themes;
using Tilewind.Ui.Transitions.Impl;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.Transitions;

/// <summary>Covers the screen while another one takes its place, with a bar and tips where the cover has room for them.</summary>
public class TransitionManager : QzvComponent, IContextInitializable, ITransitionScreen
{
    private const string ProgressBarPrefabName = "ProgressBar_P";
    private const string TipsTextPrefabName = "TipsText";
    private const string LoadingIndicatorName = "VideoLoadingIndicator";

    private const int PreFadeOutPauseInMillis = 0;
    private const int FadeOutTimeInMillis = 500;
    private const string Outro = "Outro";

    /// <summary>Seconds after which a cover ends even if it never reports that it may.</summary>
    private const double LongestEndWait = 15;

    private const float ShowTipsTime = 7;

    /// <summary>
    /// Kinds that a screen configuration may name, matched without regard to case. A name not
    /// listed here makes no transition, so a new kind has to be added here.
    /// </summary>
    private static readonly Dictionary<string, Func<ITransition>> s_kinds = new(StringComparer.OrdinalIgnoreCase)
    {
        [nameof(DefaultTransition)] = static () => new DefaultTransition(),
        [nameof(EpisodeTransition)] = static () => new EpisodeTransition(),
        [nameof(EventTransition)] = static () => new EventTransition(),
        [nameof(HintsTransition)] = static () => new HintsTransition(),
        [nameof(NoTransition)] = static () => new NoTransition(),
    };

    /// <summary>The transition to each screen; several screens may share one.</summary>
    private readonly Dictionary<string, ITransition> _implementationsByKey = [];

    /// <summary>
    /// Shared by the loading screen and by changes that ask for no cover.
    /// </summary>
    private readonly NoTransition _noTransition = new();

    [Authored]
    internal UiRect _transitionsHolder = null!;

    [Authored]
    internal UiRect _progressBarHolder = null!;

    [Authored]
    internal UiRect _loadingBarHolder = null!;

    [Authored]
    internal UiRect _tipsTextHolder = null!;

    private Animator? _loadingBarAnimator;
    private AnimatorShowable? _curtain;
    private ILocalizationManager? _localizationManager;
    private IConfig _config = null!;
    private IAssetsManager? _assetsManager;
    private IThemeManager _themeManager = null!;
    /// <summary>
    /// Set once PreloadAllAsync has finished; from then on IsReady is true for any uid.
    /// </summary>
    private bool _isReady;

    /// <summary>The running transition; null also while the default curtain is used.</summary>
    private ITransition? _currentTransition;

    private string _overridenTransitionScreenUid = "";

    [Authored]
    internal Ease _progressEase = Ease.OutCubic;

    [Authored]
    internal float _progressTweenTime = 1;

    /// <summary>A change that is over sooner shows no bar.</summary>
    [Authored]
    internal float _timeBeforeShowingProgressBar = 0.5f;

    [Authored]
    internal float _timeBeforeShowingTips = 0.5f;

    [Authored]
    internal string[] _tipsIds = [];

    private ProgressBar? _progressBar;
    private UiText? _tipsText;
    private IDisposable? _showTipsTween;
    private Tween? _currentProgressTween;
    private float _progressTarget;
    private double _loadingStartTime;

    public float ProgressFillDuration => _progressTweenTime;

    public void InitializeByContext(IContext context)
    {
        _config = context.Resolve<IConfig>();
        _assetsManager = context.Resolve<IAssetsManager>();
        _themeManager = context.Resolve<IThemeManager>();
        // This entry and the landing one below do not depend on the screen configuration, so they
        // are there before InitAsync; a configured transition for the same Uid replaces them.
        _implementationsByKey[nameof(ScreenType.LoadingScreen)] = _noTransition;
        var landing = new DefaultTransition();
        landing.Init(new TransitionData("LandingScreen", "landing", "Transition_Generic"), _config, _transitionsHolder, null);
        _implementationsByKey["LandingScreen"] = landing;
        LoadIndicatorAsync().Forget();
    }

    /// <summary>Closed over screens that have no transition.</summary>
    public void SetDefaultCurtain(AnimatorShowable? curtain) => _curtain = curtain;

    public void SetLocalizationManager(ILocalizationManager? localizationManager) => _localizationManager = localizationManager;

    /// <summary>Starts loading what the transitions known so far show.</summary>
    public void Preload()
    {
        foreach (ITransition transition in _implementationsByKey.Values)
            transition.PreloadAsync(_assetsManager!, _themeManager).Forget();
    }

    /// <summary>Makes the transitions that the configuration names.</summary>
    public async Task InitAsync(IGameEventManager? gameEventManager)
    {
        IDictionary<string, ScreenConfig>? screens = _config.Get<ScreenConfig>();
        if (screens is { Count: 0 })
            EngineLog.Warning("No screen configs found, creating default transition", this);

        // Lives only for this call, so that screens with the same kind and prefabs get one
        // instance.
        var made = new Dictionary<string, ITransition>();
        foreach (ScreenConfig screen in screens?.Values.ToArray() ?? [])
            AddTransition(screen, made, gameEventManager);

        _progressBar = await LoadPartAsync<ProgressBar>(ProgressBarPrefabName, _progressBarHolder);
        // Hidden until SetProgressValue brings it up.
        _progressBar?.SceneObject.SetActive(false);
        _tipsText = await LoadPartAsync<UiText>(TipsTextPrefabName, _tipsTextHolder);
    }

    public void Load(IContext context)
    {
        // Goes by screen, so a shared transition gets Setup once for each screen that uses it.
        foreach (ITransition transition in _implementationsByKey.Values)
            transition.Setup(context);

        PreloadAllAsync().Forget();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Runs while _progressBar is still set, so that the bar is hidden and its tween stopped
        // before the references go.
        StopProgress();
        foreach (ITransition transition in _implementationsByKey.Values)
            transition.Destroy();

        _implementationsByKey.Clear();
        _currentTransition = null;
        _progressBar?.Unsubscribe();
        _progressBar = null;
        _loadingBarAnimator = null;
        _assetsManager?.UnloadAsset(ProgressBarPrefabName);
        _assetsManager?.UnloadAsset(TipsTextPrefabName);
    }

    private void AddTransition(ScreenConfig screen, Dictionary<string, ITransition> made, IGameEventManager? gameEventManager)
    {
        if (string.IsNullOrEmpty(screen.Transition) || string.IsNullOrEmpty(screen.Uid))
            return;

        // Two screens with HintsTransition and the prefabs A,B both give HintsTransition_A,B and
        // share one instance, which is initialised with the data of the first.
        string key = $"{screen.Transition}_{screen.TransitionPrefab}";
        if (!made.TryGetValue(key, out ITransition? transition))
        {
            if (!s_kinds.TryGetValue(screen.Transition, out Func<ITransition>? make))
                return;

            made[key] = transition = make();
            transition.Init(new TransitionData(screen), _config, _transitionsHolder, gameEventManager);
        }

        _implementationsByKey[screen.Uid] = transition;
    }

    private async Task PreloadAllAsync()
    {
        // A shared transition stands under several screens but is loaded once here.
        IEnumerable<ITransition> transitions = _implementationsByKey.Values.Distinct();
        await Task.WhenAll(transitions.Select(transition => transition.PreloadAsync(_assetsManager!, _themeManager)));
        // Not reached if a preload fails; IsReady then goes on asking the single transition
        // whether it is loaded.
        _isReady = true;
    }

    private async Task LoadIndicatorAsync() =>
        _loadingBarAnimator = await LoadPartAsync<Animator>(LoadingIndicatorName, _loadingBarHolder, logError: false);

    /// <summary>Loads a part of the cover; null if it has no template, and the cover then goes without it.</summary>
    private async Task<T?> LoadPartAsync<T>(string name, Transform holder, bool logError = true)
        where T : class
    {
        SceneObject? template = (await _assetsManager!.LoadAsync<SceneObject>(name, logError: logError))?.Get();
        // Checked after the await, because this component may have been destroyed while the
        // template was loading.
        bool canShow = template is not null && this.IsAlive();
        return canShow ? Templates.Copy(template!, holder, active: true).GetInChildren<T>() : null;
    }

    /// <summary>
    /// Before all is preloaded, a screen is ready as soon as its own transition is loaded, and an
    /// unknown uid is not.
    /// </summary>
    public virtual bool IsReady(string uid) =>
        _isReady || (_implementationsByKey.TryGetValue(uid, out ITransition? transition) && transition.IsLoaded());

    /// <summary>The next change is covered as if it led to this screen.</summary>
    public void OverrideNextTransitionScreen(string overridenTransitionScreenUid) =>
        _overridenTransitionScreenUid = overridenTransitionScreenUid;

    /// <summary>
    /// Chooses the cover in a fixed order: from the loading screen the empty transition with a 500
    /// ms fade, then the empty one if noTransition is set, else the one registered for uid. The
    /// last two cases leave fadeOutParams at its default.
    /// </summary>
    public virtual void BeginTransition(
        string uid, ScreenType previousScreen, out ScreenFadeOutParams fadeOutParams, bool noTransition)
    {
        _loadingStartTime = FrameTime.UnscaledNow;
        fadeOutParams = default;
        // Cleared on use, so it affects a single change, whichever branch that takes.
        if (_overridenTransitionScreenUid.Length > 0)
        {
            uid = _overridenTransitionScreenUid;
            _overridenTransitionScreenUid = "";
        }

        if (previousScreen == ScreenType.LoadingScreen)
        {
            fadeOutParams = new ScreenFadeOutParams(PreFadeOutPauseInMillis, FadeOutTimeInMillis);
            Begin(_noTransition, uid, previousScreen);
        }
        else if (noTransition)
        {
            _currentTransition = _noTransition;
        }
        else
        {
            Begin(_implementationsByKey.GetValueOrDefault(uid), uid, previousScreen);
        }

        // Last, because whether tips run depends on the transition just chosen.
        StartProgress();
    }

    /// <summary>
    /// The curtain is asked only when no transition runs; with no curtain either, the answer is
    /// false.
    /// </summary>
    public virtual bool IsShown() => _currentTransition?.IsShown() ?? _curtain.OrNull()?.IsVisible() == true;

    /// <summary>Runs until the next screen may be built below the cover.</summary>
    public virtual IEnumerator PreLoadScreen()
    {
        _currentTransition?.PreLoadScreen();
        while (!ReadyToLoadScreen())
            yield return null;
    }

    public bool ReadyToLoadScreen() => _currentTransition?.ReadyToLoadScreen ?? true;

    public virtual bool CanBeEnded() => _currentTransition?.CanBeEnded ?? true;

    /// <summary>
    /// Waits for CanBeEnded a frame at a time, then ends the transition or opens the curtain.
    /// Called at 100, it stops waiting once the clock reaches 115, and the cover goes anyway.
    /// </summary>
    public virtual async Task EndTransitionAsync()
    {
        double latest = FrameTime.UnscaledNow + LongestEndWait;
        while (!CanBeEnded() && FrameTime.UnscaledNow < latest)
            await Frames.Next(LifeToken);

        ITransition? ended = _currentTransition;
        _currentTransition = null;
        // The finally block runs even if End throws, so the bar, tips and loading indicator are
        // still told to go; the exception then reaches the caller.
        try
        {
            ended?.End();
        }
        finally
        {
            if (ended is null)
                _curtain.OrNull()?.Hide(immediately: false);

            // Comes after End, which may still need what Destroy lets go.
            ended?.Destroy();
            _loadingBarAnimator.OrNull()?.SetTrigger(Outro);
            StopProgress();
        }
    }

    private void Begin(ITransition? transition, string uid, ScreenType previousScreen)
    {
        // Set before the call, so a transition that calls back into this manager finds itself
        // current.
        _currentTransition = transition;
        // A null transition gives null here, not true, and so also ends at the curtain.
        if (transition?.Begin(this, uid, previousScreen) == true)
            return;

        transition?.Destroy();
        _currentTransition = null;
        _curtain.OrNull()?.Show(immediately: false);
    }

    public virtual bool CanShowProgressBar() =>
        FrameTime.UnscaledNow > _loadingStartTime + _timeBeforeShowingProgressBar
        && _currentTransition is { AllowShowingProgressBar: true } transition
        && transition.IsShown();

    /// <summary>The bar runs after the latest value and never jumps.</summary>
    public virtual void SetProgressValue(float value)
    {
        // A value that comes too early is dropped without being stored, so sending it again later
        // still takes effect.
        if (_progressBar.OrNull() is not { } bar || !CanShowProgressBar())
            return;

        bar.SceneObject.SetActive(true);
        // A repeated value must not restart the tween, or the easing would begin anew with each
        // report.
        if (value == _progressTarget)
            return;

        _progressTarget = value;
        _currentProgressTween?.Stop();
        _currentProgressTween = null;
        if (value == 0)
        {
            bar.SetProgress(0);
            return;
        }

        _currentProgressTween = Tweens.Value(bar.GetProgress(), value, _progressTweenTime, bar.SetProgress, this)
            .WithEase(_progressEase);
    }

    private void StartProgress()
    {
        _tipsText.OrNull()?.SceneObject.SetActive(false);
        // The timer of an earlier change is dropped first, so that two never run side by side.
        _showTipsTween?.Dispose();
        _showTipsTween = _currentTransition is { AllowShowingTips: true }
            ? Rx.InvokeRepeating(_timeBeforeShowingTips, ShowTipsTime, _ => ShowTip())
            : null;
        _progressBar.OrNull()?.SetProgress(0);
        _progressTarget = 0;
    }

    private void StopProgress()
    {
        _progressBar.OrNull()?.SceneObject.SetActive(false);
        _tipsText.OrNull()?.SceneObject.SetActive(false);
        _showTipsTween?.Dispose();
        // Cleared so that a second run, such as the one from OnDestroyed, finds nothing to
        // dispose.
        _showTipsTween = null;
        _currentProgressTween?.Stop();
        _currentProgressTween = null;
        _progressTarget = 0;
    }

    private void ShowTip()
    {
        if (_tipsText.OrNull() is not { } label || _tipsIds.GetRandomItem() is not { } id)
            return;

        // With no localization manager the tip is empty, and the label is hidden rather than shown
        // blank.
        string tip = _localizationManager?.getLocalizedText(id) ?? "";
        label.Text = tip;
        label.SceneObject.SetActive(tip.Length > 0);
    }
}
