/*
 * Shows the player's rank in a side map event and plays a short celebration when score currency
 * flies in. The rank follows the event's remote data through UpdateState. The wallet's start
 * signal sets the arrows and queues the pops, its end signal allows the next run, and an
 * interruption clears everything until new currencies are scheduled. The context and the event may
 * arrive in either order, since Subscribe attaches to whatever is there and is called again for
 * the other.
 */
using System.Numerics;
using Engine.Motion;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Core.Components;
using Tilewind.Core.Extensions;
using Tilewind.Meta.Flow;
using Tilewind.Meta.GameEvents.Competitions;
using Tilewind.Meta.GameEvents.SideMaps;
using Tilewind.Meta.Hud.TopBar;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Look;

namespace Tilewind.Meta.GameEvents.CompetitionScreens;

/// <summary>The player's place in the end-of-content event, which also celebrates a score that lands after a level.</summary>
public sealed class PopupCityRankWidget : QzvComponent, IContextInitializable
{
    /// <summary>
    /// Stands for a player without a place. It is larger than any real rank, so comparisons with it
    /// need a separate check.
    /// </summary>
    private const int NoPlace = int.MaxValue;
    private const float PopSeconds = 0.35f;
    private const float ShownSeconds = 1.6f;

    [Authored]
    internal UiText _rankText = null!;

    [Authored]
    internal SceneObject _upArrow = null!;

    [Authored]
    internal SceneObject _downArrow = null!;

    /// <summary>Counts the event's score up; null leaves that to the top bar.</summary>
    [Authored]
    internal ScoreTopBarWidgetAnimator? _scoreWidgetAnimator;

    /// <summary>The currencies whose landing starts the celebration. The first is the one that is counted up.</summary>
    [Authored]
    internal string[] _scoreWidgetInvokers = [InventoryItems.EndOfContentEventScore];

    [Authored]
    internal SceneObject _scoreMultiplierHolder = null!;

    [Authored]
    internal UiImage _totalScoreIcon = null!;

    [Authored]
    internal UiText _totalScoreText = null!;

    [Authored]
    internal SceneObject _totalScoreHolder = null!;

    [Authored]
    internal Transform _trophy = null!;

    /// <summary>Seconds after the first landing.</summary>
    [Authored]
    internal float _scoreMultiplierAnimationDelay = 0.2f;

    /// <summary>Seconds after the first landing.</summary>
    [Authored]
    internal float _totalScoreDelay = 0.5f;

    /// <summary>Seconds after the first landing.</summary>
    [Authored]
    internal float _trophyDelay = 0.1f;

    private SideMapGameEvent? _gameEvent;
    private IEventDispatcher? _eventDispatcher;
    private IUIWalletManager? _uiWalletManager;
    private IGameEventManager _gameEventManager = null!;
    private IGameEventResourceManager _gameEventResourceManager = null!;
    /// <summary>
    /// Set from the first accepted landing until the wallet reports the end, so that further start
    /// signals do not restart the celebration.
    /// </summary>
    private bool _isAnimating;
    /// <summary>
    /// Set by an interruption and cleared when currencies are next scheduled. Start signals in
    /// between are ignored.
    /// </summary>
    private bool _canceled;

    /// <param name="ui">The builder.</param>
    /// <param name="holder">The holder of the rank button.</param>
    /// <param name="trophy">What bounces when a score lands.</param>
    public static PopupCityRankWidget Build(UiBuilder ui, SceneObject holder, Transform trophy)
    {
        SceneObject root = ui.Object(holder, "CityRank", Vector2.Zero);
        return root.Add<PopupCityRankWidget>(widget =>
        {
            widget._trophy = trophy;
            widget._rankText = ui.Value(root, "Rank", "", TextStyle.Counter, new(120, 56), new(0, -52));
            // Both arrows share one position, because at most one of them is shown at a time.
            widget._upArrow = ui.Icon(root, "Up", "zone-up", 52, new(62, -48)).SceneObject;
            widget._downArrow = ui.Icon(root, "Down", "zone-down", 52, new(62, -48)).SceneObject;
            widget._scoreMultiplierHolder = ui.Icon(root, "Multiplier", "multiplier-rosette", 84, new(-64, 64)).SceneObject;
            ui.Value(widget._scoreMultiplierHolder, "Factor", "x2", TextStyle.Red with { Size = 36 }, new(64));
            widget._totalScoreHolder = ui.Object(root, "Gain", Vector2.Zero, new(0, 124));
            widget._totalScoreIcon = ui.EventIcon(widget._totalScoreHolder, "Icon", 64, new(-44, 0));
            widget._totalScoreText = ui.Value(widget._totalScoreHolder, "Amount", "", TextStyle.Counter, new(96, 56), new(36, 0));
        });
    }

