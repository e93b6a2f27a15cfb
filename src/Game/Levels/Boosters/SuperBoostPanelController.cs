/*
 * Runs the super boost's round meter, which shows the charge and sends a booster to the board when
 * a full one is used. InitializeByContext must come first, since it fetches the services and
 * subscribes to the system's events; Show and Hide renew and drop those subscriptions. A gain in
 * charge flies a star to the meter, which then fills, while a use flies a star to a cell, where
 * its landing triggers the booster. The button, a won level and a replay enter by different
 * methods but share FlyStarTo. OnFrame keeps the ready animation in step with the system.
 */
using System.Numerics;
using Engine.Clips;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Core.Pools;
using Tilewind.Levels.Help;
using Tilewind.Match3.Model.Boards;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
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
using Tilewind.Ui.Effects;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Boosters;

/// <summary>The meter that combined boosters fill; a full one drops a colour bomb on the board.</summary>
public sealed class SuperBoostPanelController : QzvComponent, ISuperBoostPanelController, IContextInitializable
{
    /// <summary>
    /// The animator finds its triggers by these strings, so a name changed here must change there
    /// too.
    /// </summary>
    internal const string PlayReceive = "PlayRecieve";
    internal const string Activate = "Activate";
    internal const string Deactivate = "Deactivate";

    private const string BoosterName = InventoryBoosters.LightningStrikeBooster;

    private const float FlightSeconds = 0.65f;

    /// <summary>A star that was not returned is removed after this many seconds.</summary>
    private const float SpareSeconds = 12;

    [Authored]
    internal Animator _progressBarAnimator = null!;

    [Authored]
    internal UiButton _useSuperBoostButton = null!;

    [Authored]
    internal UiButton _infoButton = null!;

    /// <summary>The speech bubble that explains why the super boost cannot be used now.</summary>
    [Authored]
    internal GenericSpeechBubble _genericSpeechBubble = null!;

    /// <summary>The anchor of the text that says when the super boost unlocks.</summary>
    [Authored]
    internal Transform _floatingTextTransform = null!;

    [Authored]
    internal BoostButtonsController? _boostButtonsController;

    [Authored]
    internal SceneObject _lockedHolder = null!;

    [Authored]
    internal SceneObject _unlockedHolder = null!;

    /// <summary>
    /// Null until the first initialization, which is how InitializeByContext knows that the use
    /// button has no handler yet.
    /// </summary>
    private ILockManager? _lockManager;
    private IVibrationsWrapper _vibrations = null!;
    private FxRenderer _fxRenderer = null!;
    private RendererContainers _rendererContainers = null!;
    /// <summary>
    /// Null before the first initialization; Subscribe, Unsubscribe and OnFrame do nothing until it
    /// is set.
    /// </summary>
    private SuperBoostSystem? _superBoostSystem;
    private IEventDispatcher? _eventDispatcher;
    private IExtraBoostersHelper _extraBoostersHelper = null!;
    private LevelHolder _levelHolder = null!;
    private GameController _gameController = null!;
    private IGridController _gridController = null!;
    private ITutorialPlaybackController _tutorialPlaybackController = null!;
    private ILevelsOrderingManager _levelsOrderingManager = null!;
    /// <summary>
    /// The permission that the animation last showed. Null differs from both true and false, so the
    /// next visible frame sets a trigger again.
    /// </summary>
    private bool? _prevAllowedToUse;
    private bool _boostLocked;
    /// <summary>
    /// Gates only the animation update in OnFrame. An open booster description turns it off as well
    /// as Hide.
    /// </summary>
    private bool _isVisible;

    [Authored]
    internal float _starFlyStepsDelay = 0.1f;

    [Authored]
    internal float _starFlyMinPrepOffset;

    [Authored]
    internal float _starFlyMaxPrepOffset = 0.2f;

    [Authored]
    internal Ease _starFlyEaseType = Ease.InOutSine;

    [Authored]
    internal float _soundDelay = 0.05f;

    [Authored]
    internal string _startSoundUid = "TileKindFly";

    [Authored]
    internal float _secondsToHideProgressBar = 1;

    [Authored]
    internal UiImage _progressBarImage = null!;

    /// <summary>Its distance from the middle is the radius on which the bar's end moves.</summary>
    [Authored]
    internal Transform _fakeThumbTransform = null!;

    /// <summary>
    /// Cleared when the fill ends, so that Use finishes only a fill that is still running.
    /// </summary>
    private Tween? _currentProgressBarTweener;
    private Tween? _fadeOut;

    /// <summary>
    /// Locked input holds the boost back unless a tutorial keeps the current level busy. With no
    /// level loaded, the lock alone decides.
    /// </summary>
    private bool IsHeldBack =>
        _gameController.IsInputLocked
        && !(_levelHolder.level is { } level
            && _tutorialPlaybackController.IsLevelBusyWithTutorial(level.LevelUid, level.Stage));

