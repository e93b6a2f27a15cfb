/*
 * Asks the butler gift manager for its info modal in delayed mode; parameters passed to the action
 * are ignored.
 */
using Tilewind.App.Contexts;
using Tilewind.Meta.ButlerGift;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Scripting.Actions;

public sealed class OpenDeduriPerksInfoModal : InstantAction
{
    protected override void Execute(IContext context, IReadOnlyDictionary<string, string>? actionParams) =>
        context.Resolve<IButlerGiftManager>().ShowInfoModal(ShowMode.Delayed);
}
