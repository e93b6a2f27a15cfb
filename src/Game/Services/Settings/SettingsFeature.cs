/*
 * Registers the tracking modal's controller with its view under one modal type, and gives the
 * context an AndroidPermissionsManager to register as a service. The list of screen resources is
 * left as it is.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Content;
using Tilewind.Services.Permissions;
using Tilewind.Ui.Modals;

namespace Tilewind.Services.Settings;

/// <summary>The player's settings and the device's services.</summary>
internal sealed class SettingsFeature : Feature
{
    public override void RegisterModals(ModalsBuilder modals) =>
        modals.RegisterView<TrackPermissionModalController, ITrackPermissionModalViewPresenter>(ModalsType.TrackPermissionModal);

    public override void AddResourceManagers(IIncrementalContext context, List<ISpecializedResourceManager> screenResources) =>
        context.AddServiceToRegister(new AndroidPermissionsManager());
}
