/*
 * Runs the menu in a level and the warning about what leaving costs. Init takes services and
 * callbacks and must come before ShowExitMenu, which connects the buttons. The leave button then
 * either exits at once or opens the warning, whose own leave button plays the loss of a life, if
 * there is one, before calling the leave callback. The last ShowLosses sets _life, which decides
 * that path. Both panels share Gestures.YieldsToUi, so each checks the other when it closes.
 */
using System.Numerics;
using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Core.Time;
using Tilewind.Levels.Stakes;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render.Playback;
using Tilewind.Meta.Calendar;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.Lives;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;
using Tilewind.Ui.Widgets.Palettes;

namespace Tilewind.Levels.Ending;

/// <summary>The in-level menu. It warns the player first if leaving would cost something.</summary>
public sealed class LevelExitMenuController : QzvComponent
{
    /// <summary>The tile help panel treats the menu as open for this long after it has closed.</summary>
    private const float SecondsUntilForgotten = 3;

    /// <summary>
    /// Must match the name of the clip that LeaveWarningTemplate gives the heart.
    /// </summary>
    private const string LoseTrigger = "Lose";

    [Authored]
    internal SceneObject _exitMenuHolder = null!;

    [Authored]
    internal ModalMotion _exitMenuAnimator = null!;

    [Authored]
    internal UiButton _endGameButton = null!;

    [Authored]
    internal SettingsBar _settingsBar = null!;

    [Authored]
    internal UiButton[] _exitMenuCloseButtons = [];

    private ILivesManager _livesManager = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private GameController _gameController = null!;
    private Match3SimulationPlayer _simulationPlayer = null!;
    private GameEventMatch3ManagersCollection _eventManagers = null!;
    private TimeManager _timeManager = null!;
    private IGameEventResourceManager _eventResources = null!;
    private ILevel _level = null!;
    private Action _onLeave = null!;
    /// <summary>
    /// The countdown started when the menu closed; kept so that reopening the menu can stop it.
    /// </summary>
    private Routine? _forgetting;
    private bool _shouldShowLifeLose;

    [Authored]
    internal SceneObject _loseLifeMenuHolder = null!;

    [Authored]
    internal ModalMotion _livesLosingAnimator = null!;

    [Authored]
    internal Animator _livesLosingMainAnimator = null!;

    [Authored]
    internal UiButton _okayButton = null!;

    [Authored]
    internal UiButton[] _loseLifeCloseButtons = [];

    [Authored]
    internal UiRect _loseLifePanelRectTransform = null!;

    [Authored]
    internal PopupStagePaletteApplier _popupStagePaletteApplier = null!;

    [Authored]
    internal PaletteApplier _popupPaletteApplier = null!;

    [Authored]
    internal UiText _livesCount = null!;

    [Authored]
    internal SceneObject _losePanelDefaultState = null!;

    [Authored]
    internal SceneObject _losePanelInfiniteState = null!;

    [Authored]
    internal UITimerComponent _infLivesTimer = null!;

    [Authored]
    internal SceneObject _eventLossPanel = null!;

    [Authored]
    internal StakeRow _lossRow = null!;

    [Authored]
    internal bool _showLifeCount;

    [Authored]
    internal float _delayBeforeLifesTextUpdate = 0.5f;

    /// <summary>
    /// Counted from the change of the number, so with the defaults the warning starts to hide 0.5 +
    /// 1.5 = 2 seconds after the player confirms.
    /// </summary>
    [Authored]
    internal float _delayBeforeModalBeingHiddenOnHeartLose = 1.5f;

    [Authored]
    internal Vector2 _losePanelNoEventScale = new(0, 643);

    [Authored]
    internal Vector2 _losePanelEventScale = new(0, 840);

    /// <summary>
    /// Called again for each showing and refresh, so the warning follows the current costs and not
    /// those at Init.
    /// </summary>
    private Func<IReadOnlyList<LevelStake>> _listStakes = null!;

    /// <summary>The life that leaving costs; null if it costs none.</summary>
    private LevelStake? _life;

    /// <summary>True until a while after the menu has closed.</summary>
    public bool isExitPanelVisible { get; private set; }

    /// <summary>True while the menu or its warning covers the board.</summary>
    public bool IsOpen => _exitMenuHolder.ActiveSelf || _loseLifeMenuHolder.ActiveSelf;

    /// <summary>
    /// Looked up afresh on each read; null when no side map event takes part in the level.
    /// </summary>
    private IGameEventMatch3Manager? SideMapManager =>
        _eventManagers.GetFirstManager(static manager => manager is SideMapEventMatch3Manager);

