/*
 * Charges the player for an attempt at its first move and handles what is granted during play.
 * SubscribeToLevel connects the handlers to the dispatcher. Until the first move, applied boosters
 * wait in _unpaidBoosters; OnRemainingMovesChanged then counts the attempt, spends a life, pays
 * those boosters and sets IsStartedLevelPlay. Boosters applied later are paid at once. The paid
 * list and the counters live until the level ends, when they are settled and reported.
 */
using Tilewind.App.Audio;
using Tilewind.Core.Routines;
using Tilewind.Levels.Boosters;
using Tilewind.Levels.OutOfMoves;
using Tilewind.Match3.Assist;
using Tilewind.Match3.Render.Tiles;
using Tilewind.Match3.Simulation;
using Tilewind.Match3.Simulation.Placement;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Leaderboards;

namespace Tilewind.Levels.Play.MainMap;

// The first move of an attempt, and what is added during play.
public partial class LevelController
{
    private const string InfiniteSuffix = "_inf";

    protected override void OnRemainingMovesChanged(RemainingMovesChanged message)
    {
        base.OnRemainingMovesChanged(message);
        if (ResultReceived)
            TurnsPanel.StopAnimation();

        // Lets the charge below happen once per attempt, and not before ShouldShowQuitWarning
        // reports that there is something to lose.
        if (IsStartedLevelPlay || !ShouldShowQuitWarning())
            return;

        OnFirstMove();
        bool isLifeSpent = !_livesManager.IsInfiniteLivesActive;
        if (isLifeSpent)
        {
            // Must be read before the life is spent: with 6 lives and a maximum of 5 this is true,
            // but afterwards 5 > 5 would be false.
            IsStartedLevelWithAdditionalLives = _livesManager.NumberOfLives > _livesManager.MaxLives;
            _livesManager.SpendLife(hidden: true);
            HasCostLife = true;
        }

        bool areBoostersSpent = _unpaidBoosters.Count > 0;
        // PayBooster adds to _paidBoosters only, so the list being walked does not change; it is
        // cleared afterwards so that the end of the level does not charge again.
        _unpaidBoosters.ForEach(PayBooster);
        _unpaidBoosters.Clear();
        // MakeScoresPenalizable stands first because it has effects of its own: behind a true
        // operand, || would skip it. The message is sent only if something was really put at
        // stake.
        if (MakeScoresPenalizable() || isLifeSpent || areBoostersSpent)
            _eventDispatcher.TriggerEvent(_eventDispatcher.GetMessage<LevelPlayStateChanged>());

        // Set last, so code that runs during the steps above still sees an attempt that has not
        // started.
        IsStartedLevelPlay = true;
    }

    protected virtual void OnFirstMove() => CountAttempt(isForRaces: ProcessNonGameEventManagers);

    /// <summary>
    /// Registers the attempt with the event managers. The flag controls only the race manager, so
    /// an override of OnFirstMove can leave races out and keep the rest.
    /// </summary>
    protected void CountAttempt(bool isForRaces)
    {
        GameEventM3ManagerCollection.ForEveryManager(static manager => manager.ProcessOnFirstMove());
        if (isForRaces)
            RaceEventMatch3Manager?.ProcessOnFirstMove();

        ButlerGiftManager.ProcessOnFirstMove();
        SdbManager.ProcessOnFirstMove();

        // The attempt counts as lost until it is won.
        if (WeeklyLeaderboardManager.Status == WeeklyLeaderboardStatus.Active)
            WeeklyLeaderboardManager.IncrementFailedAttempt();
    }

    private bool MakeScoresPenalizable()
    {
        bool isAnything = false;
        // The |= operator evaluates its right side even when the result is already true, so no
        // manager is skipped; || would stop at the first success. A missing manager below counts
        // as false.
        foreach (IGameEventMatch3Manager manager in GameEventM3ManagerCollection)
            isAnything |= manager.MakeScoresPenalizable();

        if (!ProcessNonGameEventManagers)
            return isAnything;

        isAnything |= RaceEventMatch3Manager?.MakeEventsPenalizable() == true;
        isAnything |= RoyaleEventMatch3Manager?.MakeEventsPenalizable() == true;
        return isAnything;
    }

    private void SubscribeToLevel()
    {
        // Removing the handlers first keeps a repeated call from registering them twice, which
        // would add granted moves twice.
        UnsubscribeFromLevel();
        _eventDispatcher.AddListener<MoreMovesAddedEvent>(OnMoreMovesAdded);
        _eventDispatcher.AddListener<MoreMovesCancelledEvent>(OnMoreMovesCancelled);
        _eventDispatcher.AddListener<EquippedAutoBoostAppliedEvent>(OnEquippedAutoBoostApplied);
        _eventDispatcher.AddListener<TileRevealJustFinishedEvent>(ShowNarrative);
    }

