/*
 * Fills a store entry from the reward of its item: coins go to a fixed text, boosters and
 * power-ups to one shared slot each, infinite lives to their own holder, and the other contents to
 * slots copied from a prefab. SetStoreItem does this at once, except that FillSlotAsync reveals a
 * copied slot only when its icon has loaded. InitWithContextInternal must run first, since it
 * resolves the localization that formats the amounts.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.Store.Items;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Store.Views;

/// <summary>The entry of a pack that shows all its contents, with similar items sharing a slot.</summary>
public sealed class IAPStoreMarketItemPackViewExtended : BaseStoreItemView
{
    /// <summary>A shared slot with this many icons is squeezed when the row is crowded.</summary>
    private const int ManyIcons = 3;

    /// <summary>Stands above the coins, or in the middle of a pack without coins.</summary>
    [Authored]
    internal UiRect _picture = null!;

    [Authored]
    internal UiText _regularCurrencyText = null!;

    /// <summary>Hidden for a pack without coins.</summary>
    [Authored]
    internal SceneObject _regularCurrencyHolder = null!;

    [Authored]
    internal CurrencySlot _genericCurrencySlotPrefab = null!;

    [Authored]
    internal Transform _slotsRoot = null!;

    [Authored]
    internal UiText _infiniteLivesDurationText = null!;

    [Authored]
    internal SceneObject _infiniteLivesHolder = null!;

    [Authored]
    internal AggregatedCurrencySlot _boostersSlot = null!;

    [Authored]
    internal AggregatedCurrencySlot _powerUpsSlot = null!;

    private readonly List<CurrencySlot> _genericCurrencySlots = [];
    private ILocalizationManager _localization = null!;

    public override void SetStoreItem(StoreItem item)
    {
        base.SetStoreItem(item);
        var pack = PackContents.Of((item as StoreIapItem)?.Reward);
        _regularCurrencyHolder.SetActive(pack.Coins > 0);
        float rise = pack.Coins > 0 ? StoreItemTemplates.OfferPictureRise : 0;
        _picture.AnchoredPosition = _picture.AnchoredPosition with { Y = rise };
        _regularCurrencyText.Text = _localization.ShortAmount(WalletCurrencies.RegularCurrency, pack.Coins);

        // The copied slots outlive a pack, so a pack with two other items shown after one with
        // four must not leave the last two visible.
        _genericCurrencySlots.ForEach(static slot => slot.SceneObject.SetActive(false));
        foreach ((int index, (string uid, long count)) in pack.Others.Index())
        {
            // Indexes rise by one from zero, so the list is at most one slot short here and a
            // single copy is enough.
            if (index == _genericCurrencySlots.Count)
                _genericCurrencySlots.Add(Templates.Copy(_genericCurrencySlotPrefab, _slotsRoot, active: false));

            // Not awaited, so several icons load side by side and the rest of the entry is filled
            // meanwhile.
            FillSlotAsync(_genericCurrencySlots[index], uid, count).Forget();
        }

        _infiniteLivesHolder.SetActive(pack.InfiniteLives > 0);
        _infiniteLivesHolder.Transform.MoveToFront();
        _infiniteLivesDurationText.Text = _localization.ShortAmount(InventoryItems.InfLife, pack.InfiniteLives);
        FillSharedSlots(pack);
    }

    protected override void InitWithContextInternal(IContext context)
    {
        base.InitWithContextInternal(context);
        _localization = context.Resolve<ILocalizationManager>();
    }

    private void FillSharedSlots(PackContents pack)
    {
        // Infinite lives take one more place in the row: two other items plus lives make 3.
        int otherSlots = pack.Others.Count + (pack.InfiniteLives > 0 ? 1 : 0);
        (int boosters, int powerUps) = (pack.InfiniteBoosters.Count, pack.PowerUpAmounts.Count);
        // Three boosters beside one power-up and one other slot are squeezed, as 1 + 1 > 1; beside
        // a single other slot alone they keep the wide layout.
        _boostersSlot.SetupAsInfinite(pack.InfiniteBoosters, compactLayout: boosters >= ManyIcons && powerUps + otherSlots > 1);
        // The power-ups yield later than the boosters: three of them are squeezed only beside at
        // least two boosters and one other slot.
        _powerUpsSlot.SetupAsNumber(pack.PowerUpAmounts, compactLayout: powerUps >= ManyIcons && boosters > 1 && otherSlots > 0);

        // A lone power-up goes behind the boosters; with two or more power-ups, or no boosters,
        // the power-ups come first.
        bool boostersLead = powerUps == 1 && boosters > 0;
        (boostersLead ? _boostersSlot : _powerUpsSlot).Transform.SiblingIndex = 0;
        (boostersLead ? _powerUpsSlot : _boostersSlot).Transform.SiblingIndex = 1;
    }

    private async Task FillSlotAsync(CurrencySlot slot, string uid, long count)
    {
        StoreItem? item = StoreItem;
        Sprite? icon = await CurrencyIconsLoader.LoadAndGetCurrencySpriteAsync(uid, logError: true);

        // The view may show another pack by now.
        if (Destroyed || item != StoreItem)
            return;

        slot.Setup(icon, _localization.ShortAmount(uid, count));
        slot.SceneObject.SetActive(true);
    }
}
