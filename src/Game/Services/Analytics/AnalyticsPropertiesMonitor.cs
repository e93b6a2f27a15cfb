/*
 * Sends the player's state to Analytics as user properties. Wallet transactions, spent boosters,
 * first moves and finished levels lead to UpdatePlayerAnalyticsProperties, which starts
 * UpdateAsync to set the player, wallet, profile and hardware groups in turn. An opened scene or a
 * new event score sets a single property instead. InitializeByContext must run before an update,
 * since the setters use the managers it resolves without a null check. The wallet manager and the
 * episode tasks arrive separately, through Init and ProvideEpisodeTasks.
 */
using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Levels;
using Tilewind.Levels.Location;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Episodes;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Analytics.Metrics;
using Tilewind.Services.Notifications;
using Tilewind.Services.Settings;
using Names = Tilewind.Services.Analytics.AnalyticUserProperties;

namespace Tilewind.Services.Analytics;

/// <summary>Keeps the analytics user properties in step with the player's settings, wallet and progress.</summary>
public sealed class AnalyticsPropertiesMonitor : IContextInitializable, IContextReleasable, IWalletTransactionObserver
{
    /// <summary>
    /// This bound is inclusive, unlike those in GetPlayerSegment: a total of exactly 100 makes
    /// IsWhale True while the segment is still fans.
    /// </summary>
    private const double WhaleUsd = 100;
    private const string FirstScene = LocationConstants.DefaultLocation;

    /// <summary>
    /// Static, so a monitor created later does not send the hardware properties again once a pass
    /// has finished.
    /// </summary>
    private static readonly ProcessValue<bool> s_hardwarePropertiesSet = new(false);

    /// <summary>
    /// Pairs a wallet property with the booster whose inventory amount it reports.
    /// SetWalletProperties walks this table, so a further booster needs just a row here.
    /// </summary>
    private static readonly (string Property, string Booster)[] s_boosters =
    [
        (Names.WalletLinecrush, InventoryBoosters.LineCrushBooster),
        (Names.WalletBomb, InventoryBoosters.BombBooster),
        (Names.WalletPropeller, InventoryBoosters.PropellerBooster),
        (Names.WalletLightningstrike, InventoryBoosters.LightningStrikeBooster),
        (Names.WalletShovel, InventoryBoosters.ShovelBooster),
        (Names.WalletVertical, InventoryBoosters.VerticalBooster),
        (Names.WalletHorizontal, InventoryBoosters.HorizontalBooster),
    ];

    private IEventDispatcher? _dispatcher;
    private IAccountManager _accountManager = null!;
    private UserSettings _userSettings = null!;
    private IConfig _config = null!;
    private IPlayerManager? _playerManager;
    private INotificationManager _notificationManager = null!;
    private IWalletManager? _walletManager;
    private IEpisodeTaskManager? _episodeTasks;
    /// <summary>
    /// The inventory that holds the OnBoosterSpent handler now, kept so that the handler can be
    /// taken off the same object after the player has changed.
    /// </summary>
    private IInventory? _followedInventory;

    public bool IgnoreVisualTransactions => true;

    /// <summary>
    /// Read anew at each use, because the manager may hold another player by then. It is null
    /// before InitializeByContext.
    /// </summary>
    private IPlayer? Player => _playerManager?.Player;

    /// <summary>Returns the segment for a total in-app spending in US dollars.</summary>
    public static string GetPlayerSegment(double totalIapUsd) => totalIapUsd switch
    {
        > 500 => "superfans_plus",
        > 100 => "superfans",
        > 20 => "fans",
        > 5 => "supporters",
        > 0 => "coffeebuyers",
        _ => "player",
    };

    public void InitializeByContext(IContext context)
    {
        // Drops the subscriptions of an earlier initialisation while _dispatcher still refers to
        // the dispatcher that holds them.
        Unsubscribe();
        _dispatcher = context.Resolve<IEventDispatcher>();
        _accountManager = context.Resolve<IAccountManager>();
        _userSettings = context.Resolve<UserSettings>();
        _config = context.Resolve<IConfig>();
        _playerManager = context.Resolve<IPlayerManager>();
        _notificationManager = context.Resolve<INotificationManager>();
        _dispatcher.AddListener<LevelPlayedEvent>(OnLevelPlayed);
        _dispatcher.AddListener<FirstLevelMoveEvent>(OnFirstLevelMove);
        _dispatcher.AddListener<NewEpisodicSceneOpenEvent>(OnSceneOpened);
        _dispatcher.AddListener<GameEventScoreUpdatedEvent>(OnEventScoreUpdated);
        // The player may still be null here; then no inventory is followed until Init runs.
        FollowInventory(Player?.Inventory);
    }

