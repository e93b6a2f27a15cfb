/*
 * Shows the score of the current side-map event and opens its leaderboard on a tap. Each show
 * picks the event anew, writes its score less the points that have yet to fly in, and starts
 * loading the event's sprites without waiting for them. Hiding writes the full score, so the
 * labels end up right even if no flight ran.
 */
using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.Hud.TopBar;

/// <summary>The score of a side-map event, which leads to the event's leaderboard.</summary>
public class EventTopBarWidget : TopBarWidget
{
    [Authored]
    internal UiImage _eventImage = null!;

    [Authored]
    internal UiImage? _eventImageBackground;

    [Authored]
    internal UiText[] _scoresText = [];

    [Authored]
    internal UiButton? _openRanksButton;

    private IGameEventResourceManager _gameEventResourceManager = null!;
    private IGameEventManager _gameEventManager = null!;
    private GameEventBase? _currentGameEvent;
    /// <summary>
    /// Starts at -1, which a clamped score can't equal, so the first show with an event writes the
    /// labels even for a score of 0.
    /// </summary>
    private long _lastScore = -1;
    private Sprite? _defaultBackgroundSprite;

    public override void Init(IContext context)
    {
        base.Init(context);
        // Taken before an event sprite replaces it, as the fallback for events without a
        // background of their own.
        _defaultBackgroundSprite = _eventImageBackground?.Sprite;
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _openRanksButton.ReplaceOnClick(OnRanksModalsClick);
    }

    public void RefreshScores(long score)
    {
        if (_currentGameEvent is null)
            return;

        _lastScore = score;
        foreach (UiText label in _scoresText)
            label.Text = score.ToString(CultureInfo.InvariantCulture);
    }

    public override void ShowBalance()
    {
    }

    public override void HideBalance()
    {
    }

    protected virtual GameEventBase? GetGameEvent() => _gameEventManager.GetCurrentSideMapEvent();

    protected override void OnShow()
    {
        _currentGameEvent = GetGameEvent();
        if (_currentGameEvent is not { } gameEvent)
            return;

        // Only a competition that isn't ready to qualify blocks the button; other kinds of event
        // leave it usable.
        _openRanksButton?.Interactable = gameEvent is not CompetitionGameEvent { IsReadyToQualify: false };

        // The score of the last level has yet to fly in.
        long score = Math.Max(0, gameEvent.CurrentScore - gameEvent.LastAddedScoreToShow);
        // A score of 120 with 15 points still to show gives 105. The clamp holds the result at 0
        // if more points are pending than the event has.
        if (score != _lastScore)
            RefreshScores(score);

        RefreshSprite(gameEvent.Uid).Forget();
    }

    /// <summary>
    /// Without an event RefreshScores returns before it writes, so this 0 never reaches the labels.
    /// </summary>
    protected override void OnHide() => RefreshScores(_currentGameEvent?.CurrentScore ?? 0);

    /// <summary>The score is never lifted above the modals.</summary>
    protected override void OnTemporaryShow()
    {
    }

    private async Task RefreshSprite(string eventUid)
    {
        _eventImage.Sprite = await LoadSpriteAsync(eventUid, "score_icon", "ScoreIcon");
        // Switched off when no sprite came, so that no blank graphic stands beside the score.
        _eventImage.Enabled = _eventImage.Sprite is not null;
        if (_eventImageBackground is { } background)
        {
            Sprite? sprite = await LoadSpriteAsync(eventUid, "score_background_icon", "ScoreBackgroundIcon");
            background.Sprite = sprite ?? _defaultBackgroundSprite;
        }
    }

    private async Task<Sprite?> LoadSpriteAsync(string eventUid, string spriteName, string nameInLog)
    {
        Sprite? sprite = await _gameEventResourceManager.GetSpriteAsync(eventUid, spriteName);
        if (sprite is null)
            QzvDebug.LogError(LogCat.Resources, $"Couldn't load {nameInLog} for event {eventUid}");

        return sprite;
    }

    private void OnRanksModalsClick() =>
        TriggerClickAction(new InterruptionData { Action = OpenLeaderboard, ModalsFilter = [ModalsType.EventLeaderboard] });

    private void OpenLeaderboard()
    {
        // For an event that isn't a competition the tap opens nothing.
        if (_currentGameEvent is CompetitionGameEvent competition)
            _gameEventManager.ShowLeaderboardModal(competition, ShowMode.Delayed);
    }
}
