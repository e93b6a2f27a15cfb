using FBConfig;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.Config;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render;
using Tilewind.Meta.Carrots;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.Trivia;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Ui.Inputs;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;
using Tilewind.Ui.Views;

namespace Tilewind.Levels.Success;

/// <summary>Shows what a won level brought, and decides where the player goes from there.</summary>
public class LevelSuccessController : BaseModalsController<ILevelSuccessViewPresenter>
{
    private static readonly Type[] s_requiredConfigs = [typeof(SystemConfig)];

    /// <summary>How long taps are ignored on the way to the map, so that a double tap does not press a button there.</summary>
    private const float DoubleTapSeconds = 1;

    private readonly List<Match3CharacterAnim> _deduriAnimations = [];
    private IChallengeOffer _challengeOffer = null!;
    private IInputManager _inputManager = null!;
    private GameEventMatch3ManagersCollection? _managersCollection;
    private Action<SceneObject?>? _onShow;
    private Action<SceneObject?>? _onHide;
    private bool _showChallengeOnHide;
    private bool _goClicked;

    private SceneObject? ViewObject => (View as IViewSceneObject)?.SceneObject;

    /// <param name="level">The level that was won.</param>
    /// <param name="managersCollection">What the timed events made of the level.</param>
    /// <param name="canSendChallenge">Whether this win allows the player to challenge others.</param>
    /// <param name="carrotsData">What comes soon, or nothing.</param>
    /// <param name="levelSuccessAdData">What a video would double, or nothing.</param>
    /// <param name="onShow">Gets the view's object when the modal shows.</param>
    /// <param name="onHide">Gets the view's object when the modal hides.</param>
    public void Setup(
        ILevel level,
        GameEventMatch3ManagersCollection managersCollection,
        bool canSendChallenge,
        CarrotsData carrotsData,
        LevelSuccessAdData? levelSuccessAdData,
        Action<SceneObject?>? onShow,
        Action<SceneObject?>? onHide)
    {
        _onShow = onShow;
        _onHide = onHide;
        _managersCollection = managersCollection;

        // The globe is ready by the time this modal closes.
        if (canSendChallenge)
            ModalsBuilder.TryCreateModalView(ModalsType.GlobeModal);

        DoWhenReady(() => View!.Setup(
            level, managersCollection, canSendChallenge, levelSuccessAdData, _deduriAnimations, carrotsData));
    }

    public override void DisposeContext()
    {
        base.DisposeContext();
        Config.Config.OnConfigUpdated -= SetupSystemConfig;
    }

    protected override void OnInitializeByContext(IContext context)
    {
        base.OnInitializeByContext(context);
        _challengeOffer = context.Resolve<IChallengeOffer>();
        _inputManager = context.Resolve<IInputManager>();
        SetupSystemConfig(context.Resolve<IConfig>(), updatedConfigs: null);
        Config.Config.OnConfigUpdated -= SetupSystemConfig;
        Config.Config.OnConfigUpdated += SetupSystemConfig;
    }

    protected override void OnShow()
    {
        _onShow?.Invoke(ViewObject);
        _showChallengeOnHide = false;
        _goClicked = false;
        Subscribe();
        base.OnShow();
    }

    protected override void OnHide()
    {
        if (ViewObject is { } view)
            _onHide?.Invoke(view);

        base.OnHide();
        _onShow = null;
        _onHide = null;
    }

    protected override void PlayOpenningSound() => AudioProxy.PlaySound("LevelSuccessPopupAppearing");

    private void SetupSystemConfig(IConfig config, IReadOnlySet<Type>? updatedConfigs)
    {
        if (updatedConfigs is not null && !updatedConfigs.Overlaps(s_requiredConfigs))
            return;

        _deduriAnimations.Clear();
        SystemConfig system = config.TryGetDefaultFromDictionary<SystemConfig>();
        for (int i = 0; !system.IsNull() && i < system.LevelSuccessDeduriAnimationsLength; i++)
        {
            string? name = system.LevelSuccessDeduriAnimations(i);
            if (Enum.TryParse(name, out Match3CharacterAnim animation) && Enum.IsDefined(animation))
                _deduriAnimations.Add(animation);
        }
    }

    private void Subscribe()
    {
        Unsubscribe();
        View!.OnExitButtonClicked += OnGoButtonClicked;
        View.OnCloseClicked += OnGoButtonClicked;
        View.OnShowZozaEvent += OnShowZoza;
        View.OnHidden += Unsubscribe;
    }

    private void Unsubscribe()
    {
        if (View is null)
            return;

        View.OnExitButtonClicked -= OnGoButtonClicked;
        View.OnCloseClicked -= OnGoButtonClicked;
        View.OnShowZozaEvent -= OnShowZoza;
        View.OnHidden -= Unsubscribe;
    }

    private void OnShowZoza() => _showChallengeOnHide = true;

    /// <summary>Leaves the level only once, even if the button and the background are tapped together.</summary>
    private void OnGoButtonClicked()
    {
        if (_goClicked)
            return;

        _goClicked = true;
        HideModal();
        if (_showChallengeOnHide && _challengeOffer.TryShowGlobeModal())
            ModalsView?.ImmediateHide();
        else
            ShowMapScreen();

        _showChallengeOnHide = false;
    }

    private void ShowMapScreen()
    {
        bool isInSideMap = ScreensBuilder.CurrentScreenType == ScreenType.SideMapLevelScreen
            && _managersCollection?.GetFirstManager(IsOfActiveSideMap) is not null;
        ScreenType target = isInSideMap ? ScreenType.SideMapScreen : ScreenType.EpisodeScreen;
        string previous = ScreensManager.GetTrackingPreviousScreenType();
        LoadingProcessTracker.LogShowScreen(target.ToString(), previous, "LevelSuccessPlay");
        _inputManager.AddAutoReleaseLock(this, DoubleTapSeconds);
        ScreensManager.EnforceTransition();
        ScreensBuilder.ShowScreen(target, onScreenChange: null);
    }

    private static bool IsOfActiveSideMap(IGameEventMatch3Manager manager) =>
        manager.ActiveGameEvent is SideMapGameEvent { Status: GameEventStatus.Active };
}