    /// <summary>The end of the fill. It starts below the centre and moves clockwise.</summary>
    private Vector3 ThumbPosition
    {
        get
        {
            // A fill of 0.5 gives -180 - 90 = -270 degrees, straight above the centre. The minus
            // before Tau makes the direction clockwise.
            float angle = (-MathF.Tau * _progressBarImage.FillAmount) - (MathF.PI / 2);
            float radius = _fakeThumbTransform.LocalPosition.X;
            return _progressBarImage.Transform.ToWorld(new Vector3(MathF.Cos(angle), MathF.Sin(angle), 0) * radius);
        }
    }

    public void InitializeByContext(IContext context)
    {
        _prevAllowedToUse = null;
        _currentProgressBarTweener?.Stop();
        _currentProgressBarTweener = null;
        // The lock manager and the click handler are set up once, while the services below are
        // fetched again for every context.
        if (_lockManager is null)
        {
            _lockManager = context.Resolve<ILockManager>();
            _useSuperBoostButton.ReplaceOnClick(OnUseButton);
        }

        // This must run before the fields below are replaced, because it removes the handlers from
        // the previous system and dispatcher, which they still hold.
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
        // Subscribing needs the new system and dispatcher, so it follows the last Resolve.
        Subscribe();
        ShowLock(_lockManager.IsLocked(SuperBoostSystem.LockUid, LockItemType.Booster));
        EmptyAtOnce();
    }

    public void Show()
    {
        // InitializeByContext has already subscribed. Removing the handlers first keeps them
        // single, or one gain would fly two stars.
        Unsubscribe();
        Subscribe();
        _isVisible = true;
    }

    public void Hide()
    {
        Unsubscribe();
        _isVisible = false;
        _progressBarAnimator.SafeSetTrigger(Deactivate);
        // Forgets the shown state, so that the first frame after the next Show sets the right
        // trigger again.
        _prevAllowedToUse = null;
    }

    public void ResetOnRetry(ILevel level) => EmptyAtOnce();

    /// <summary>Spends a full super boost on a won level. Without one the callback runs at once.</summary>
    public void UseColorBombAsSuperBoost(Coords? coords, Action? onCompleted)
    {
        if (!_boostLocked && _superBoostSystem is { AllowedToUse: true })
        {
            // A cell given by the caller wins; a search is made only when there is none.
            if ((coords ?? FindCell()) is { } cell)
            {
                TellUse(cell);
                // On this path the callback waits for the star to land, so the return must keep it
                // from also running below.
                FlyStarTo(cell, isEndGame: true, onCompleted);
                return;
            }

            LogNoRoom();
        }

        // Reached when the boost is locked, not ready or without a cell, so the caller is not left
        // waiting for a star that never flies.
        onCompleted?.Invoke();
    }

    /// <summary>Replays a recorded use of the super boost.</summary>
    public void TriggerSupperBoostOnReplay(Coords coords)
    {
        // The recorded cell is used as it is, with no check of the charge, no search and no
        // SuperBoostInvokedEvent.
        HoldInput();
        FlyStarTo(coords, isEndGame: false, ReleaseButton);
    }

    protected override void OnFrame()
    {
        // Triggers are set only when the permission changes, not on every frame.
        if (!_isVisible || _superBoostSystem is null || _superBoostSystem.AllowedToUse == _prevAllowedToUse)
            return;

        bool isReady = _superBoostSystem.AllowedToUse;
        _prevAllowedToUse = isReady;
        // The opposite trigger is withdrawn first, since one still pending could play after the
        // new state.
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
        // The handler is shared with the use button and chooses its answer by state, so this
        // button can also use a ready boost.
        _infoButton.ReplaceOnClick(OnUseButton);
        _infoButton.Interactable = true;
    }

    private void OnUseButton()
    {
        // The order matters: a locked boost names its level, one that is not ready or is held back
        // toggles the bubble, and a cell is sought only when the boost may be used.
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
        // Brings a running fill to its end, so that the star starts from the final position and
        // not from halfway.
        _currentProgressBarTweener?.Finish();
        HoldInput();
        TellUse(cell);
        // Permission goes before the flight, so a press while the star is in the air does not
        // launch a second one.
        _superBoostSystem!.SetAllowedToUse(false);
        FlyStarTo(cell, isEndGame: false, ReleaseButton);
    }

    private void HoldInput()
    {
        _useSuperBoostButton.Interactable = false;
        _gameController.LockInput(true);
    }

    private void ReleaseButton() => _useSuperBoostButton.Interactable = true;

    /// <summary>
    /// Null means that no cell fits now. Without a level, 0 is passed as the remaining moves.
    /// </summary>
    private Coords? FindCell() =>
        _extraBoostersHelper.GetCellPosForBooster(new AutoBoostInstance(BoosterName), _levelHolder.level?.TurnsLimit ?? 0);

    private void TellUse(Coords cell)
    {
        var message = _eventDispatcher!.GetMessage<SuperBoostInvokedEvent>();
        // Callers send this before they launch the star, so the random state is the one from
        // before the booster is used.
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

            // OnFrame is paused while the description is open. Clearing this makes it set the
            // trigger again after the panel closes.
            _prevAllowedToUse = null;
        }

