/*
 * Triggers the transactions tagged LevelReward when the flow first steps into the iterator, then
 * ends at once without waiting for a frame.
 */
using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Meta.Wallet;

namespace Tilewind.Meta.Flow;

/// <summary>Updates the counters after a lost level, without any flight.</summary>
public sealed class TriggerProgressLoseFlowAction(IContext context) : FlowAction
{
    private readonly IUIWalletManager _uiWalletManager = context.Resolve<IUIWalletManager>();

    public override IEnumerator Execute(Action? breakCallback)
    {
        _uiWalletManager.TriggerTransactionsWithTag(TransactionTag.LevelReward);
        yield break;
    }
}
