/*
 * Wires the help desk into the game: two modals, each with its controller and view presenter, and
 * a chain of services. HelpDeskManager wraps ZendeskHelpDeskImplementation, which gets a
 * LocalMessagingService, which in turn works on one SupportConversation.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Services.HelpDesk.Messaging;
using Tilewind.Services.HelpDesk.Views;
using Tilewind.Ui.Modals;

namespace Tilewind.Services.HelpDesk;

/// <summary>The help centre and the conversation with support.</summary>
internal sealed class HelpDeskFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals)
    {
        modals.RegisterView<HelpCenterController, HelpCenterViewPresenter>(ModalsType.HelpCenterModal);
        modals.RegisterView<HelpConversationController, HelpConversationViewPresenter>(ModalsType.HelpConversationModal);
    }

    public override void AddInitialManagers(IIncrementalContext context)
    {
        // One instance goes to both the messaging service and the context, so whoever resolves it
        // sees the data that the service works on.
        var conversation = new SupportConversation();
        var service = new LocalMessagingService(conversation, context);
        context.AddServiceToRegister(conversation);
        context.AddServiceToRegister<IHelpDeskManager>(new HelpDeskManager(new ZendeskHelpDeskImplementation(service)));
    }
}
