using Engine.Clips;
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Levels.Help;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render;
using Tilewind.Match3.Render.Containers;
using Tilewind.Match3.Render.Effects;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Goals;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Meta.Locks;
using Tilewind.Meta.Tutorials;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Boosters;

/// <summary>The meter that combined boosters fill; a full one drops a colour bomb on the board.</summary>
public sealed partial class SuperBoostPanelController : QzvComponent, ISuperBoostPanelController, IContextInitializable
{
    internal const string PlayReceive = "PlayRecieve";
    internal const string Activate = "Activate";
    internal const string Deactivate = "Deactivate";

    private const string BoosterName = InventoryBoosters.LightningStrikeBooster;

    [Authored]
    internal Animator _progressBarAnimator = null!;

    [Authored]
    internal UiButton _useSuperBoostButton = null!;

    [Authored]
    internal UiButton _infoButton = null!;

    /// <summary>Says that the super boost can't be used now.</summary>
    [Authored]
    internal GenericSpeechBubble _genericSpeechBubble = null!;

    /// <summary>Where it says when the super boost opens.</summary>
    [Authored]
    internal Transform _floatingTextTransform = null!;

    [Authored]
    internal BoostButtonsController? _boostButtonsController;

    [Authored]
    internal SceneObject _lockedHolder = null!;

    [Authored]
    internal SceneObject _unlockedHolder = null!;

    private ILockManager? _lockManager;
    private IVibrationsWrapper _vibrations = null!;
    private FxRenderer _fxRenderer = null!;
    private RendererContainers _rendererContainers = null!;
    private SuperBoostSystem? _superBoostSystem;
    private IEventDispatcher? _eventDispatcher;
    private IExtraBoostersHelper _extraBoostersHelper = null!;
    private LevelHolder _levelHolder = null!;
    private GameController _gameController = null!;
    private IGridController _gridController = null!;
    private ITutorialPlaybackController _tutorialPlaybackController = null!;
    private ILevelsOrderingManager _levelsOrderingManager = null!;
    private bool? _prevAllowedToUse;
    private bool _boostLocked;
    private bool _isVisible;

    private bool IsHeldBack =>
        _gameController.IsInputLocked
        && !(_levelHolder.level is { } level
            && _tutorialPlaybackController.IsLevelBusyWithTutorial(level.LevelUid, level.Stage));

    public void InitializeByContext(IContext context)
    {
        _prevAllowedToUse = null;
        _currentProgressBarTweener?.Stop();
        _currentProgressBarTweener = null;
        if (_lockManager is null)
        {
            _lockManager = context.Resolve<ILockManager>();
            _useSuperBoostButton.ReplaceOnClick(OnUseButton);
        }

        Unsubscribe();
        _vibrations = context.Resolve<IVibrationsWrapper>();
        _fxRenderer = context.Resolve<FxRenderer>();
        _rendererContainers = context.Resolve<RendererContainers>();
        _superBoostSystem = context.Resolve<SuperBoostSystem>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _extraBoostersHelper = context.Resolve<IExtraBoostersHelper>();
        _levelHolder = context.Resolve<LevelHolder>();
        _gameController = context.Resolve<GameController>();
        _gridController = context.Resolve<IGridController>();
        _tutorialPlaybackController = context.Resolve<ITutorialPlaybackController>();
        _levelsOrderingManager = context.Resolve<ILevelsOrderingManager>();
        Subscribe();
        ShowLock(_lockManager.IsLocked(SuperBoostSystem.LockUid, LockItemType.Booster));
        EmptyAtOnce();
    }

    public void Show()
    {
        Unsubscribe();
        Subscribe();
        _isVisible = true;
    }

    public void Hide()
    {
        Unsubscribe();
        _isVisible = false;
        _progressBarAnimator.SafeSetTrigger(Deactivate);
        _prevAllowedToUse = null;
    }

    public void ResetOnRetry(ILevel level) => EmptyAtOnce();

    /// <summary>Uses what is left of the super boost when the level has been won.</summary>
    public void UseColorBombAsSuperBoost(Coords? coords, Action? onCompleted)
    {
        if (!_boostLocked && _superBoostSystem is { AllowedToUse: true })
        {
            if ((coords ?? FindCell()) is { } cell)
            {
                TellUse(cell);
                FlyStarTo(cell, isEndGame: true, onCompleted);
                return;
            }

            LogNoRoom();
        }

        onCompleted?.Invoke();
    }

