using System.Numerics;
using Engine.Clips;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Content;
using Tilewind.Core.Components;
using Tilewind.Core.Time;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Render.Playback;
using Tilewind.Meta.ButlerGift;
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
    private GameController _gameController = null!;
    private Match3SimulationPlayer _simulationPlayer = null!;
    private GameEventMatch3ManagersCollection _eventManagers = null!;
    private TimeManager _timeManager = null!;
    private IGameEventResourceManager _eventResources = null!;
    private IButlerGiftManager _butlerGiftManager = null!;
    private IAssetsManager _assetsManager = null!;
    private ILevel _level = null!;
    private Action _onLeave = null!;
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
    internal SceneObject _eventItem = null!;

    [Authored]
    internal GameEventIcon[] _loseGameEventIcons = [];

    [Authored]
    internal UiText[] _loseGameEventScoreTexts = [];

    [Authored]
    internal SceneObject _raceEventStreakIcon = null!;

    [Authored]
    internal SceneObject _doubleScoreStreakItem = null!;

    [Authored]
    internal UiText _doubleScoreStreakItemText = null!;

    [Authored]
    internal SceneObject _superPinwheelItem = null!;

    [Authored]
    internal SceneObject _royaleItem = null!;

    [Authored]
    internal UiText _royaleItemText = null!;

    [Authored]
    internal SceneObject _sweepstakesItem = null!;

    [Authored]
    internal UiText _sweepstakesItemText = null!;

    [Authored]
    internal SceneObject _butlerStreakItem = null!;

    [Authored]
    internal UiImage _butlerStreakImage = null!;

    [Authored]
    internal bool _showLifeCount;

    [Authored]
    internal float _delayBeforeLifesTextUpdate = 0.5f;

    [Authored]
    internal float _delayBeforeModalBeingHiddenOnHeartLose = 1.5f;

    [Authored]
    internal Vector2 _losePanelNoEventScale = new(0, 643);

    [Authored]
    internal Vector2 _losePanelEventScale = new(0, 840);

    private OutOfMovesContentData _losses;

    /// <summary>True until a while after the menu has closed.</summary>
    public bool isExitPanelVisible { get; private set; }

    /// <summary>True while the menu or its warning covers the board.</summary>
    public bool IsOpen => _exitMenuHolder.ActiveSelf || _loseLifeMenuHolder.ActiveSelf;

    private IGameEventMatch3Manager? SideMapManager =>
        _eventManagers.GetFirstManager(static manager => manager is SideMapEventMatch3Manager);

    /// <summary>Makes the menu ready; <see cref="ShowExitMenu"/> opens it.</summary>
    /// <param name="shouldShowLifeLose">Whether leaving needs a warning, as the attempt has begun.</param>
    /// <param name="losses">What leaving would cost.</param>
    /// <param name="onLeave">Leaves the level.</param>
    public void Init(
        IContext context,
        bool shouldShowLifeLose,
        OutOfMovesContentData losses,
        ILevel level,
        Action onLeave)
    {
        TakeServices(context);
        _settingsBar.Init(context);
        _shouldShowLifeLose = shouldShowLifeLose;
        _losses = losses;
        _level = level;
        _onLeave = onLeave;
        _livesLosingMainAnimator.Rebind();
        _exitMenuHolder.SetActive(false);
        SetLoseLifeButtons(canLeave: false, canClose: true);
    }

    public void ShowExitMenu()
    {
        if (_forgetting is { } forgetting)
            StopRoutine(forgetting);

        isExitPanelVisible = true;
        Subscribe();
        _exitMenuHolder.SetActive(true);
        _exitMenuAnimator.Show();
        Gestures.YieldsToUi = true;
    }

    public void ResetOnRetry(ILevel level)
    {
        _level = level;
        HidePanels();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        HidePanels();
        isExitPanelVisible = false;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Unsubscribe();
        ClearButlerImage();
    }

    private void TakeServices(IContext context)
    {
        _livesManager = context.Resolve<ILivesManager>();
        _gameController = context.Resolve<GameController>();
        _simulationPlayer = context.Resolve<Match3SimulationPlayer>();
        _eventManagers = context.Resolve<GameEventMatch3ManagersCollection>();
        _timeManager = context.Resolve<TimeManager>();
        _eventResources = context.Resolve<IGameEventResourceManager>();
        _butlerGiftManager = context.Resolve<IButlerGiftManager>();
        _assetsManager = context.Resolve<IAssetsManager>();
    }

    private void Subscribe()
    {
        Unsubscribe();
        _endGameButton.Clicked.Add(_shouldShowLifeLose ? ShowLoseLifePanel : ExitWithoutLose);
        _okayButton.Clicked.Add(OnGameLeave);
        foreach (UiButton button in _exitMenuCloseButtons)
            button.Clicked.Add(HideExitMenu);

        foreach (UiButton button in _loseLifeCloseButtons)
            button.Clicked.Add(HideLoseLife);
    }

    private void Unsubscribe()
    {
        UiButton?[] buttons = [_endGameButton, _okayButton, .. _exitMenuCloseButtons, .. _loseLifeCloseButtons];
        foreach (UiButton? button in buttons)
            button?.Clicked.Clear();
    }

    private void HideExitMenu()
    {
        AudioProxy.PlaySound("GenericButtonTap");
        ClearButlerImage();
        _exitMenuAnimator.Hide(DisableExitMenu);
    }

    private void DisableExitMenu()
    {
        if (!_exitMenuHolder.IsAlive())
            return;

        _exitMenuHolder.SetActive(false);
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
        Unsubscribe();
        _onLeave();
    }

    private void HidePanels()
    {
        _exitMenuHolder.OrNull()?.SetActive(false);
        _loseLifeMenuHolder.OrNull()?.SetActive(false);
    }

    private void ShowLoseLifePanel()
    {
        HideExitMenu();
        SetLoseLifeButtons(canLeave: true, canClose: true);
        _eventLossPanel.SetActive(false);
        _losePanelInfiniteState.SetActive(false);
        _losePanelDefaultState.SetActive(false);
        ApplyPalette();
        _loseLifePanelRectTransform.SizeDelta = _losePanelNoEventScale;
        if (!_losses.CostsLife)
        {
            _losePanelInfiniteState.SetActive(true);
            _infLivesTimer.SceneObject.SetActive(_livesManager.IsInfiniteLivesActive);
            _infLivesTimer.SetupTime(_timeManager, _livesManager.TimeTillInfiniteLivesEnd);
        }
        else
        {
            SetupLoseLife();
        }

        if (ShowLosses())
        {
            _eventLossPanel.SetActive(true);
            _loseLifePanelRectTransform.SizeDelta = _losePanelEventScale;
        }

        _loseLifeMenuHolder.SetActive(true);
        _livesLosingAnimator.Show();
    }

    private void ApplyPalette()
    {
        Stage stage = SideMapManager is null ? _level.GetPaletteStage() : Stage.Good;
        StageDress.ShowTitle(LookModals.TitleOf(_loseLifePanelRectTransform.SceneObject).Text!, stage);
        if (_eventResources.GetSettings(SideMapManager?.ActiveGameEventUid)?.Palette is { } palette)
            _popupPaletteApplier.Apply(palette);
        else
            _popupStagePaletteApplier.Apply(stage);
    }

    private void SetupLoseLife()
    {
        Gestures.YieldsToUi = true;
        AudioProxy.PlaySound("LevelFailPopupAppearing");

        // The first move has taken the life already.
        _livesCount.Text = _showLifeCount ? $"{_livesManager.NumberOfLives + 1}" : "-1";
        _losePanelDefaultState.SetActive(true);
    }

    /// <summary>Shows what leaving would cost besides the life, and returns whether there is anything.</summary>
    private bool ShowLosses()
    {
        if (!_losses.IsAnythingLost)
            return false;

        _eventItem.SetActive(_losses.GameEventLoss);
        foreach (GameEventIcon icon in _loseGameEventIcons)
            icon.TryRefreshForGameEvent(_losses.GameEventUid);

        foreach (UiText score in _loseGameEventScoreTexts)
            score.Text = $"{_losses.GameEventScoreLost}";

        _raceEventStreakIcon.SetActive(_losses.IsRaceEventStreakBroken);
        _doubleScoreStreakItemText.Text = $"{_losses.CompetitionStreakLost}x";
        _doubleScoreStreakItem.SetActive(_losses.CompetitionEventStreakLoss);
        _superPinwheelItem.SetActive(_losses.SdbLost);
        _royaleItemText.Text = _losses.RoyaleProgress;
        _royaleItem.SetActive(_losses.RoyaleEventStreakScore > 0);
        _sweepstakesItemText.Text = $"{_losses.SweepstakesEventScoreLost}";
        _sweepstakesItem.SetActive(_losses.SweepstakesEventLoss);
        _butlerStreakItem.SetActive(false);
        if (_losses.IsButlerStreakBroken)
            ShowButlerImage().Forget();

        return true;
    }

    private async Task ShowButlerImage()
    {
        string name = _butlerGiftManager.GetLossPictureName();
        Sprite? picture = await _assetsManager.LoadSpriteAsync(name, logError: false);
        if (!_butlerStreakItem.IsAlive())
            return;

        if (picture is null)
        {
            QzvDebug.LogError(LogCat.Match3, $"Sprite for {name} not found");
            return;
        }

        _butlerStreakImage.Sprite = picture;
        _butlerStreakItem.SetActive(true);
    }

    private void ClearButlerImage()
    {
        if (_butlerStreakImage.IsAlive())
            _butlerStreakImage.Sprite = null;
    }

    private void HideLoseLife() => _livesLosingAnimator.Hide(DisableLoseLife);

    private void DisableLoseLife()
    {
        if (!_loseLifeMenuHolder.IsAlive())
            return;

        _loseLifeMenuHolder.SetActive(false);
        Gestures.YieldsToUi = _exitMenuHolder.ActiveSelf;
    }

    private void OnGameLeave()
    {
        if (!_losses.CostsLife)
            Leave();
        else
            StartRoutine(LosingHeart());
    }

    private System.Collections.IEnumerator LosingHeart()
    {
        SetLoseLifeButtons(canLeave: false, canClose: false);
        _livesLosingMainAnimator.SetTrigger(LoseTrigger);
        AudioProxy.PlaySound("LifeLost");
        yield return Wait.Seconds(_delayBeforeLifesTextUpdate);

        _livesCount.Text = $"{_livesManager.NumberOfLives}";
        yield return Wait.Seconds(_delayBeforeModalBeingHiddenOnHeartLose);

        _livesLosingAnimator.Hide(() =>
        {
            DisableLoseLife();
            Leave();
        });
    }

    private void Leave()
    {
        Unsubscribe();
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
