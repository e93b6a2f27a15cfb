using Tilewind.Meta.Wallet;
using Tilewind.Ui.Modals;

namespace Tilewind.Ui.Rewards;

/// <summary>Opens the reward modal in one call.</summary>
public static class RewardModals
{
    /// <summary>Announces a reward that is booked under a tag, and flies it to the counters when the modal closes.</summary>
    /// <param name="onLanded">Runs when the flights are over.</param>
    public static void ShowReward(
        this IModalsBuilder modals,
        CurrenciesRewardViewModel reward,
        IUIWalletManager wallet,
        string transactionTag,
        ShowMode showMode = ShowMode.Immediate,
        Action? onLanded = null)
    {
        var modal = modals.CreateModalView<CurrenciesRewardModalController>(ModalsType.CurrenciesRewardModal)!;
        modal.SetupInitialParams(reward, skipped => wallet.VisualizeAllTransactionsWithTag(transactionTag, skipped, onLanded));
        modal.ShowModal(showMode);
    }
}
