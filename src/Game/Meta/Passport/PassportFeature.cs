/*
 * Plugs the passport into the app by tying its modal type to a controller and view, and by
 * registering the PassportManager that opens it.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Ui.Modals;

namespace Tilewind.Meta.Passport;

internal sealed class PassportFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals) =>
        modals.RegisterView<PassportModalController, IPassportViewPresenter>(ModalsType.Passport);

    public override void AddAppServices(AppContext context, IContext globalContext) =>
        context.AddServiceToRegister(new PassportManager());
}
