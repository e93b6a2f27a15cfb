/*
 * Fills the success view's reward list and the teaser for a coming feature. SetupRewardView picks
 * the view state, collects the rows from FindRewards into _rewardViewDatas, draws them at once and
 * starts LoadPictures without waiting for it. LoadPictures writes the sprites into those rows and
 * draws the list a second time, unless the shared list has changed in the meantime.
 * SetupCarrotsData is independent of the rewards and touches just the two teaser objects.
 */
using Tilewind.Core.Extensions;
using Tilewind.Meta.Carrots;
using Tilewind.Meta.GameEvents;
using Tilewind.Meta.GameEvents.Sweepstakes;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Widgets;

namespace Tilewind.Levels.Success;

// Showing the level's rewards and the teaser for the next feature.
public partial class LevelSuccessBaseViewPresenter
{
    private const string CarrotsMainTextUId = "LEVEL_SUCCESS_CARROT_MAIN_TEXT";
    private const string SweepstakesScoreUid = "sweepstakes_event_score";

    [Authored]
    internal ItemsListPanel _rewardsList = null!;

    [Authored]
    internal UiLayoutGroup? _rewardsLayoutGroup;

    /// <summary>Whether the shown rewards themselves fly to their counters.</summary>
    [Authored]
    internal bool _useCurrencyInstances;

    [Authored]
    internal CarrotItem? _carrotItem;

    [Authored]
    internal SceneObject? _carrotParent;

    private readonly List<ItemListPanelViewData> _rewardViewDatas = [];
    private IUIWalletManager _uiWalletManager = null!;

    /// <summary>
    /// Needs _level, _gameEventMatch3Managers and _uiWalletManager to be set, since FindRewards and
    /// the wallet calls dereference them.
    /// </summary>
    private void SetupRewardView(CurrencyIconsLoader currencyIconsLoader, bool canSendChallenge)
    {
        // Both groups go off first, so that neither stays on from an earlier state. None then
        // brings the character's group back, while a challenge leaves both hidden here.
        _characterParts.Enable(false);
        _sdbParts.Enable(false);
        ViewStateField = canSendChallenge ? ViewState.Zoza : ViewState.None;
        if (ViewStateField == ViewState.None)
            _characterParts.Enable(true);

        _skipButton.SceneObject.SetActive(ViewStateField == ViewState.None);
        _rewardViewDatas.Clear();
        _rewardViewDatas.AddRange(FindRewards());
        // Must come before ShowRewards, which registers the new list items; a reset afterwards
        // would undo that.
        _uiWalletManager.ResetCurrencyInstances();
        ShowRewards();
        // Hands over a copy of the rows, so that LoadPictures can later tell whether the list
        // still holds the same ones.
        LoadPictures([.. _rewardViewDatas], currencyIconsLoader).Forget();
    }

    /// <summary>Lists the star first, then the level's rewards, then event points.</summary>
    private IEnumerable<ItemListPanelViewData> FindRewards()
    {
        // Outside a side map, a level with a stage currency and two rewards, won during one
        // sweepstakes, gives 1 + 2 + 1 = 4 rows. On a side map, or with an empty stage currency,
        // it gives 3.
        string stageCurrency = _level!.GetStageCurrency();
        if (!IsInSideMap && stageCurrency.Length > 0)
            yield return new ItemListPanelViewData { Uid = stageCurrency, TotalCount = 1 };

        foreach ((string uid, int amount) in _level.RewardsDictionary)
            yield return new ItemListPanelViewData { Uid = uid, TotalCount = amount };

        foreach (IGameEventMatch3Manager manager in _gameEventMatch3Managers!)
        {
            if (manager.ActiveGameEvent is SweepstakesGameEvent sweepstakes)
            {
                yield return new ItemListPanelViewData
                {
                    Uid = SweepstakesScoreUid,
                    TotalCount = sweepstakes.LastAddedScoreDelta,
                    SpecialItem = true,
                };
            }
        }
    }

    private void ShowRewards()
    {
        _rewardsList.Setup(_rewardViewDatas, (item, viewData) =>
        {
            // Both drawings run this, so the second one registers its items again under the same
            // uids.
            if (_useCurrencyInstances && viewData.Uid.Length > 0)
                _uiWalletManager.SetCurrencyInstance(viewData.Uid, item);
        });
        _rewardsLayoutGroup.OrNull()?.ArrangeNow();
    }

    /// <summary>Loads the reward icons and shows them once all have loaded. The list itself is visible before that.</summary>
    private async Task LoadPictures(ItemListPanelViewData[] rewards, CurrencyIconsLoader loader)
    {
        // If one load throws, the await rethrows and the second drawing is skipped.
        await Task.WhenAll(rewards.Select(reward => LoadPicture(reward, loader)));

        // The next level may have been won meanwhile.
        if (!this.IsAlive() || !_rewardViewDatas.SequenceEqual(rewards))
            return;

        ShowRewards();
        _rewardViewDatas.Clear();
    }

    private async Task LoadPicture(ItemListPanelViewData reward, CurrencyIconsLoader loader)
    {
        if (reward.SpecialItem)
        {
            reward.Sprite = await LoadSweepstakesIcon();
            return;
        }

        string frames = reward.Uid == WalletResources.HardCurrency ? "star" : reward.Uid;
        // A sheet is optional, so its absence is not logged. One frame cannot animate, hence at
        // least two are needed; the single sprite below is loaded in either case.
        if (await loader.LoadAndGetCurrencySpriteSheetSpritesAsync(frames, logError: false) is { Length: > 1 } sprites)
            reward.SpriteArray = sprites;

        reward.Sprite = await loader.LoadAndGetCurrencySpriteAsync(reward.Uid, logError: true);
    }

    /// <summary>
    /// Gives null when no sweepstakes is active by the time the icon is requested.
    /// </summary>
    private async Task<Sprite?> LoadSweepstakesIcon() =>
        _gameEventMatch3Managers?.GetFirstActiveGameEvent(static manager => manager.ActiveGameEvent is SweepstakesGameEvent)
            is { } sweepstakes
            ? await _gameEventResourceManager.GetSpriteAsync(
                sweepstakes.Uid, sweepstakes.GetScoreIconSpriteNameForCurrentMilestone())
            : null;

    private void SetupCarrotsData(CarrotsData carrotsData)
    {
        if (_carrotItem.OrNull() is not { } item || _carrotParent.OrNull() is not { } parent)
            return;

        // Hidden before the check, so that empty data also removes a teaser left from an earlier
        // call.
        item.SceneObject.SetActive(false);
        parent.SetActive(false);
        if (carrotsData.IsEmpty())
            return;

        string name = Localization.getLocalizedText(carrotsData.NameTextUid!);
        string level = Localization.getLocalizedTextWithArgs("START_LEVEL_TITLE", carrotsData.LevelName!);
        item.SceneObject.SetActive(true);
        item.SetCarrotsImage(carrotsData.PrefabUid!);
        item.SetDescriptionText(CarrotsMainTextUId, name, level);
        parent.SetActive(true);
    }
}