    /// <summary>
    /// Must mirror the list in SubscribeToLevel: a handler missing here would stay registered after
    /// the level.
    /// </summary>
    private void UnsubscribeFromLevel()
    {
        _eventDispatcher.RemoveListener<MoreMovesAddedEvent>(OnMoreMovesAdded);
        _eventDispatcher.RemoveListener<MoreMovesCancelledEvent>(OnMoreMovesCancelled);
        _eventDispatcher.RemoveListener<EquippedAutoBoostAppliedEvent>(OnEquippedAutoBoostApplied);
        _eventDispatcher.RemoveListener<TileRevealJustFinishedEvent>(ShowNarrative);
    }

    private void OnMoreMovesAdded(MoreMovesAddedEvent message)
    {
        int moves = message.Arg0;
        ContinueWithMoves(moves);
        if (message.Arg3)
        {
            _purchasePlus5Counter++;
            _levelAnalyticsReporter.MovesBought(message.Arg2);
        }

        PlaceBoosters(message.Arg1);
        _levelAnalyticsReporter.RegisterMovesAdded(RandomSystem.GetRandomGenerationValues(), moves);
    }

    private void ContinueWithMoves(int moves)
    {
        AudioProxy.PlaySound("Trade");
        // Both values are read before the moves are added, as the call changes the count and can
        // end the state of being over.
        int movesBefore = GameController.RemainingMoves;
        bool wasOver = GameController.GameEnded;
        if (GameController.AddExtraMoves(moves))
            TurnsPanel.AnimateNewMoves(moves, movesBefore, hasHaptics: true);

        // A gift at the start of a level makes it longer, not easier.
        if (!wasOver)
        {
            // A gift during play raises the starting count too: 25 moves and a gift of 3 make 28,
            // so the gift does not distort a comparison of the two counts.
            _startingMoves += moves;
            _currentMoves = GameController.RemainingMoves;
            return;
        }

        AssistParams.AimAtWinningLevel = true;
        // Keeps the progress from the first continuation; later ones do not overwrite it.
        _progressAchievedWhenMovesBought ??= GoalsSystem!.ProgressAchieved;
    }

    /// <summary>Places the boosters that come with extra moves.</summary>
    /// <param name="boosterUids">As in "bomb,propeller+bomb".</param>
    private void PlaceBoosters(string? boosterUids)
    {
        List<AutoBoostInstance> boosters =
            [.. OfferRewards.Split(boosterUids).Select(static uid => new AutoBoostInstance(uid))];
        if (boosters.Count == 0)
            return;

        Rx.Invoke(M3Settings.InitialBoosterSpawnDelay, _ =>
        {
            // The delay may outlast the level, so the controller and the grid are checked again
            // when it ends.
            if (this.IsAlive() && GameController.Grid is { } grid)
                StartRoutine(TileRevealer.SettleExtraBoosters(grid, boosters, false, false, false));
        });
    }

    private void OnEquippedAutoBoostApplied(EquippedAutoBoostAppliedEvent message)
    {
        string boosterUid = message.Arg0;
        if (GameController.IsLevelEnded || string.IsNullOrEmpty(boosterUid))
            return;

        // Recorded before the checks below, so that gifts and unlimited boosters also appear in
        // the final report. Gifts then leave the method without a charge or a spent message.
        _spentAutoBoostersAtStart.Add(boosterUid);
        _levelAnalyticsReporter.RegisterAppliedAutoBoosters([new AutoBoostInstance(boosterUid, message.Arg1, message.Arg2)]);
        if (ButlerGiftManager.IsButlerGift(boosterUid))
            return;

        if (message.Arg3 && !_boosterManager.IsInfiniteBoosterActive(boosterUid))
        {
            // Before the first move the charge is only noted, so that leaving without playing
            // costs no booster.
            if (IsStartedLevelPlay)
                PayBooster(boosterUid);
            else
                _unpaidBoosters.Add(boosterUid);
        }

        // Also sent for a booster that is not charged here, in which case the name may carry the
        // suffix: "bomb" becomes "bomb_inf" while it is unlimited.
        BoosterSpentEvent spent = _eventDispatcher.GetMessage<BoosterSpentEvent>();
        spent.Set(NameForReport(boosterUid), GameController.Level!.LevelUid, "prelevel");
        _eventDispatcher.TriggerEvent(spent);
    }

    /// <summary>
    /// Spends the booster and remembers it, so that CleanUpBoosters can give it back after a failed
    /// shuffle. Spending it anywhere else would leave it out of that refund.
    /// </summary>
    private void PayBooster(string boosterUid)
    {
        _boosterManager.SpendEquippedAutoBoosters(boosterUid);
        _paidBoosters.Add(boosterUid);
    }

    /// <summary>Returns the booster's name for analytics, which distinguishes unlimited boosters from consumed ones.</summary>
    private string NameForReport(string boosterUid) =>
        _boosterManager.IsInfiniteBoosterActive(boosterUid) ? boosterUid + InfiniteSuffix : boosterUid;
}
