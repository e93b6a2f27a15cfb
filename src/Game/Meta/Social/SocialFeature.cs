/*
 * Plugs the social part of the game into the app by registering its modal, its managers and the
 * handlers for events between players. The framework calls the overrides, each with the context
 * that its services belong to. Event handlers are bound to their event types before the manager
 * that uses them is registered.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.App.Startup;
using Tilewind.Backend.FormPost;
using Tilewind.Content;
using Tilewind.Meta.Social.Events;
using Tilewind.Meta.Social.Inbox;
using Tilewind.Meta.Social.Profiles;
using Tilewind.Meta.Social.Teams;
using Tilewind.Meta.Social.TeamScreen;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Social;

/// <summary>Teams, their chat and the inbox.</summary>
internal sealed class SocialFeature : Feature
{
    /// <summary>
    /// Ties ModalsType.Social to its controller, which SocialManager later creates by that same
    /// type.
    /// </summary>
    public override void RegisterModals(ModalsBuilder modals) =>
        modals.RegisterView<SocialModalController, ISocialViewPresenter>(ModalsType.Social);

    /// <summary>
    /// Adds nothing to screenResources; the inbox is registered as a service of the given context
    /// instead.
    /// </summary>
    public override void AddResourceManagers(IIncrementalContext context, List<ISpecializedResourceManager> screenResources) =>
        context.AddServiceToRegister(new InboxManager(context.Resolve<IEventDispatcher>()));

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister(CreatePlayerComEventsManager(globalContext));
        // Registered under the interface, so consumers ask for ISocialManager and not for the
        // class.
        context.AddServiceToRegister<ISocialManager>(new SocialManager());
        context.AddServiceToRegister(new IceBreakerManager());
        context.AddServiceToRegister(new FakeUsersManager(context));
        context.AddServiceToRegister(new InfoModalFactory(context));
    }

    /// <summary>Everything but invitations to matches goes to the inbox.</summary>
    private static PlayerComEventsManager CreatePlayerComEventsManager(IContext context)
    {
        // The handlers are built with the global context, not with the app context being filled. A
        // received life and a received gift are treated alike, each by its own instance of the
        // same handler.
        var manager = new PlayerComEventsManager(context.Resolve<IRPCService>());
        manager.AddEventHandler(PlayerComEventType.Invite, new FriendshipRequestedEventHandler(context));
        manager.AddEventHandler(PlayerComEventType.FriendshipAccepted, new FriendshipAcceptedEventHandler(context));
        manager.AddEventHandler(PlayerComEventType.LifeReceived, new ReceiveGiftEventHandler(context));
        manager.AddEventHandler(PlayerComEventType.GiftReceived, new ReceiveGiftEventHandler(context));
        manager.AddEventHandler(PlayerComEventType.GiftRequest, new RequestGiftEventHandler(context));
        manager.AddEventHandler(PlayerComEventType.BuddyGiftReceived, new ReceiveBuddyGiftEventHandler(context));
        return manager;
    }
}
