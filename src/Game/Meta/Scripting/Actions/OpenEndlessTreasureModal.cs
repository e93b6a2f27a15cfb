using Tilewind.App.Contexts;
using Tilewind.Meta.Purchases.Treasures;
using Tilewind.Meta.Wallet;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>Opens the endless treasure "uid"; without that key the treasure "default".</summary>
public sealed class OpenEndlessTreasureModal : InstantAction
{
    protected override void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        PurchasePath.Append(PurchaseStep);
        context.Resolve<EndlessTreasureManager>().ShowModal(actionParams.Find("uid") ?? "default");
    }
}
