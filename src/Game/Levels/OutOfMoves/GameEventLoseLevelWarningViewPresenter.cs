using System.Collections;
using System.Globalization;
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Audio;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.OutOfMoves;

/// <summary>Shows the event score of a level, and lets it drain away when the player gives up.</summary>
public sealed class GameEventLoseLevelWarningViewPresenter
    : ModalsViewPresenter, IGameEventLoseLevelWarningViewPresenter
{
    /// <summary>How far the guide moves aside for its speech bubble.</summary>
    private const float GuidePlaceWithSpeech = -236;

    private const float GuideHeightOverWarning = 30;

    /// <summary>The order of preference: running events, then finished ones, then those not joined.</summary>
    private static readonly GameEventStatus[][] s_statusesInOrder =
    [
        [GameEventStatus.Active],
        [GameEventStatus.Accomplished, GameEventStatus.Failed],
        [GameEventStatus.Missing, GameEventStatus.None],
    ];

    [Authored]
    internal UiButton _backButton = null!;

    [Authored]
    internal UiButton _exitButton = null!;

    [Authored]
    internal UiText _countText = null!;

    [Authored]
    internal SceneObject? _outOfMovesState;

    [Authored]
    internal SceneObject _competitionProgressWarningText = null!;

    [Authored]
    internal UiRect _gameEventScorePanel = null!;

    [Authored]
    internal UiRect _buttonsPanel = null!;

    /// <summary>The modal's panel, which grows by the height of the score.</summary>
    [Authored]
    internal UiRect _panel = null!;

    [Authored]
    internal float _heightWithoutScore;

    [Authored]
    internal UiRect _gameEventTopIcon = null!;

    [Authored]
    internal UiText _gameEventTopIndexText = null!;

    [Authored]
    internal SceneObject _gameEventTopIndexObject = null!;

    [Authored]
    internal UiText _gameEventLayoutIndexText = null!;

    [Authored]
    internal SceneObject _gameEventLayoutIndexObject = null!;

    [Authored]
    internal ProgressBar? _gameEventProgressBar;

    [Authored]
    internal bool _hideIndexNumbersIfOnlyOneEventIsActive;

    [Authored]
    internal Ease _progressBarEaseFunction = Ease.Linear;

    /// <summary>The duration of the progress bar's animation, in seconds.</summary>
    [Authored]
    internal float _progressBarDuration = 1;

    /// <summary>Holds the guide and what stands beside it.</summary>
    [Authored]
    internal UiRect _guidePlace = null!;

    [Authored]
    internal UiRect _guide = null!;

    /// <summary>Takes the place beside the guide when no score is lost.</summary>
    [Authored]
    internal SceneObject _guideSpeech = null!;

    private int _gameEventScoreWillBeLost;
    private Action? _onExitClickEvent;

    [Authored]
    internal UiImage _gameEventIcon = null!;

    [Authored]
    internal List<GameEventIcon> _genericIcons = [];

    private IGameEventManager? _gameEventManager;
    private IGameEventResourceManager? _gameEventResourceManager;

    public void Setup(int gainedScoreWillBeLost, bool competitionProgressLost, bool isOutOfMoves, Action? onExitClick)
    {
        SetButtonsInteractable(true);
        _onExitClickEvent = onExitClick;
        _gameEventScoreWillBeLost = gainedScoreWillBeLost;
        _outOfMovesState.OrNull()?.SetActive(isOutOfMoves);
        _countText.Text = gainedScoreWillBeLost < 1 ? "?" : InDigits(gainedScoreWillBeLost);
        SetupGameEventIcon();
        ArrangeScore(hasScore: gainedScoreWillBeLost > 0);
        _competitionProgressWarningText.SetActive(competitionProgressLost);
        _guidePlace.AnchoredPosition = new Vector2(0, competitionProgressLost ? GuideHeightOverWarning : 0);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        _backButton.Clicked.Add(TriggerOnCloseClicked);
        _exitButton.Clicked.Add(() => StartRoutine(LoseScore()));
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        _gameEventManager = context.Resolve<IGameEventManager>();
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
    }

    private void ArrangeScore(bool hasScore)
    {
        float offset = 0;
        _gameEventScorePanel.SceneObject.SetActive(hasScore);
        _gameEventTopIcon.SceneObject.SetActive(hasScore);
        _guideSpeech.SetActive(!hasScore);
        _guide.AnchoredPosition = new Vector2(hasScore ? 0 : GuidePlaceWithSpeech, 0);
        if (hasScore)
        {
            _gameEventScorePanel.AnchoredPosition = Vector2.Zero;
            _gameEventTopIcon.AnchoredPosition = Vector2.Zero;
            offset = _gameEventScorePanel.Size.Y;
            _gameEventProgressBar.OrNull()?.SetProgress(1);
        }

        _buttonsPanel.AnchoredPosition = new Vector2(0, -offset);
        _panel.SizeDelta = _panel.SizeDelta with { Y = _heightWithoutScore + offset };
        bool hasNumbers = hasScore && !_hideIndexNumbersIfOnlyOneEventIsActive;
        _gameEventTopIndexObject.SetActive(hasNumbers);
        _gameEventLayoutIndexObject.SetActive(hasNumbers);
        _gameEventTopIndexText.Text = _gameEventLayoutIndexText.Text = "1";
    }

    private IEnumerator LoseScore()
    {
        SetButtonsInteractable(false);
        AudioProxy.PlaySound("LifeLost");
        bool isDrained = _gameEventProgressBar.OrNull() is null;
        _gameEventProgressBar.OrNull()?.AnimateProgressTo(
            0, _progressBarDuration, _progressBarEaseFunction, _ => isDrained = true);
        yield return CountDown();
        yield return Wait.Until(() => isDrained);

        SetButtonsInteractable(true);
        Action? onExit = _onExitClickEvent;
        _onExitClickEvent = null;
        onExit?.Invoke();
        TriggerOnCloseClicked();
    }

    private IEnumerator CountDown()
    {
        float seconds = 0;
        while (seconds < _progressBarDuration)
        {
            float left = _gameEventScoreWillBeLost * (1 - (seconds / _progressBarDuration));
            _countText.Text = InDigits((int)MathF.Round(left, MidpointRounding.ToEven));
            yield return null;
            seconds += FrameTime.Delta;
        }
    }

    private void SetButtonsInteractable(bool areInteractable)
    {
        CloseButton!.Interactable = areInteractable;
        _backButton.Interactable = areInteractable;
        _exitButton.Interactable = areInteractable;
    }

    private static string InDigits(int number) => number.ToString(CultureInfo.InvariantCulture);

    private void SetupGameEventIcon()
    {
        if (!this.IsAlive())
        {
            QzvDebug.LogError(LogCat.General, "Game Event Icon warning panel was destroyed.");
            return;
        }

        if (_gameEventManager is null || _gameEventResourceManager is null)
        {
            QzvDebug.LogError(LogCat.General, "Game Event Icon warning panel is not initialized.");
            SceneObject.SetActive(false);
            return;
        }

        if (FindEvent(_gameEventManager) is not { } gameEvent)
        {
            QzvDebug.LogError(LogCat.General, "No any game event found");
            ShowIcon(null);
            _genericIcons.ForEach(static icon => icon.Refresh());
            return;
        }

        SceneObject.SetActive(true);
        LoadIconAsync(_gameEventResourceManager, gameEvent).Forget();
        _genericIcons.ForEach(icon => icon.TryRefreshForGameEvent(gameEvent.Uid));
    }

    private static GameEventBase? FindEvent(IGameEventManager manager) => s_statusesInOrder
        .Select(statuses => manager.GetHighestPriorityEvent(found => statuses.Contains(found.Status)))
        .FirstOrDefault(static found => found is not null);

    private async Task LoadIconAsync(IGameEventResourceManager resources, GameEventBase gameEvent)
    {
        Sprite? sprite = await resources.GetSpriteAsync(gameEvent.Uid, gameEvent.GetScoreIconSpriteNameForCurrentMilestone());
        if (sprite is null)
            QzvDebug.LogError(LogCat.General, "No game event sprite found for event: " + gameEvent.Uid);

        ShowIcon(sprite);
    }

    private void ShowIcon(Sprite? sprite)
    {
        if (!_gameEventIcon.IsAlive())
            return;

        _gameEventIcon.Sprite = sprite;
        _gameEventIcon.Enabled = sprite is not null;
    }
}
