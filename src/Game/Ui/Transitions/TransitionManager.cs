using Engine.Clips;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Content;
using Tilewind.Core.Components;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Localization;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Themes;
using Tilewind.Ui.Transitions.Impl;
using Tilewind.Ui.Views;
using Tilewind.Ui.Widgets;

namespace Tilewind.Ui.Transitions;

/// <summary>Covers the screen while another one takes its place, with a bar and tips where the cover has room for them.</summary>
public partial class TransitionManager : QzvComponent, IContextInitializable, ITransitionScreen
{
    private const string ProgressBarPrefabName = "ProgressBar_P";
    private const string TipsTextPrefabName = "TipsText";
    private const string LoadingIndicatorName = "VideoLoadingIndicator";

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
    private bool _isReady;

    public void InitializeByContext(IContext context)
    {
        _config = context.Resolve<IConfig>();
        _assetsManager = context.Resolve<IAssetsManager>();
        _themeManager = context.Resolve<IThemeManager>();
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

        var made = new Dictionary<string, ITransition>();
        foreach (ScreenConfig screen in screens?.Values.ToArray() ?? [])
            AddTransition(screen, made, gameEventManager);

        _progressBar = await LoadPartAsync<ProgressBar>(ProgressBarPrefabName, _progressBarHolder);
        _progressBar?.SceneObject.SetActive(false);
        _tipsText = await LoadPartAsync<UiText>(TipsTextPrefabName, _tipsTextHolder);
    }

    public void Load(IContext context)
    {
        foreach (ITransition transition in _implementationsByKey.Values)
            transition.Setup(context);

        PreloadAllAsync().Forget();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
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
        IEnumerable<ITransition> transitions = _implementationsByKey.Values.Distinct();
        await Task.WhenAll(transitions.Select(transition => transition.PreloadAsync(_assetsManager!, _themeManager)));
        _isReady = true;
    }

    private async Task LoadIndicatorAsync() =>
        _loadingBarAnimator = await LoadPartAsync<Animator>(LoadingIndicatorName, _loadingBarHolder, logError: false);

    /// <summary>Null when nobody made the template: the cover then goes without that part.</summary>
    private async Task<T?> LoadPartAsync<T>(string name, Transform holder, bool logError = true)
        where T : class
    {
        SceneObject? template = (await _assetsManager!.LoadAsync<SceneObject>(name, logError: logError))?.Get();
        bool canShow = template is not null && this.IsAlive();
        return canShow ? Templates.Copy(template!, holder, active: true).GetInChildren<T>() : null;
    }
}
