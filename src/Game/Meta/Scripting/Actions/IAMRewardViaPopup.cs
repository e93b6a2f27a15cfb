using Tilewind.App.Contexts;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>Grants what the parameters name, presents it in the reward modal and completes when that closes.</summary>
/// <remarks>The wallet changes first. If the modal never shows, the reward still flies to the counters.</remarks>
public sealed class IAMRewardViaPopup : ISimpleAction
{
    private const ModalsType Modal = ModalsType.CurrenciesRewardModal;

    public async Task ExecuteAsync(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        if (ActionRewards.TryGrant<int>(context, actionParams) is not { } amounts)
            return;

        bool isRewardCollected = false;

        // The modal has one controller, which may still be presenting somebody else's reward.
        await ActionModals.WaitUntilGone(context, Modal);
        ActionModals.Show(context, Modal, ShowMode.Immediate);
        await ActionModals.WaitUntilGone(context, Modal, () => isRewardCollected);
        Collect(skippedCurrencies: null);

        void Collect(ISet<string>? skippedCurrencies)
        {
            if (isRewardCollected)
                return;

            isRewardCollected = true;
            context.Resolve<IUIWalletManager>().VisualizeAllTransactionsWithTag(TransactionTag.IAM, skippedCurrencies);
        }
    }
}
