using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.Player.Login;
using Tilewind.Player.Saving;

namespace Tilewind.Player;

/// <summary>The account, the profile and the saved game.</summary>
internal sealed class PlayerFeature : Feature
{
    public override void AddInitialManagers(IIncrementalContext context)
    {
        context.AddServiceToRegister<IAccountManager>(new AccountManager());
        context.AddServiceToRegister(new LoginManager());
        context.AddServiceToRegister<IPlayerManager>(new PlayerManager());
    }

    public override void AddResourceManagers(IIncrementalContext context, List<ISpecializedResourceManager> screenResources) =>
        context.AddServiceToRegister(new PlayerSaveGameMonitor());

    public override void AddAppServices(AppContext context, IContext globalContext) =>
        context.AddServiceToRegister(new SaveTroubleWatcher());
}
