/*
 * Registers the link services with the contexts stage by stage, then sets them going. The startup
 * stage creates the queue and its URL providers, so links can be collected before a player is
 * loaded. The resource stage joins the queue to the player's saved lists through Init, and Start
 * finally attaches the consumer that runs a command for each link.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.Player;
using Tilewind.Services.DeepLinks.Gifts;
using Tilewind.Services.DeepLinks.Sharing;
using Tilewind.Ui.Modals;

namespace Tilewind.Services.DeepLinks;

/// <summary>Links that open the game or a gift in it, and the links that the player shares.</summary>
internal sealed class DeepLinksFeature : Feature
{
    /// <summary>Begins to follow links, once all other services of the running game are set up.</summary>
    public static void Start(IContext appContext)
    {
        appContext.Resolve<DeepLinkExecutionManager>().Init(appContext);
        var links = appContext.Resolve<IDeepLinkManager>();
        // The listener goes in before the queue starts, because the queue delivers nothing while
        // it has no listeners. In the reverse order, a launch link would stay undelivered until
        // something else updated the queue.
        links.AddListener(appContext.Resolve<DefaultDeepLinkConsumer>());
        links.Start();
    }

    public override void RegisterModals(ModalsBuilder modals)
    {
        modals.RegisterView<ClaimGiftModalController, IClaimGiftModalViewPresenter>(ModalsType.ClaimGift);
        modals.RegisterView<DeepLinkValidationModalController, IDeepLinkValidationViewPresenter>(ModalsType.DeepLinkValidation);
    }

    public override void AddStartupManagers(IIncrementalContext context)
    {
        // The provider and the link generator get the same instance, so both work with one set of
        // attribution links.
        var attribution = new LocalAttributionLinks();
        var links = new DeepLinkManager();
        links.AddProvider(new ApplicationDeepLinkProvider());
        links.AddProvider(new SingularDeeplinkProvider(attribution));
        // One manager serves both interfaces, so a link reported through the notifier lands in the
        // queue that the consumer reads.
        context.AddServiceToRegister<IDeepLinkNotifier>(links);
        context.AddServiceToRegister<IDeepLinkManager>(links);
        context.AddServiceToRegister<ISocialLinks>(
            new SocialLinksManager(new SingularLinkGenerator(attribution), new ClipboardShareSheet(context)));
    }

    public override void AddInitialManagers(IIncrementalContext context) =>
        context.AddServiceToRegister(new DeepLinkExecutionManager());

    /// <summary>This is the first stage after the player is loaded.</summary>
    public override void AddResourceManagers(IIncrementalContext context, List<ISpecializedResourceManager> screenResources) =>
        context.Resolve<IDeepLinkManager>().Init(context.Resolve<IPlayerManager>(), context.Resolve<IAccountManager>());

    public override void AddAppServices(AppContext context, IContext globalContext) =>
        context.AddServiceToRegister(new DefaultDeepLinkConsumer());
}