    public void ReleaseByContext(IContext context) => Unsubscribe();

    /// <summary>Called whenever the wallet is set up for a player, who may be another one than before.</summary>
    public void Init(IWalletManager walletManager)
    {
        _walletManager = walletManager;
        // Moves the subscription to the present player's inventory. A second call for the same
        // player still leaves one subscription, since FollowInventory detaches first.
        FollowInventory(Player?.Inventory);
    }

    /// <summary>
    /// Until this is called, GetCompletedScenesCount counts the last opened scene as unfinished.
    /// </summary>
    public void ProvideEpisodeTasks(IEpisodeTaskManager episodeTasks) => _episodeTasks = episodeTasks;

    public void TransactionMade(Transaction transaction)
    {
        // Debug transactions and those without a category start no pass, the same filter as in
        // AnalyticsWalletMonitor.
        if (!transaction.IsDebug && !string.IsNullOrEmpty(transaction.Category))
            UpdatePlayerAnalyticsProperties();
    }

    /// <summary>Starts a pass over all properties and does not wait for it.</summary>
    public void UpdatePlayerAnalyticsProperties() => UpdateAsync().Forget();

    /// <summary>Returns the number of opened scenes, less the last one while it has open tasks.</summary>
    public int GetCompletedScenesCount()
    {
        // The pattern fails for a missing player, a null list and an empty list, so a last scene
        // exists below.
        if (Player is not { OpenedEpisodeScenes: [.., string lastScene] scenes })
            return 0;

        // With four opened scenes this gives 4 if the last one is completed and 3 if not. Without
        // a task manager the comparison with true fails, which also gives 3.
        return _episodeTasks?.IsSceneCompleted(lastScene) == true ? scenes.Count : scenes.Count - 1;
    }

    /// <summary>
    /// Null becomes empty text, which keeps an unknown count apart from a count of 0. The invariant
    /// culture makes the text independent of the device's language.
    /// </summary>
    private static string ToText(int? number) => number?.ToString(CultureInfo.InvariantCulture) ?? "";

    /// <summary>
    /// The scene is a parameter because the callers take it from different places: UpdateAsync from
    /// the stored level data, OnLevelPlayed from the player's current scene.
    /// </summary>
    private static void SetLastLevelProperties(LastLevelPlayedData level, string? scene)
    {
        Analytics.SetUserProperty(Names.LastLevelUid, level.LastPlayedMarkerUid);
        Analytics.SetUserProperty(Names.LastScenePlayed, scene);
        Analytics.SetUserProperty(Names.LastLevelTier, level.LevelStage);
        Analytics.SetUserProperty(Names.LastLevelOutcome, (int)level.LevelOutcome);
        Analytics.SetUserProperty(Names.LastLevelNum, level.LevelNum);
    }

    private static async Task SetHardwarePropertiesAsync()
    {
        IReadOnlyDictionary<string, object> hardware = await PerformanceMetricsManager.GetDeviceHardwareInformation();
        // Several passes may have started before the first one got its data, so the flag is tested
        // again after the wait and the later ones stop here.
        if (s_hardwarePropertiesSet.Value)
            return;

        foreach ((string name, object value) in hardware)
            SetTypedProperty(name, value);

        // Set last, so that an exception on the way leaves the flag false and the next pass tries
        // again.
        s_hardwarePropertiesSet.Value = true;
    }

