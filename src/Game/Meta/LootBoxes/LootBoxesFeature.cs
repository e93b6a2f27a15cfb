/*
 * Wires the loot box offer into the game: the modal with its controller and view, the manager that
 * counts wins, and the popup handler that asks this manager whether an offer is due.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Meta.Hud;
using Tilewind.Meta.Hud.AutoPopups;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.LootBoxes;

internal sealed class LootBoxesFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals) =>
        modals.RegisterView<AdLootboxController, IAdLootboxViewPresenter>(ModalsType.AdLootbox);

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister(new AdLootboxManager());
        // Passed as a factory because the handler's constructor resolves AdLootboxManager, which
        // must be available by then.
        context.AddAutoPopupHandler(
            PriorityHandlerNames.AdLootbox, static services => new AdLootboxModalPriorityHandler(services));
    }
}
