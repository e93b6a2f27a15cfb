using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Content;
using Tilewind.Core.Components;
using Tilewind.Core.Time;
using Tilewind.Match3.Model;
using Tilewind.Match3.Render.Playback;
using Tilewind.Meta.ButlerGift;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Lives;
using Tilewind.Ui.Look;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Ending;

/// <summary>The menu in a level. Whoever leaves and loses something by it is told so first.</summary>
public sealed partial class LevelExitMenuController : QzvComponent
{
    /// <summary>A lesson that waits for the board counts the menu as open for so long.</summary>
    private const float SecondsUntilForgotten = 3;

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
    private IEventDispatcher? _eventDispatcher;
    private IGameEventResourceManager _eventResources = null!;
    private IButlerGiftManager _butlerGiftManager = null!;
    private IAssetsManager _assetsManager = null!;
    private ILevel _level = null!;
    private Action _onLeave = null!;
    private Routine? _forgetting;
    private bool _shouldShowLifeLose;

    /// <summary>True until a while after the menu has closed.</summary>
    public bool isExitPanelVisible { get; private set; }

    /// <summary>Makes the menu ready; <see cref="ShowExitMenu"/> opens it.</summary>
    /// <param name="shouldShowLifeLose">Whether leaving costs a life.</param>
    /// <param name="discoRushLostScore">What would be lost in a race that counts collected tiles.</param>
    /// <param name="highestMultiplierScoreBroken">By how much scores are multiplied that would no longer be.</param>
    /// <param name="onLeave">Leaves the level.</param>
    public void Init(
        IContext context,
        bool shouldShowLifeLose,
        bool isInfiniteLives,
        bool isRaceEventStreakBroken,
        bool isDoubleScoreStreakBroken,
        int discoRushLostScore,
        bool isButlerStreakBroken,
        int highestMultiplierScoreBroken,
        ILevel level,
        Action onLeave)
    {
        TakeServices(context);
        _settingsBar.Init(context);
        _shouldShowLifeLose = shouldShowLifeLose;
        _isInfLives = isInfiniteLives;
        _isRaceEventStreakBroken = isRaceEventStreakBroken;
        _isDoubleScoreStreakBroken = isDoubleScoreStreakBroken;
        _discoRushLostScore = discoRushLostScore;
        _isButlerStreakBroken = isButlerStreakBroken;
        _highestMultiplierStreakBroken = highestMultiplierScoreBroken;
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
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _eventResources = context.Resolve<IGameEventResourceManager>();
        _butlerGiftManager = context.Resolve<IButlerGiftManager>();
        _assetsManager = context.Resolve<IAssetsManager>();
    }

    private void Subscribe()
    {
        Unsubscribe();
        _eventDispatcher!.AddListener<InfiniteLivesPeriodEndEvent>(InfiniteLivesPeriodEnded);
        _endGameButton.Clicked.Add(_shouldShowLifeLose ? ShowLoseLifePanel : ExitWithoutLose);
        _okayButton.Clicked.Add(OnGameLeave);
        foreach (UiButton button in _exitMenuCloseButtons)
            button.Clicked.Add(HideExitMenu);

        foreach (UiButton button in _loseLifeCloseButtons)
            button.Clicked.Add(HideLoseLife);
    }

    private void Unsubscribe()
    {
        _eventDispatcher?.RemoveListener<InfiniteLivesPeriodEndEvent>(InfiniteLivesPeriodEnded);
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
}
