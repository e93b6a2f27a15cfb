using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Levels;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Flow;

/// <summary>Flies what a won level has brought to the counters.</summary>
public sealed class TriggerCurrencyFlightFlowAction(IContext context, LastLevelPlayedData lastLevelPlayedData) : FlowAction
{
    private static readonly ModalsType[] s_successModals =
        [ModalsType.LevelSuccess, ModalsType.LevelSuccessNoLB, ModalsType.LevelSuccessVerticalLB];

    private readonly IUIWalletManager _uiWalletManager = context.Resolve<IUIWalletManager>();
    private readonly IModalsManager _modalsManager = context.Resolve<IModalsManager>();

    public override IEnumerator Execute(Action? breakCallback)
    {
        lastLevelPlayedData.CurrencyDropAnimationPlayed();
        while (s_successModals.Any(type => _modalsManager.IsShowingModal(type, includingHidingModals: true)))
            yield return null;

        _uiWalletManager.VisualizeAllTransactionsWithTag(TransactionTag.LevelReward);
    }
}