        _isVisible = !message.Arg0;
    }

    /// <summary>Tells the player which level unlocks the super boost.</summary>
    private void TellLock() => _boostButtonsController?.ShowLockedBoosterSpeechBubble(
        _floatingTextTransform,
        _lockManager!.FindUnlockLevelName(_levelsOrderingManager, SuperBoostSystem.LockUid, LockItemType.Booster));

    private void FlyStarTo(Coords cell, bool isEndGame, Action? onLanded)
    {
        // Read once, so that the explosion and the star begin at the same point.
        Vector3 start = ThumbPosition;
        _fxRenderer.SpawnStarExplosion(start);
        Fly(start, _gridController.ToDisplacedWorldPosition(cell.ToEngineVector2()), () =>
        {
            AudioProxy.PlaySound("StarLanding");
            _vibrations.PlayHaptic(ImpactPreset.MediumImpact, allowMultiple: false);
            // The booster is used at the landing, before onLanded gives back the button or
            // continues the won level.
            _superBoostSystem!.UseSuperBoost(new AutoBoostInstance(BoosterName, cell), isEndGame);
            onLanded?.Invoke();
        });
    }

    private void OnProgressIncreased()
    {
        // Each star keeps the progress of its own gain. If two gains come quickly, the first
        // landing fills to the first value and the second goes on from there.
        float progress = _superBoostSystem!.CurrentProgress;
        Vector3 end = ThumbPosition;
        Fly(new Vector3(_superBoostSystem.LastVec, 0), new Vector2(end.X, end.Y), () =>
        {
            FillTo(progress);
            _fxRenderer.SpawnStarExplosion(end);
        });
    }

    /// <summary>
    /// Launches a single star and returns at once; onLanded runs later, when the target is reached.
    /// Only X and Y of the start are used.
    /// </summary>
    private void Fly(Vector3 from, Vector2 to, Action onLanded) => DoFlyAnimator.Instance.Launch(
        new DoFlySettings
        {
            fromPos = new Vector2(from.X, from.Y),
            toPos = to,
            stepsCount = 1,
            stepDelay = _starFlyStepsDelay,
            flightDuration = FlightSeconds,
            minPrepOffset = _starFlyMinPrepOffset,
            maxPrepOffset = _starFlyMaxPrepOffset,
            easeType = _starFlyEaseType,
            startSoundUid = _startSoundUid,
            startSoundDelay = _soundDelay,
            factoryMethod = SpawnStar,
            releaseMethod = static star => star.Release(),
            onTargetReachedCallback = _ => onLanded(),
        },
        AudioProxy.PlaySound);

    private SceneObject? SpawnStar()
    {
        SceneObject? star = _rendererContainers.SpawnFx(FxType.DoFlyStar);
        if (star is null)
            return null;

        star.Transform.LocalScale = Vector3.One;
        // The limit counts from the spawn, so it includes the flight: 0.65 + 12 = 12.65 seconds.
        star.Get<AutoReleaseEffect>()?.SetTime(FlightSeconds + SpareSeconds);
        return star;
    }

    private void FillTo(float progress)
    {
        // Finish the fade of the used charge, or it would hide the new one too.
        _fadeOut?.Finish();
        _currentProgressBarTweener?.Stop();
        float speed = _superBoostSystem!.FillSpeed;
        // The absolute value keeps the duration positive when the fill shrinks. From 0.25 to 1 at
        // speed 1.5 the way is 0.75 and the time 0.5 seconds.
        float way = Math.Abs(_progressBarImage.FillAmount - progress);
        _currentProgressBarTweener = Tweens.Change(
            () => _progressBarImage.FillAmount,
            value => _progressBarImage.FillAmount = value,
            progress,
            speed > 0 ? way / speed : 0,
            this);
        // The haptic marks only a full meter, and it comes when the bar gets there, not when the
        // star lands.
        _currentProgressBarTweener.WithEase(Ease.OutCubic).WhenDone(() =>
        {
            _currentProgressBarTweener = null;
            if (progress >= 1)
                _vibrations.PlayHaptic(ImpactPreset.LightImpact, allowMultiple: false);
        });

        // A full meter shows that it is ready until it is used.
        if (_prevAllowedToUse != true)
            _progressBarAnimator.SafeSetTrigger(PlayReceive);
    }

    /// <summary>
    /// Only the opacity changes during the fade; the fill drops to 0 when EmptyAtOnce runs at its
    /// end.
    /// </summary>
    private void OnProgressReset() =>
        _fadeOut = _progressBarImage.FadeTo(0, _secondsToHideProgressBar).OwnedBy(this).WhenDone(EmptyAtOnce);

    private void EmptyAtOnce()
    {
        _fadeOut = null;
        // Fill and fade both belong to this component, so this stops them together and neither can
        // write to the bar after the reset.
        this.StopTweens();
        _currentProgressBarTweener = null;
        _progressBarImage.FillAmount = 0;
        _progressBarImage.Alpha = 1;
        _progressBarAnimator.Rebind();
    }
}
