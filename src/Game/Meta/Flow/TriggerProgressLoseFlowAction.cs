using System.Collections;
using Tilewind.App.Contexts;
using Tilewind.Meta.Wallet;

namespace Tilewind.Meta.Flow;

/// <summary>Lets the counters show what a lost level has changed.</summary>
public sealed class TriggerProgressLoseFlowAction(IContext context) : FlowAction
{
    private readonly IUIWalletManager _uiWalletManager = context.Resolve<IUIWalletManager>();

    public override IEnumerator Execute(Action? breakCallback)
    {
        _uiWalletManager.TriggerTransactionsWithTag(TransactionTag.LevelReward);
        yield break;
    }
}
