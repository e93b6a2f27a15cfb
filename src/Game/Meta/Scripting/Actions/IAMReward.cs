using Tilewind.App.Contexts;
using Tilewind.Meta.Wallet;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>Grants the currencies and boosters that the parameters name, and flies them to the counters at once.</summary>
public sealed class IAMReward : InstantAction
{
    protected override void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        if (ActionRewards.TryGrant<long>(context, actionParams) is not null)
            context.Resolve<IUIWalletManager>().VisualizeAllTransactionsWithTag(TransactionTag.IAM);
    }
}
