/*
 * Counts won levels and, once enough have passed and a video is available, offers a random reward
 * for watching it. The popup handler asks ShouldShowAnnouncement and then calls ShowAnnouncement,
 * which draws the reward and gives it to the modal with a callback. The modal's answer comes back
 * through AdShownHandler: true pays the reward into the wallet, and either answer starts the count
 * over.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Config;
using Tilewind.Levels.Play;
using Tilewind.Meta.Wallet;
using Tilewind.Player;
using Tilewind.Services.Ads;
using Tilewind.Services.Analytics;
using Tilewind.Services.Analytics.Events;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.LootBoxes;

/// <summary>Offers a random reward for a video after every few won levels.</summary>
/// <remarks>The count of levels is not saved, and starts over however an offer ends.</remarks>
public sealed class AdLootboxManager : IContextInitializable, IContextReleasable
{
    internal const string AdSource = "lootbox";
    internal const string ClicksFamily = "ad_loot_box_clicks";
    internal const string CloseFamily = "ad_loot_box_close";

    private readonly Random _random = new(RandomSeeds.Next());
    private IConfig _config = null!;
    private IEventDispatcher _eventDispatcher = null!;
    private IModalsBuilder _modalsBuilder = null!;
    private IWalletManager _walletManager = null!;
    private IPlayerManager _playerManager = null!;
    private VideoAdManager _videoAdManager = null!;
    /// <summary>
    /// Goes back to zero when the offer reports its result, not when it opens.
    /// </summary>
    private int _passedLevelsCounter;

    private LevelAdsConfig Settings => _config.TryGetDefaultFromDictionary<LevelAdsConfig>();

    public void InitializeByContext(IContext context)
    {
        _videoAdManager = context.Resolve<VideoAdManager>();
        _config = context.Resolve<IConfig>();
        _eventDispatcher = context.Resolve<IEventDispatcher>();
        _modalsBuilder = context.Resolve<IModalsBuilder>();
        _walletManager = context.Resolve<IWalletManager>();
        _playerManager = context.Resolve<IPlayerManager>();
        // Removing first keeps a second initialization from registering the handler twice, which
        // would count each win double.
        _eventDispatcher.RemoveListener<LevelWonEvent>(OnLevelWon);
        _eventDispatcher.AddListener<LevelWonEvent>(OnLevelWon);
    }

    public void ReleaseByContext(IContext context) => _eventDispatcher.RemoveListener<LevelWonEvent>(OnLevelWon);

    /// <summary>
    /// The availability check comes first, so it runs with its analytics flag even while too few
    /// levels have been won.
    /// </summary>
    public bool ShouldShowAnnouncement() =>
        _videoAdManager.IsAdAvailable(
            AdSource, VideoAdManager.PopcornLootBox, logAnalyticsEvent: true) && IsNumberOfMatchesEnough();

    /// <summary>
    /// With a setting of 3, two wins leave 1 and the third leaves 0, which is enough. Further wins
    /// keep the offer due.
    /// </summary>
    public bool IsNumberOfMatchesEnough() => GetRemainingNumberOfLevelsToPass() <= 0;

    /// <summary>Returns the levels to win before the next offer; negative once it is overdue.</summary>
    public int GetRemainingNumberOfLevelsToPass() => Settings.ShowEachNumberOfMatches - _passedLevelsCounter;

    public void ResetNumberOfMatches() => _passedLevelsCounter = 0;

    /// <summary>Draws the reward and opens the offer.</summary>
    public void ShowAnnouncement()
    {
        Dictionary<string, int> reward = RollReward();
        Analytics.LogEvent(new DauInteractionsEvent(
            DauInteractions.AutoPopups.Name, DauInteractions.AutoPopups.AdLootBox, "", notifierStatus: 0));
        DauInteractions.TapOnAutoPopups.AwaitLogs(ClicksFamily, CloseFamily);
        var modal = _modalsBuilder.CreateModalView<AdLootboxController>(ModalsType.AdLootbox)!;
        // The modal reveals the same dictionary that the callback pays out, so the two match.
        modal.Setup(reward, watched => AdShownHandler(watched, reward));
        modal.ShowModal(ShowMode.Delayed);
    }

    private Dictionary<string, int> RollReward()
    {
        LevelAdsConfig settings = Settings;
        AdGacha[] entries =
            [.. Enumerable.Range(0, settings.CurrenciesGachaLength).Select(i => settings.CurrenciesGacha(i)!.Value)];
        // Weights 1 and 3 with a roll of 0.5 give a target of 2: the running sum is 1, then 4, so
        // index 1 is drawn. Without entries the index is 0, which is why the length is tested
        // before the entry is read.
        int index = GachaRandomizer.RollWithWeight([.. entries.Select(static entry => entry.Weight)], _random.NextSingle());
        if (entries.Length == 0 || entries[index] is not { RangeLength: > 0, CurrencyUid: { } uid } drawn)
            return [];

        // Only the first and last range values count, as inclusive bounds. Next leaves out its
        // upper bound, hence the + 1: a range of 10 and 20 gives 10 to 20, and a single 5 gives 5.
        return new() { [uid] = _random.Next(drawn.Range(0), drawn.Range(drawn.RangeLength - 1) + 1) };
    }

    private void AdShownHandler(bool watched, Dictionary<string, int> reward)
    {
        if (watched)
            SuccessAdCallbackHandler(reward);
        else
            FailedAdCallbackHandler();
    }

    /// <summary>
    /// Must not undo a payment, because the controller also reports false when it hides after a
    /// paid reward.
    /// </summary>
    private void FailedAdCallbackHandler() => ResetNumberOfMatches();

    private void SuccessAdCallbackHandler(Dictionary<string, int> reward)
    {
        ResetNumberOfMatches();
        // By the Ad tag the controller later has the wallet show this transaction.
        _walletManager.TransactionController.MakeTransaction(
            new Transaction().Earn(reward).SetAnalyticsData("ads", "loot_box", "").AddTag(TransactionTag.Ad));
        _playerManager.MarkDirty(force: true);
    }

    /// <summary>Rounds of side maps count too. They are all that is left after the last level.</summary>
    private void OnLevelWon(LevelWonEvent message) => _passedLevelsCounter++;
}