    /// <summary>Plays a recorded use.</summary>
    public void TriggerSupperBoostOnReplay(Coords coords)
    {
        HoldInput();
        FlyStarTo(coords, isEndGame: false, ReleaseButton);
    }

    protected override void OnFrame()
    {
        if (!_isVisible || _superBoostSystem is null || _superBoostSystem.AllowedToUse == _prevAllowedToUse)
            return;

        bool isReady = _superBoostSystem.AllowedToUse;
        _prevAllowedToUse = isReady;
        _progressBarAnimator.SafeResetTrigger(isReady ? Deactivate : Activate);
        _progressBarAnimator.SafeSetTrigger(isReady ? Activate : Deactivate);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Unsubscribe();
    }

    private void Subscribe()
    {
        if (_superBoostSystem is null)
            return;

        _superBoostSystem.OnProgressIncreasedEvent += OnProgressIncreased;
        _superBoostSystem.OnProgressResetEvent += OnProgressReset;
        _eventDispatcher!.AddListener<BoostDescriptionPanel.BoostDescriptionPanelEvent>(OnBoostDescription);
    }

    private void Unsubscribe()
    {
        if (_superBoostSystem is null)
            return;

        _superBoostSystem.OnProgressIncreasedEvent -= OnProgressIncreased;
        _superBoostSystem.OnProgressResetEvent -= OnProgressReset;
        _eventDispatcher!.RemoveListener<BoostDescriptionPanel.BoostDescriptionPanelEvent>(OnBoostDescription);
    }

    private void ShowLock(bool isLocked)
    {
        _boostLocked = isLocked;
        _lockedHolder.SetActive(isLocked);
        _unlockedHolder.SetActive(!isLocked);
        _infoButton.SceneObject.SetActive(!isLocked);
        _infoButton.ReplaceOnClick(OnUseButton);
        _infoButton.Interactable = true;
    }

    private void OnUseButton()
    {
        if (_boostLocked)
            TellLock();
        else if (!_superBoostSystem!.AllowedToUse || IsHeldBack)
            _genericSpeechBubble.ToggleSpeechBubble();
        else if (FindCell() is { } cell)
            Use(cell);
        else
            LogNoRoom();
    }

    private void Use(Coords cell)
    {
        _currentProgressBarTweener?.Finish();
        HoldInput();
        TellUse(cell);
        _superBoostSystem!.SetAllowedToUse(false);
        FlyStarTo(cell, isEndGame: false, ReleaseButton);
    }

    private void HoldInput()
    {
        _useSuperBoostButton.Interactable = false;
        _gameController.LockInput(true);
    }

    private void ReleaseButton() => _useSuperBoostButton.Interactable = true;

    private Coords? FindCell() =>
        _extraBoostersHelper.GetCellPosForBooster(new AutoBoostInstance(BoosterName), _levelHolder.level?.TurnsLimit ?? 0);

    private void TellUse(Coords cell)
    {
        var message = _eventDispatcher!.GetMessage<SuperBoostInvokedEvent>();
        message.Set(RandomSystem.GetRandomGenerationValues(), cell);
        _eventDispatcher.TriggerEvent(message);
    }

    private void LogNoRoom() => EngineLog.Error("Cannot use superboost now (no room for a color-bomb)", this);

    private void OnBoostDescription(BoostDescriptionPanel.BoostDescriptionPanelEvent message)
    {
        if (message.Arg0)
        {
            if (_superBoostSystem!.CurrentProgress >= 1)
                _progressBarAnimator.Rebind();

            _prevAllowedToUse = null;
        }

        _isVisible = !message.Arg0;
    }

    /// <summary>Says which level opens the super boost.</summary>
    private void TellLock()
    {
        LockItemConfig reason = _lockManager!.GetLockReasonFor(SuperBoostSystem.LockUid, LockItemType.Booster);
        if (reason.IsNull())
        {
            QzvDebug.LogError(
                LogCat.Match3,
                $"No lock config found for uid: {SuperBoostSystem.LockUid}, type: {LockItemType.Booster}");
            return;
        }

        if (!Enum.TryParse(reason.ConditionType, out LockConditionType condition)
            || condition != LockConditionType.Match3Level
            || _lockManager.GetFirstArg(reason) is not { Length: > 0 } levelUid)
            return;

        string? nextUid = _levelsOrderingManager.GetNextLevelUid(levelUid);
        string levelName = string.IsNullOrEmpty(nextUid) ? "" : _levelsOrderingManager.GetLevelName(nextUid);
        _boostButtonsController?.ShowLockedBoosterSpeechBubble(_floatingTextTransform, levelName);
    }
}
