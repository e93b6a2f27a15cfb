using Tilewind.App.Contexts;
using Tilewind.Meta.Store;
using Tilewind.Meta.Wallet;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Scripting.Actions;

/// <summary>
/// Opens the store at the product "item", or else on "category". An unknown category counts as the regular one.
/// </summary>
public sealed class OpenStoreModal : InstantAction
{
    protected override void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams)
    {
        var category = ActionParameters.ParseName<StoreCategory>(actionParams.Find("category")) ?? StoreCategory.Regular;
        var store = context.Resolve<IModalsBuilder>().CreateModalView<StoreModalController>(ModalsType.Store);
        PurchasePath.Append(PurchaseStep);
        if (actionParams.Find("item") is { Length: > 0 } item)
            store?.Show(item, focusInstantly: false, ShowMode.Delayed);
        else
            store?.Show(category, ShowMode.Delayed);
    }
}
