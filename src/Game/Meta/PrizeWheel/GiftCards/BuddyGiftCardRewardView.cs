/*
 * Turns a reward dictionary, keyed by item uid, into the visible contents of a received gift card.
 * Setup writes the coin amount, then shows or hides the lives, booster and power-up blocks by
 * which uids the dictionary holds. Each icon list pairs a uid with its scene object, so the lists
 * decide which block an item belongs to.
 */
using Tilewind.App.Contexts;
using Tilewind.Levels.Characters;
using Tilewind.Meta.Wallet;
using Tilewind.Ui;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.PrizeWheel.GiftCards;

/// <summary>The contents of a received pack: coins, infinite lives, and one block each for boosters and power-ups.</summary>
/// <remarks>A block shows the icons of all its items above the amount of the first.</remarks>
public sealed class BuddyGiftCardRewardView : ContextedUiBehaviour
{
    [Authored]
    internal UiText _regularCurrencyText = null!;

    /// <summary>Holds everything but the coins.</summary>
    [Authored]
    internal SceneObject _otherCurrenciesHolder = null!;

    [Authored]
    internal SceneObject _infiniteLivesHolder = null!;

    [Authored]
    internal UiText _infiniteLivesDurationText = null!;

    [Authored]
    internal SceneObject _boostersHolder = null!;

    /// <summary>A number, or the duration of timed boosters.</summary>
    [Authored]
    internal UiText _boostersNumberText = null!;

    [Authored]
    internal List<StringSceneObjectPair> _boostersIcons = [];

    [Authored]
    internal SceneObject _powerupsHolder = null!;

    [Authored]
    internal UiText _powerupsNumberText = null!;

    [Authored]
    internal List<StringSceneObjectPair> _powerupsIcons = [];

    private ILocalizationManager? _localization;

    public void Setup(IReadOnlyDictionary<string, long> reward)
    {
        // Must come first: AmountOf needs _localization, which is null until
        // InitWithContextInternal has run.
        LazyInit();
        // Coins have no holder to hide, so a pack without them shows the amount 0.
        _regularCurrencyText.Text = AmountOf(WalletCurrencies.RegularCurrency);
        _infiniteLivesDurationText.Text = AmountOf(InventoryItems.InfLife);
        _infiniteLivesHolder.SetActive(reward.ContainsKey(InventoryItems.InfLife));
        _otherCurrenciesHolder.SetActive(reward.Keys.Any(static uid => uid != WalletCurrencies.RegularCurrency));
        ShowBlock(_boostersHolder, _boostersNumberText, _boostersIcons);
        ShowBlock(_powerupsHolder, _powerupsNumberText, _powerupsIcons);

        string AmountOf(string uid) => _localization.ShortAmount(uid, reward.GetValueOrDefault(uid));

        void ShowBlock(SceneObject holder, UiText amount, List<StringSceneObjectPair> icons)
        {
            // The reward's key order, not the icons' order, picks the item whose amount is shown.
            // Null means that the reward has nothing for this block.
            string? first = reward.Keys.FirstOrDefault(uid => icons.Exists(icon => icon.Key == uid));
            holder.SetActive(first is not null);
            amount.Text = first is null ? "" : AmountOf(first);
            // Sets both states, because icons may still be on from an earlier card.
            icons.ForEach(icon => icon.Value?.SetActive(reward.ContainsKey(icon.Key)));
        }
    }

    protected override void InitWithContextInternal(IContext context) => _localization = context.Resolve<ILocalizationManager>();
}