    public void InitializeByContext(IContext context)
    {
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _gameEventManager = context.Resolve<IGameEventManager>();
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        _scoreWidgetAnimator?.Init(context);
        Subscribe();
    }

    public void SetupEvent(SideMapGameEvent gameEvent)
    {
        // Has to run before the field changes, or UpdateState would stay attached to the former
        // event.
        Unsubscribe();
        _gameEvent = gameEvent;
        Subscribe();
        // Also hides the arrows and holders, which Build leaves active.
        ResetAnimation();
    }

    public void OnShow() => UpdateState(_gameEvent);

    /// <summary>
    /// Can be called at any time and repeatedly: missing sources are skipped, and removing a
    /// handler that is not attached has no effect.
    /// </summary>
    public void Unsubscribe()
    {
        _eventDispatcher?.RemoveListener<LevelRewardInterruptionEvent>(OnInterrupted);
        _uiWalletManager?.CurrenciesVisualizationStartedEvent -= OnVisualizationStarted;
        _uiWalletManager?.CurrenciesVisualizationEndedEvent -= OnVisualizationEnded;
        _uiWalletManager?.CurrenciesScheduledToVisualizeEvent -= OnCurrenciesScheduled;
        _gameEvent?.OnRemoteDataUpdated -= UpdateState;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Without an event there is nothing to show yet; SetupEvent subscribes when one arrives.
        if (_gameEvent is null)
            return;

        Subscribe();
        // Comes after Subscribe, so that an update raised during this call is not missed. The call
        // to UpdateState below shows the rank known so far.
        _gameEvent.UpdateRemoteDataIfNeeded();
        ResetAnimation();
        UpdateState(_gameEvent);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Unsubscribe();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // InitializeByContext and SetupEvent subscribe without checking that the widget is
        // enabled, so the handlers are released here too.
        Unsubscribe();
    }

    private void Subscribe()
    {
        // Keeps each handler attached just once. Without it, a SetupEvent followed by OnEnabled
        // would make each signal run its handler twice.
        Unsubscribe();
        _eventDispatcher?.AddListener<LevelRewardInterruptionEvent>(OnInterrupted);
        _uiWalletManager?.CurrenciesVisualizationStartedEvent += OnVisualizationStarted;
        _uiWalletManager?.CurrenciesVisualizationEndedEvent += OnVisualizationEnded;
        _uiWalletManager?.CurrenciesScheduledToVisualizeEvent += OnCurrenciesScheduled;
        _gameEvent?.OnRemoteDataUpdated += UpdateState;
    }

    private void UpdateState(CompetitionGameEvent? gameEvent)
    {
        // A missing event counts as no place, which hides the label instead of showing a huge
        // number.
        int place = gameEvent?.Leaderboard.GetOwnSubmittedPlace() ?? NoPlace;
        _rankText.Text = $"{place}";
        _rankText.SceneObject.SetActive(place != NoPlace);
    }

