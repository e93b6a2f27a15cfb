/*
 * Chooses one event whose points from the last level can be earned again with a video, and awards
 * them once the video has been watched. GetLevelSuccessAdData tries the current side-map event,
 * then a collecting race, then the other events in the order of the collection, and stops at the
 * first with points and an available ad. The choice is written into a single shared
 * LevelSuccessAdData, which AdWatchedHandler reads later, so the offer must not be requested again
 * before it is paid.
 */
using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.App.Logging;
using Tilewind.Formats.Messages.Save.Events;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Races;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Ads;
using Tilewind.Services.Analytics;
using Tilewind.Ui.Screens;

namespace Tilewind.Levels.Success;

/// <summary>Finds the event whose points a video after the level may double, and pays them.</summary>
public sealed class LevelSuccessAdManager(IContext context)
{
    private readonly LevelSuccessAdData _levelSuccessAdData = new();
    private readonly IRaceEventManager _raceEventManager = context.Resolve<IRaceEventManager>();
    private readonly IScreensManager _screensManager = context.Resolve<IScreensManager>();
    private readonly IGameEventManager _gameEventManager = context.Resolve<IGameEventManager>();
    private readonly IWalletManager _walletManager = context.Resolve<IWalletManager>();
    private readonly VideoAdManager _videoAdManager = context.Resolve<VideoAdManager>();
    private readonly GameEventMatch3ManagersCollection _managersCollection =
        context.Resolve<GameEventMatch3ManagersCollection>();

    private readonly IRaceEventMatch3Manager _raceEventMatch3Manager = context.Resolve<IRaceEventMatch3Manager>();

    /// <summary>Returns the offer for the level just won. The same instance is reused for every call.</summary>
    public LevelSuccessAdData GetLevelSuccessAdData()
    {
        // Rewards left over from an event without a video must not be paid with the next video.
        if (!TrySetupSideMapEvent() && !TrySetupRaceEvent() && !TrySetupGameEvents())
            _levelSuccessAdData.Clear();

        // Attached after the search, because Clear resets the callback to null. It is set even
        // when no event was found; the cleared score of 0 then keeps the ad button hidden.
        _levelSuccessAdData.AdWatchedCallback = AdWatchedHandler;
        return _levelSuccessAdData;
    }

    private bool TrySetupSideMapEvent()
    {
        // The screen type is tested as a bit mask, so a combined value passes as long as it
        // contains the SideMap bit.
        if ((_screensManager.GetCurrentScreenType() & ScreenType.SideMap) == 0
            || _gameEventManager.GetCurrentSideMapEvent() is not { } sideMapEvent)
            return false;

        // The manager is matched by the event's uid and not by reference. Without a match the
        // search goes on with the race.
        IGameEventMatch3Manager? manager =
            _managersCollection.GetFirstManager(candidate => candidate.ActiveGameEvent?.Uid == sideMapEvent.Uid);
        return manager is not null && TryToSetGameEventData(manager);
    }

    private bool TrySetupRaceEvent()
    {
        if (!_raceEventMatch3Manager.IsAnyRaceEventOfType(RaceEventType.Collect, out string? uid)
            || _raceEventManager.GetRaceEvent(uid) is not { } race)
            return false;

        int score = _raceEventMatch3Manager.GetCollectEventScore();
        if (score <= 0)
            return false;

        _levelSuccessAdData.Clear();
        _levelSuccessAdData.AdPlacementUid = VideoAdManager.GetRaceEventCurrencyUid();
        _levelSuccessAdData.RaceEvent = race;
        _levelSuccessAdData.RaceEventMatch3Manager = _raceEventMatch3Manager;
        _levelSuccessAdData.Score = score;
        // A false result here leaves the shared data filled. The next attempt that gets this far
        // overwrites it, and GetLevelSuccessAdData clears it if none succeeds.
        return IsAdAvailable();
    }

    private bool TrySetupGameEvents()
    {
        // An event with points but no available ad does not end the search; the loop goes on to
        // the next manager.
        foreach (IGameEventMatch3Manager manager in _managersCollection)
        {
            if (!manager.IsAlternateMapScreen && TryToSetGameEventData(manager))
                return true;
        }

        return false;
    }

    private bool TryToSetGameEventData(IGameEventMatch3Manager manager)
    {
        int score = manager.LastCollectedScores;
        if (manager.ActiveGameEvent is not { } gameEvent || score < 1)
            return false;

        // Removes a race left by an attempt whose ad was unavailable. AdWatchedHandler checks for
        // a race manager first, so a leftover one would receive this event's points.
        _levelSuccessAdData.Clear();
        _levelSuccessAdData.AdPlacementUid = VideoAdManager.GetDoubleEventCurrencyUid(manager.GetGameplayType());
        _levelSuccessAdData.GameEventBase = gameEvent;
        _levelSuccessAdData.GameEventMatch3Manager = manager;
        _levelSuccessAdData.Score = score;
        return IsAdAvailable();
    }

    /// <summary>
    /// Reads the event, engagement source and placement from the shared data, so those must be
    /// filled in before the call.
    /// </summary>
    private bool IsAdAvailable() =>
        _levelSuccessAdData.IsRunning
        && _videoAdManager.IsAdAvailable(_levelSuccessAdData.AdEngagementSource, _levelSuccessAdData.AdPlacementUid, true);

    /// <summary>
    /// Submits the level's score once more: a level that earned 30 points brings 60 in all. The
    /// race has precedence over the game event and returns early, without a visual transaction.
    /// </summary>
    private void AdWatchedHandler(ILevel? level)
    {
        int score = _levelSuccessAdData.Score;
        if (_levelSuccessAdData.RaceEventMatch3Manager is { } raceManager)
        {
            raceManager.AddScore(score, append: true);
            _levelSuccessAdData.RaceEvent?.SubmitScore();
            return;
        }

        if (_levelSuccessAdData.GameEventMatch3Manager is not { } manager)
        {
            QzvDebug.LogError(LogCat.Match3, "Received AdWatchedHandler callback, but no event setup");
            return;
        }

        manager.SubmitScore(score, append: true);
        // The points have been submitted by now whatever this condition says. It only decides
        // whether they are also shown, which needs an event that is still active and has a uid.
        if (score >= 1
            && manager.ActiveGameEventUid.Length > 0
            && manager.ActiveGameEvent is { Status: GameEventStatus.Active })
            ShowReward(manager, score, level);
    }

    /// <summary>Flies the points to their counter. The event has been given them already.</summary>
    private void ShowReward(IGameEventMatch3Manager manager, int score, ILevel? level)
    {
        Transaction transaction = new Transaction()
            .AddTag(TransactionTag.LevelReward)
            .SetExtraData(manager.ActiveGameEventUid)
            .Earn(InventoryItems.GetGameEventScoreUid(manager.GetGameplayType()), score);
        // A missing level costs only the analytics data; the error is logged and the transaction
        // is still shown.
        if (level is null)
            QzvDebug.LogError(LogCat.Match3, "Level is null in AdWatchedHandler");
        else
            transaction.SetAnalyticsData(
                CurrencyFlow.Level.Name, level.LevelUid, level.Stage.ToString(CultureInfo.InvariantCulture));

        _walletManager.TransactionController.MakeOnlyVisualTransaction(transaction);
    }
}
