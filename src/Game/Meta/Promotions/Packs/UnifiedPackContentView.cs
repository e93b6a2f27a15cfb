/*
 * Turns a pack's rewards into texts and sends each to the coin label or to a new slot. Setup may
 * be called again: it first destroys the slots of the previous call, which _slots keeps for that
 * purpose. Slots appear at once with their place in the list, and their icon and text follow when
 * the icon has loaded.
 */
using FBConfig;
using Tilewind.App.Contexts;
using Tilewind.Meta.Purchases;
using Tilewind.Meta.Store.Views;
using Tilewind.Meta.Wallet;
using Tilewind.Ui;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Promotions.Packs;

/// <summary>Lists what a pack holds: its coins in a label of their own, and everything else in slots.</summary>
public sealed class UnifiedPackContentView : ContextedUiBehaviour
{
    /// <summary>Counts all rewards, also those that get no slot.</summary>
    private const int MostRewardsInLargeSlots = 5;

    [Authored]
    internal UiText _regularCurrencyText = null!;

    [Authored]
    internal Transform _root = null!;

    [Authored]
    internal CurrencySlot _largePrefab = null!;

    [Authored]
    internal CurrencySlot _smallPrefab = null!;

    [Authored]
    internal StoreGrid? _storeGrid;

    [Authored]
    internal string[] _currenciesToIgnore = [];

    private readonly List<CurrencySlot> _slots = [];
    private CurrencyIconsLoader _currencyIconsLoader = null!;
    private ILocalizationManager _localizationManager = null!;

    public void Setup(IAPStoreMarketItemConfig storeItemConfig)
    {
        LazyInit();
        _slots.ForEach(static slot => slot.SceneObject.Destroy());
        _slots.Clear();
        Dictionary<string, long> rewards = storeItemConfig.GetPackReward();
        // One size serves the whole pack. Five rewards with coins among them give four large
        // slots; a sixth reward makes them all small.
        CurrencySlot pattern = rewards.Count <= MostRewardsInLargeSlots ? _largePrefab : _smallPrefab;
        foreach ((string uid, long count) in rewards.Where(reward => !_currenciesToIgnore.Contains(reward.Key)))
        {
            string text = RewardsAmountStringFormatDefinitions.LocalizeCurrencyCount(
                uid, count, _localizationManager, shortVersion: true, addXSignIfNeeded: true);
            if (uid == WalletCurrencies.RegularCurrency)
                _regularCurrencyText.Text = text;
            else
                AddSlotAsync(pattern, uid, text).Forget();
        }

        // AddSlotAsync runs synchronously up to its await, so the copies already stand under the
        // root, in the order of the rewards, when the grid refreshes.
        _storeGrid?.Refresh();
    }

    protected override void InitWithContextInternal(IContext context)
    {
        _currencyIconsLoader = context.Resolve<CurrencyIconsLoader>();
        _localizationManager = context.Resolve<ILocalizationManager>();
    }

    private async Task AddSlotAsync(CurrencySlot pattern, string uid, string text)
    {
        CurrencySlot slot = Templates.Copy(pattern, _root, active: true);
        // Recorded before the await, so that a later Setup also destroys slots that still wait for
        // their icon.
        _slots.Add(slot);
        Sprite? icon = await _currencyIconsLoader.LoadAndGetCurrencySpriteAsync(uid, logError: true);
        // A later Setup may have destroyed the slot while its icon was loading, hence the check
        // before it is filled.
        slot.OrNull()?.Setup(icon, text);
    }
}