    /// <summary>Makes the menu ready; <see cref="ShowExitMenu"/> opens it.</summary>
    /// <param name="shouldShowLifeLose">Whether leaving needs a warning, as the attempt has begun.</param>
    /// <param name="listStakes">Returns what leaving would cost now.</param>
    /// <param name="onLeave">Leaves the level.</param>
    public void Init(
        IContext context,
        bool shouldShowLifeLose,
        Func<IReadOnlyList<LevelStake>> listStakes,
        ILevel level,
        Action onLeave)
    {
        TakeServices(context);
        _settingsBar.Init(context);
        _shouldShowLifeLose = shouldShowLifeLose;
        _listStakes = listStakes;
        _level = level;
        _onLeave = onLeave;
        _livesLosingMainAnimator.Rebind();
        _exitMenuHolder.SetActive(false);
        // Leaving stays disabled until the warning opens. RefreshLosses also reads this state.
        SetLoseLifeButtons(canLeave: false, canClose: true);
    }

    public void ShowExitMenu()
    {
        // Without this, a menu reopened one second after closing would be reported as closed two
        // seconds later, while still open.
        if (_forgetting is { } forgetting)
            StopRoutine(forgetting);

        isExitPanelVisible = true;
        Subscribe();
        _exitMenuHolder.SetActive(true);
        _exitMenuAnimator.Show();
        Gestures.YieldsToUi = true;
    }

    /// <summary>
    /// Takes the new level, which the warning's colours depend on. The services and callbacks from
    /// Init stay in use.
    /// </summary>
    public void ResetOnRetry(ILevel level)
    {
        _level = level;
        HidePanels();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        HidePanels();
        // Clears the flag at once instead of waiting out the countdown.
        isExitPanelVisible = false;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Unsubscribe();
    }

    private void TakeServices(IContext context)
    {
        _livesManager = context.Resolve<ILivesManager>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _gameController = context.Resolve<GameController>();
        _simulationPlayer = context.Resolve<Match3SimulationPlayer>();
        _eventManagers = context.Resolve<GameEventMatch3ManagersCollection>();
        _timeManager = context.Resolve<TimeManager>();
        _eventResources = context.Resolve<IGameEventResourceManager>();
        _lossRow.Init(context);
    }

    private void Subscribe()
    {
        // Removes earlier handlers first, so opening the menu repeatedly does not make one press
        // act twice.
        Unsubscribe();
        // The choice is made here, when the menu opens, from the value given to Init.
        _endGameButton.Clicked.Add(_shouldShowLifeLose ? ShowLoseLifePanel : ExitWithoutLose);
        _okayButton.Clicked.Add(OnGameLeave);
        foreach (UiButton button in _exitMenuCloseButtons)
            button.Clicked.Add(HideExitMenu);

        foreach (UiButton button in _loseLifeCloseButtons)
            button.Clicked.Add(HideLoseLife);

        _livesManager.LifeCountChangeEvent += OnLifeCountChanged;
        _eventDispatcher.AddListener<DateBoundaryPassed>(OnDateBoundaryPassed);
    }

    /// <summary>
    /// Clears every click handler on these buttons, including any that other code added. The null
    /// checks let it run even if Init never did, as on destruction.
    /// </summary>
    private void Unsubscribe()
    {
        UiButton?[] buttons = [_endGameButton, _okayButton, .. _exitMenuCloseButtons, .. _loseLifeCloseButtons];
        foreach (UiButton? button in buttons)
            button?.Clicked.Clear();

        _livesManager?.LifeCountChangeEvent -= OnLifeCountChanged;
        _eventDispatcher?.RemoveListener<DateBoundaryPassed>(OnDateBoundaryPassed);
    }

    private void HideExitMenu()
    {
        AudioProxy.PlaySound("GenericButtonTap");
        _exitMenuAnimator.Hide(DisableExitMenu);
    }

    private void DisableExitMenu()
    {
        // Hide calls this back, and the holder may have been destroyed by then.
        if (!_exitMenuHolder.IsAlive())
            return;

        _exitMenuHolder.SetActive(false);
        // When the warning has replaced the menu, its holder is active here, so gestures go on
        // yielding to the UI.
        Gestures.YieldsToUi = _loseLifeMenuHolder.ActiveSelf;
        if (ActiveAndEnabled)
            _forgetting = StartRoutine(ForgetMenu());
    }

    private System.Collections.IEnumerator ForgetMenu()
    {
        yield return Wait.Seconds(SecondsUntilForgotten);
        isExitPanelVisible = false;
    }

    private void ExitWithoutLose()
    {
        _simulationPlayer.Complete();
        HideExitMenu();
        // Disconnected before the callback, so another press cannot leave a second time.
        Unsubscribe();
        _onLeave();
    }

    private void HidePanels()
    {
        // OnDisabled also comes here, possibly while the scene is being torn down, so either
        // holder may already be gone.
        _exitMenuHolder.OrNull()?.SetActive(false);
        _loseLifeMenuHolder.OrNull()?.SetActive(false);
    }