    /// <summary>
    /// Unboxes the value so that each call is bound to its concrete type at compile time, not to
    /// object.
    /// </summary>
    private static void SetTypedProperty(string name, object value)
    {
        switch (value)
        {
            case int number:
                Analytics.SetUserProperty(name, number);
                break;
            case long number:
                Analytics.SetUserProperty(name, number);
                break;
            case float number:
                Analytics.SetUserProperty(name, number);
                break;
            case double number:
                Analytics.SetUserProperty(name, number);
                break;
            case bool flag:
                Analytics.SetUserProperty(name, flag);
                break;
            // A type without a case of its own, such as an enum or a string, is sent as text.
            default:
                Analytics.SetUserProperty(name, value.ToString());
                break;
        }
    }

    private async Task UpdateAsync()
    {
        // This runs before the first await, so the player, wallet and profile groups are already
        // set when UpdatePlayerAnalyticsProperties returns; the rest may follow later.
        SetPlayerProperties();
        SetWalletProperties();
        if (_accountManager.Profile is { } profile)
        {
            SetProfileProperties(profile);
            // If no level is stored or its uid is empty, the last-level properties keep their
            // former values.
            if (await PlayerProfileLocal.GetLastLevelPlayedDataAsync() is { LevelUid.Length: > 0 } level)
                SetLastLevelProperties(level, level.LastScenePlayed);
        }
        else
        {
            EngineLog.Error("Couldn't setup profile analytics, AccountManager.Profile as StoneMothProfile is null");
        }

        Analytics.SetUserProperty(Names.AssetsDownloadTotalSizeInSession, NetworkMetricsManager.AssetsDownloadTotalSizeInSession);
        // The hardware data is asked for again in each pass until one has succeeded, and this pass
        // does not wait for it.
        if (!s_hardwarePropertiesSet.Value)
            SetHardwarePropertiesAsync().Forget();
    }

    private void SetPlayerProperties()
    {
        // Without a player or its PlayerDO this group keeps its former values, but UpdateAsync
        // still goes on to the other groups.
        if (Player is not { PlayerDO: not null } player)
        {
            EngineLog.Error($"Couldn't setup player analytics, {(Player is null ? "IPlayer" : "IPlayer.PlayerDO")} is null");
            return;
        }

        double totalUsd = player.TotalSpendOnIAP;
        bool isPermitted = _notificationManager.GetNotificationStatus();
        Analytics.SetUserProperty(Names.PlayerSegment, GetPlayerSegment(totalUsd));
        // Sent as the text True or False, whereas NotificationsEnabled below goes as a boolean.
        Analytics.SetUserProperty(Names.IsPayer, (totalUsd > 0).ToString());
        Analytics.SetUserProperty(Names.IsWhale, (totalUsd >= WhaleUsd).ToString());
        Analytics.SetUserProperty(Names.InGameNotifSettings, _userSettings.NotificationsON);
        Analytics.SetUserProperty(Names.NotifPermissions, isPermitted);
        // Needs both the in-game setting and the permission: a player with the setting on but no
        // permission is reported as false.
        Analytics.SetUserProperty(Names.NotificationsEnabled, _userSettings.NotificationsON && isPermitted);
        Analytics.SetUserProperty(Names.NumberAdsWatched, player.GetAdsWatched());
        Analytics.SetUserProperty(Names.IsBgmOn, _userSettings.MusicOn.ToString());
        Analytics.SetUserProperty(Names.IsTeamPlayer, _accountManager.IsInTeam.ToString());
        Analytics.SetUserProperty(Names.CurrentTeamId, _accountManager.Profile?.CurrentTeam?.TeamUid ?? "");
        // Without a profile, team or member list the size is empty text, not 0.
        Analytics.SetUserProperty(Names.CurrentTeamSize, ToText(_accountManager.Profile?.CurrentTeam?.Members?.Count));
        Analytics.SetUserProperty(Names.WinAfterIapLevels, player.WinAfterIapLevels);
        Analytics.SetUserProperty(Names.WinRateAfterIapLevels, player.WinRateAfterIapLevels);
        Analytics.SetUserProperty(Names.AssistSystemUidAfterIapLevels, player.AssistUidAfterIapLevels);
    }

