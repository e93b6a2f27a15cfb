/*
 * Builds the list of rewards for a won level and shows it twice: at once without waiting for
 * icons, and again when they have loaded. Setup gathers the rows through FindRewards, registers
 * them with the wallet through ShowRewards and starts LoadPictures without awaiting it.
 * _rewardViewDatas ties these steps together, as LoadPictures compares it with its own copy to
 * notice that another Setup has replaced the rows.
 */
using Tilewind.App.Contexts;
using Tilewind.Core.Components;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Sweepstakes;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Success;

/// <summary>Lists what a won level has earned.</summary>
public sealed class SuccessRewards : QzvComponent
{
    private const string SweepstakesScoreUid = "sweepstakes_event_score";

    [Authored]
    internal ItemsListPanel _rewardsList = null!;

    [Authored]
    internal UiLayoutGroup? _rewardsLayoutGroup;

    /// <summary>Whether the shown rewards themselves fly to their counters.</summary>
    [Authored]
    internal bool _useCurrencyInstances;

    private readonly List<ItemListPanelViewData> _rewardViewDatas = [];
    private IUIWalletManager _uiWalletManager = null!;
    private IGameEventResourceManager _gameEventResourceManager = null!;
    private CurrencyIconsLoader _currencyIconsLoader = null!;

    public void Init(IContext context)
    {
        _uiWalletManager = context.Resolve<IUIWalletManager>();
        _gameEventResourceManager = context.Resolve<IGameEventResourceManager>();
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
    }

    /// <param name="countsStages">Whether the level belongs to the main map, where each stage earns a star.</param>
    public void Setup(ILevel level, GameEventMatch3ManagersCollection gameEventMatch3Managers, bool countsStages)
    {
        SweepstakesGameEvent[] sweepstakes =
            [.. gameEventMatch3Managers.Select(static manager => manager.ActiveGameEvent).OfType<SweepstakesGameEvent>()];
        _rewardViewDatas.Clear();
        _rewardViewDatas.AddRange(FindRewards(level, sweepstakes, countsStages));
        // Old registrations go before ShowRewards sets the new ones.
        _uiWalletManager.ResetCurrencyInstances();
        ShowRewards();
        // Passes a copy, because the field may be refilled or emptied while the icons load.
        LoadPictures([.. _rewardViewDatas], sweepstakes.FirstOrDefault()).Forget();
    }

    public void TriggerSpriteAnimation() => _rewardsList.TriggerSpriteAnimation();

    /// <summary>Lists the star first, then the level's rewards, then event points.</summary>
    private static IEnumerable<ItemListPanelViewData> FindRewards(
        ILevel level, SweepstakesGameEvent[] sweepstakes, bool countsStages)
    {
        string stageCurrency = level.GetStageCurrency();
        // A level on the main map with a stage currency, a reward of 50 coins and one sweepstakes
        // event that added 12 points gives three rows: 1, 50 and 12.
        if (countsStages && stageCurrency.Length > 0)
            yield return new ItemListPanelViewData { Uid = stageCurrency, TotalCount = 1 };

        foreach ((string uid, int amount) in level.RewardsDictionary)
            yield return new ItemListPanelViewData { Uid = uid, TotalCount = amount };

        foreach (SweepstakesGameEvent gameEvent in sweepstakes)
        {
            yield return new ItemListPanelViewData
            {
                Uid = SweepstakesScoreUid,
                TotalCount = gameEvent.LastAddedScoreDelta,
                SpecialItem = true,
            };
        }
    }

    private void ShowRewards()
    {
        _rewardsList.Setup(_rewardViewDatas, (item, viewData) =>
        {
            // Runs for each item on both passes, so the wallet is given the items of the latest
            // pass. Rows without a uid are not registered.
            if (_useCurrencyInstances && viewData.Uid.Length > 0)
                _uiWalletManager.SetCurrencyInstance(viewData.Uid, item);
        });
        _rewardsLayoutGroup.OrNull()?.ArrangeNow();
    }

    /// <summary>Loads the reward icons and shows them once all have loaded. The list itself is visible before that.</summary>
    private async Task LoadPictures(ItemListPanelViewData[] rewards, SweepstakesGameEvent? sweepstakes)
    {
        await Task.WhenAll(rewards.Select(reward => LoadPicture(reward, sweepstakes)));

        // The next level may have been won meanwhile.
        if (!this.IsAlive() || !_rewardViewDatas.SequenceEqual(rewards))
            return;

        ShowRewards();
        _rewardViewDatas.Clear();
    }

    private async Task LoadPicture(ItemListPanelViewData reward, SweepstakesGameEvent? sweepstakes)
    {
        // Special rows come only from sweepstakes events, so the first event exists here. Its icon
        // serves each special row.
        if (reward.SpecialItem)
        {
            reward.Sprite = await _gameEventResourceManager.GetSpriteAsync(
                sweepstakes!.Uid, sweepstakes.GetScoreIconSpriteNameForCurrentMilestone());
            return;
        }

        // Hard currency takes its animation frames from the "star" sheet, while its still picture
        // below is loaded by its own uid.
        string frames = reward.Uid == WalletResources.HardCurrency ? "star" : reward.Uid;
        // Fewer than two frames make no animation, so SpriteArray is then left alone. A missing
        // sheet is not logged, unlike a missing still picture.
        if (await _currencyIconsLoader.LoadAndGetCurrencySpriteSheetSpritesAsync(frames, logError: false) is { Length: > 1 } sprites)
            reward.SpriteArray = sprites;

        reward.Sprite = await _currencyIconsLoader.LoadAndGetCurrencySpriteAsync(reward.Uid, logError: true);
    }
}