    private void ShowLoseLifePanel()
    {
        HideExitMenu();
        SetLoseLifeButtons(canLeave: true, canClose: true);
        ApplyPalette();
        // Must run before the check below, as it sets _life.
        ShowLosses(_listStakes());
        if (_life is not null)
        {
            Gestures.YieldsToUi = true;
            AudioProxy.PlaySound("LevelFailPopupAppearing");
        }

        _loseLifeMenuHolder.SetActive(true);
        _livesLosingAnimator.Show();
    }

    private void ApplyPalette()
    {
        // In a side map event the level's own stage is ignored and the good stage is used. The
        // event's palette, if it has one, then colours the popup, while the title still follows
        // the stage.
        Stage stage = SideMapManager is null ? _level.GetPaletteStage() : Stage.Good;
        StageDress.ShowTitle(LookModals.TitleOf(_loseLifePanelRectTransform.SceneObject).Text!, stage);
        if (_eventResources.GetSettings(SideMapManager?.ActiveGameEventUid)?.Palette is { } palette)
            _popupPaletteApplier.Apply(palette);
        else
            _popupStagePaletteApplier.Apply(stage);
    }

    private void ShowLosses(IReadOnlyList<LevelStake> stakes)
    {
        _life = stakes.FirstOrDefault(static stake => stake.Kind == LevelStakeKind.Life);
        _losePanelDefaultState.SetActive(_life is not null);
        _losePanelInfiniteState.SetActive(_life is null);
        if (_life is { } life)
        {
            _livesCount.Text = _showLifeCount ? life.Format(life.Amount) : "-1";
        }
        else
        {
            // No life at stake does not have to mean infinite lives, so the timer shows only while
            // those are active.
            _infLivesTimer.SceneObject.SetActive(_livesManager.IsInfiniteLivesActive);
            _infLivesTimer.SetupTime(_timeManager, _livesManager.TimeTillInfiniteLivesEnd);
        }

        List<LevelStake> others = [.. stakes.Where(static stake => stake.Kind != LevelStakeKind.Life)];
        _lossRow.Show(others);
        _eventLossPanel.SetActive(others.Count > 0);
        // A life and two event stakes, for example, give two cards and the tall panel; a life
        // alone gives an empty row and the short one.
        _loseLifePanelRectTransform.SizeDelta = others.Count > 0 ? _losePanelEventScale : _losePanelNoEventScale;
    }

    private void OnLifeCountChanged(bool isHidden) => RefreshLosses();

    private void OnDateBoundaryPassed(DateBoundaryPassed message) => RefreshLosses();

    /// <summary>
    /// Follows a life that comes back, or an event that ends, while the warning is open. Once the player leaves, it shows the loss.
    /// </summary>
    private void RefreshLosses()
    {
        // LosingHeart disables the leave button, so a change in the life count during the
        // animation cannot rebuild the panel or replace _life.
        if (_loseLifeMenuHolder.ActiveSelf && _okayButton.Interactable)
            ShowLosses(_listStakes());
    }

    private void HideLoseLife() => _livesLosingAnimator.Hide(DisableLoseLife);

    private void DisableLoseLife()
    {
        if (!_loseLifeMenuHolder.IsAlive())
            return;

        _loseLifeMenuHolder.SetActive(false);
        // The mirror of DisableExitMenu: gestures keep yielding only if the menu is still open.
        Gestures.YieldsToUi = _exitMenuHolder.ActiveSelf;
    }

    private void OnGameLeave()
    {
        // Follows the stakes last shown, so if a refresh has removed the life from them, the
        // player leaves without the animation.
        if (_life is null)
            Leave();
        else
            StartRoutine(LosingHeart());
    }

    private System.Collections.IEnumerator LosingHeart()
    {
        // Locks the closing buttons too, so the player can neither cancel nor confirm again while
        // the heart animates.
        SetLoseLifeButtons(canLeave: false, canClose: false);
        _livesLosingMainAnimator.SetTrigger(LoseTrigger);
        AudioProxy.PlaySound("LifeLost");
        yield return Wait.Seconds(_delayBeforeLifesTextUpdate);

        // Takes the manager's count at this moment instead of the stake's amount shown so far.
        _livesCount.Text = $"{_livesManager.NumberOfLives}";
        yield return Wait.Seconds(_delayBeforeModalBeingHiddenOnHeartLose);

        // Leaving waits for the hiding to finish, so the callback does not cut the animation
        // short.
        _livesLosingAnimator.Hide(() =>
        {
            DisableLoseLife();
            Leave();
        });
    }

    private void Leave()
    {
        Unsubscribe();
        // Set before the callback, so code that it runs already sees the game as ended.
        _gameController.GameEnded = true;
        _onLeave();
    }

    private void SetLoseLifeButtons(bool canLeave, bool canClose)
    {
        _okayButton.Interactable = canLeave;
        foreach (UiButton button in _loseLifeCloseButtons)
            button.Interactable = canClose;
    }
}