    private void OnVisualizationStarted(CurrencyDictionary currencies, float secondsUntilLanding)
    {
        // Takes the amount of the first listed currency that is in this batch, or 0 if none is,
        // and the check below then ends the call.
        long amount = _scoreWidgetInvokers.Where(currencies.ContainsKey).Select(uid => currencies[uid]).FirstOrDefault();
        if (_isAnimating || _canceled || amount < 1 || _gameEvent is not { } gameEvent)
            return;

        _isAnimating = true;
        _scoreWidgetAnimator?.Animate(_scoreWidgetInvokers[0], amount, secondsUntilLanding, onComplete: null);
        int lastShown = gameEvent.GetLastRankShownInCurrentLeague();
        int place = gameEvent.Leaderboard.GetOwnSubmittedPlace();
        // The arrows compare with the rank last shown in this league. Last 5 and now 3 shows the
        // up arrow; last 3 and now 5 the down arrow. An equal rank shows none, nor does a last
        // rank of 0.
        _upArrow.SetActive(lastShown > 0 && place < lastShown);
        // NoPlace is larger than each real rank and would otherwise count as a drop.
        _downArrow.SetActive(lastShown > 0 && place > lastShown && place != NoPlace);

        // Clears what an earlier run still has queued, and must come before the new delays because
        // they belong to the same owner.
        this.StopTweens();
        if (gameEvent.IsLastScoreAppend)
            Tweens.Delay(_scoreMultiplierAnimationDelay + secondsUntilLanding, () => Pop(_scoreMultiplierHolder), this);

        // All delays count from the landing. With the default values and a landing after 1 second,
        // the trophy bounces at 1.1, the multiplier pops at 1.2 and the gain at 1.5 seconds.
        Tweens.Delay(_totalScoreDelay + secondsUntilLanding, () => ShowTotalScore(gameEvent), this);
        Tweens.Delay(_trophyDelay + secondsUntilLanding, () => _trophy.PunchScale(new Vector3(0.2f), PopSeconds, 2), this);
    }

    private void ShowTotalScore(SideMapGameEvent gameEvent)
    {
        string icon = gameEvent.GetScoreIconSpriteNameForCurrentMilestone();
        _gameEventResourceManager.ShowSprite(gameEvent.Uid, icon, "ScoreIconOutline", _totalScoreIcon);
        // Read when the delay has passed, not when the flight starts.
        _totalScoreText.Text = gameEvent.LastAddedScoreDelta.ToSignedValue();
        Pop(_totalScoreHolder);
    }

    /// <summary>
    /// Grows a part from nothing, holds it and hides it again, about 1.95 seconds in all (0.35 +
    /// 1.6). If the chain is stopped midway, the part is not hidden by it, so ResetAnimation does
    /// that itself.
    /// </summary>
    private void Pop(SceneObject part)
    {
        part.SetActive(true);
        part.Transform.LocalScale = Vector3.Zero;
        Tweens.Chain(this)
            .Then(part.Transform.ScaleTo(1, PopSeconds).WithEase(Ease.OutBack))
            .ThenWait(ShownSeconds)
            .ThenCall(() => part.SetActive(false));
    }

    private void OnVisualizationEnded() => _isAnimating = false;

    private void OnCurrenciesScheduled(IReadOnlyCollection<(string CurrencyUid, int Amount)> currencies) => _canceled = false;

    private void OnInterrupted(LevelRewardInterruptionEvent message)
    {
        // Asks the manager for the current side map event instead of using _gameEvent.
        _scoreWidgetAnimator?.InterruptAnimation(_gameEventManager.GetCurrentSideMapEvent());
        ResetAnimation();
        _canceled = true;
    }

    /// <summary>
    /// Returns to the resting state: nothing queued, and the arrows and holders hidden. The rank
    /// label is left alone, as UpdateState controls it.
    /// </summary>
    private void ResetAnimation()
    {
        _isAnimating = false;
        this.StopTweens();
        // The bounce runs on the trophy itself. It is finished rather than cut off, so the trophy
        // does not keep a scale from the middle of the bounce.
        _trophy.StopTweens(finish: true);
        foreach (SceneObject part in (SceneObject[])[_upArrow, _downArrow, _scoreMultiplierHolder, _totalScoreHolder])
            part.SetActive(false);
    }
}
