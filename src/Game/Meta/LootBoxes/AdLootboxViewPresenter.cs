/*
 * Shows the two faces of the loot box modal, the offer and the reward, and passes the player's
 * taps on as events. Each show starts with the offer, and ShowReward swaps it for the reward
 * screen. The presenter only displays: paying the reward and hiding the modal are left to the code
 * behind the events.
 */
using System.Globalization;
using Tilewind.App.Contexts;
using Tilewind.Meta.Wallet;
using Tilewind.Services.Haptics;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Rewards;
using Tilewind.Ui.Widgets;

namespace Tilewind.Meta.LootBoxes;

public sealed class AdLootboxViewPresenter : ModalsViewPresenter, IAdLootboxViewPresenter
{
    public const string ADLootBoxCongratulations = "AD_LOOTBOX_CONGRATULATIONS";
    public const string ADLootBoxSubtitle = "AD_LOOTBOX_SUBTITLE";
    public const string ADLootBoxRewardSubtitle = "AD_LOOTBOX_REWARD_SUBTITLE";

    [Authored]
    internal UiButton _watchAdButton = null!;

    [Authored]
    internal SceneObject _offer = null!;

    [Authored]
    internal GenericRewardScreen _genericRewardScreen = null!;

    private IVibrationsWrapper? _vibrationsWrapper;

    public event Action? WatchAdButtonClicked;

    public event Action? TapToContinueButtonClicked;

    public void ShowReward(IReadOnlyDictionary<string, int> reward)
    {
        _vibrationsWrapper?.PlayHaptic(ImpactPreset.MediumImpact, allowMultiple: false);
        _offer.SetActive(false);
        _genericRewardScreen.SceneObject.SetActive(true);
        _genericRewardScreen.SetupReward(reward, OnTapToContinueButtonClicked);
        _genericRewardScreen.SetupHeader(ADLootBoxCongratulations);
        _genericRewardScreen.SetupSubtitle(ADLootBoxRewardSubtitle, true, string.Concat(reward.Select(Describe)));
    }

    protected override void OnContextInitialized(IContext context)
    {
        base.OnContextInitialized(context);
        // Haptics are optional: without the service the field stays null and the calls on it are
        // skipped.
        _vibrationsWrapper = context.Resolve<IVibrationsWrapper?>(allowNull: true);
        _genericRewardScreen.Init(context);
        // The lambda reads the event at the moment of the tap, so handlers can still be added or
        // removed after this setup.
        _watchAdButton.ReplaceOnClick(() => WatchAdButtonClicked?.Invoke());
    }

    protected override void OnShow()
    {
        base.OnShow();
        // An earlier show may have ended on the reward screen, so both parts are set back.
        _offer.SetActive(true);
        _genericRewardScreen.SceneObject.SetActive(false);
    }

    private string Describe(KeyValuePair<string, int> item)
    {
        string amount = RewardsAmountStringFormatDefinitions.LocalizeCurrencyCount(
            item.Key, item.Value, Localization, shortVersion: true, addXSignIfNeeded: true);
        // A bare number does not tell what the item is, so its name is added if a text for it
        // exists: an amount of 5 shown as "5" becomes " 5 Coins", while one formatted as "x5"
        // stays " x5". The leading space separates items when they are joined.
        bool needsName =
            amount == item.Value.ToString(CultureInfo.InvariantCulture) && Localization.ContainsLocalizableText(item.Key);
        return needsName ? $" {amount} {Localization.getLocalizedText(item.Key)}" : $" {amount}";
    }

    private void OnTapToContinueButtonClicked()
    {
        TapToContinueButtonClicked?.Invoke();
        _vibrationsWrapper?.PlayHaptic(ImpactPreset.LightImpact, allowMultiple: false);
    }
}
