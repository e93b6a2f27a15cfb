/*
 * Registers the player's modals and services with the application, each override adding to the
 * builder or context it is given. The modals tie a controller and a view presenter to a
 * ModalsType. Services are split by override: accounts, login and player among the initial
 * managers, the save monitor among the resource managers, and the save trouble watcher among the
 * app services.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.Player.Login;
using Tilewind.Player.Login.Desktop;
using Tilewind.Player.Login.Platforms.Facebook;
using Tilewind.Player.Login.Platforms.Google;
using Tilewind.Player.Saving;
using Tilewind.Player.Views.ChangeName;
using Tilewind.Player.Views.SaveProgress;
using Tilewind.Player.Views.Settings;
using Tilewind.Ui.Modals;

namespace Tilewind.Player;

/// <summary>The account, the profile and the saved game.</summary>
internal sealed class PlayerFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals)
    {
        modals.RegisterView<SettingsModalController, ISocialLoginViewPresenter>(ModalsType.SettingsModal);
        modals.RegisterView<ChangeNameModalController, IChangeNameViewPresenter>(ModalsType.ChangeName);
        modals.RegisterView<SaveProgressModalController, ISaveProgressViewPresenter>(ModalsType.SaveProgress);
    }

    public override void AddInitialManagers(IIncrementalContext context)
    {
        // One instance goes to both sign-in clients, so they work on the same accounts; separate
        // instances would split them.
        var localAccounts = new LocalAccounts();
        // Registered under the interface, so the local client can be exchanged here without
        // touching code that asks for IFacebookClient.
        context.AddServiceToRegister<IFacebookClient>(new LocalFacebookClient(localAccounts));
        context.AddServiceToRegister<IGoogleSignInClient>(new LocalGoogleClient(localAccounts));
        context.AddServiceToRegister<IAccountManager>(new AccountManager());
        // Registered without an interface, unlike the account and player managers.
        context.AddServiceToRegister(new LoginManager());
        context.AddServiceToRegister<IPlayerManager>(new PlayerManager());
    }

    public override void AddResourceManagers(IIncrementalContext context, List<ISpecializedResourceManager> screenResources) =>
        context.AddServiceToRegister(new PlayerSaveGameMonitor());

    public override void AddAppServices(AppContext context, IContext globalContext) =>
        context.AddServiceToRegister(new SaveTroubleWatcher());
}