    private void SetWalletProperties()
    {
        // The wallet manager comes from Init, so a pass that runs earlier logs the error and
        // leaves the wallet properties alone.
        if (_walletManager?.Balance is not { } balance)
        {
            EngineLog.Error("Couldn't setup wallet analytics, IWalletBalance is null");
            return;
        }

        // A missing player does not stop this group: booster and item amounts then go as 0, card
        // counts as empty text and the last scene as FirstScene.
        IPlayer? player = Player;
        Analytics.SetUserProperty(Names.WalletRegular, balance.GetCurrencyDelta(WalletCurrencies.RegularCurrency));
        Analytics.SetUserProperty(Names.WalletLife, balance.GetCurrencyDelta(WalletCurrencies.LifeCurrency));
        foreach ((string property, string booster) in s_boosters)
            Analytics.SetUserProperty(property, player?.Inventory.GetBoosterAmount(booster) ?? 0);

        Analytics.SetUserProperty(Names.WalletPlusone, player?.Inventory.GetItemCount(InventoryItems.PlusOne) ?? 0);
        Analytics.SetUserProperty(Names.WalletExtraMoves5, player?.Inventory.GetItemCount(InventoryItems.ExtraMoves) ?? 0);
        Analytics.SetUserProperty(Names.WalletCards, ToText(player?.CollectionCardsCount()));
        Analytics.SetUserProperty(Names.WalletWildCardTokens, ToText(player?.WildCardTokensCount()));
        Analytics.SetUserProperty(Names.WalletWildCards, ToText(player?.WildCardsCount()));
        Analytics.SetUserProperty(Names.LastSceneUnlocked, player?.CurrentEpisodeScene ?? FirstScene);
        Analytics.SetUserProperty(Names.NoOfScenesUnlocked, player?.OpenedEpisodeScenes.Count ?? 0);
        Analytics.SetUserProperty(Names.NoOfScenesCompleted, GetCompletedScenesCount());
    }

    private void SetProfileProperties(Profile profile)
    {
        Analytics.SetUserProperty(Names.HighestPassedLevel, profile.HighestPassedLevelId);
        Analytics.SetUserProperty(
            Names.HighestPassedLevelNum, LevelHelper.GetLevelSortOrder(_config, profile.HighestPassedLevelId ?? ""));
        Analytics.SetUserProperty(Names.Trophies, profile.Trophies);
        // The manager cannot be null here: UpdateAsync has already read the profile from
        // _accountManager, which InitializeByContext assigns before _playerManager, with no update
        // started between the two.
        Analytics.SetUserProperty(Names.WalletStars, _playerManager!.StarCount);
    }

    private void OnLevelPlayed(LevelPlayedEvent message)
    {
        // A level without a uid, or one whose data counts as used, changes no property and starts
        // no pass.
        if (string.IsNullOrEmpty(message.Arg0.LevelUid) || message.Arg0.WasDataUsed())
            return;

        // Set straight from the message, so that these properties need not wait for the stored
        // data that UpdateAsync loads.
        SetLastLevelProperties(message.Arg0, Player?.CurrentEpisodeScene);
        UpdatePlayerAnalyticsProperties();
    }

    private void OnFirstLevelMove(FirstLevelMoveEvent message) => UpdatePlayerAnalyticsProperties();

    private void OnBoosterSpent(string boosterUid) => UpdatePlayerAnalyticsProperties();

    private void OnSceneOpened(NewEpisodicSceneOpenEvent message) =>
        Analytics.SetUserProperty(Names.LastSceneUnlocked, message.Arg0);

    private void OnEventScoreUpdated(GameEventScoreUpdatedEvent message)
    {
        // An event whose resource id is not in EventScoreNames has no property and is ignored.
        if (Names.EventScoreNames.TryGetValue(message.Arg0.EventResourceId, out string? property))
            Analytics.SetUserProperty(property, message.Arg0.CurrentScore);
    }

    private void FollowInventory(IInventory? inventory)
    {
        // Must come before the field is overwritten: afterwards the former inventory is out of
        // reach and would go on calling this monitor.
        if (_followedInventory is not null)
            _followedInventory.OnBoosterSpentEvent -= OnBoosterSpent;

        _followedInventory = inventory;
        if (inventory is not null)
            inventory.OnBoosterSpentEvent += OnBoosterSpent;
    }

    private void Unsubscribe()
    {
        _dispatcher?.Unsubscribe(this);
        // Detaches the handler and leaves the field null, so calling Unsubscribe again has nothing
        // more to detach.
        FollowInventory(null);
    }
}
