/*
 * Contributes the backend services at three stages of the start. The first two take components
 * from the root scene object, which must already be attached there, and the last adds plain
 * objects to the context of the running game.
 */
using Tilewind.App;
using Tilewind.App.AsyncCommands;
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Backend.BrainCloud;
using Tilewind.Backend.Chat;
using Tilewind.Backend.Errors;
using Tilewind.Core.Bus;

namespace Tilewind.Backend;

/// <summary>The connection to the game's two servers.</summary>
internal sealed class BackendFeature : Feature
{
    /// <summary>
    /// The null-forgiving operator doesn't check anything: the manager has to be on the scene
    /// object beforehand.
    /// </summary>
    public override void AddStartupManagers(IIncrementalContext context) =>
        context.AddServiceToRegister(context.Resolve<IEngineContainer>().SceneObject.Get<BrainCloudManager>()!);

    public override void AddInitialManagers(IIncrementalContext context)
    {
        SceneObject root = context.Resolve<IEngineContainer>().SceneObject;
        context.AddServiceToRegister<IAsyncCommandManager>(root.Get<AsyncCommandManager>()!);
        // Registered here without a context; RunningGameServices.Start calls its Init later.
        context.AddServiceToRegister(root.Get<AsyncCommandGenerator>()!);

        var serverErrors = new ServerErrorManager();
        context.AddServiceToRegister(serverErrors);
        // The same instance is both registered and subscribed, so whoever resolves it gets the
        // object that receives the server error messages.
        GameMessengerBus.Subscribe<ServerErrorMessage>(serverErrors);
    }

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister(new BrainCloudAvatarsManager());
        context.AddServiceToRegister<IChatManager>(new BrainCloudChatManager());
        context.AddServiceToRegister(new ConnectionKeeper());
    }
}
