using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Ui.Modals;
using Tilewind.Ui.Screens;

namespace Tilewind.App.Startup;

/// <summary>Registers one feature's services for each start-up stage, and its modals and screens.</summary>
/// <remarks>
/// A feature is listed once, in <see cref="FeatureServices"/>, and keeps no state. The services added at one stage are registered
/// together afterwards, so they can resolve each other in <see cref="IContextInitializable.InitializeByContext"/>.
/// </remarks>
internal abstract class Feature
{
    /// <summary>Binds the feature's modals to their controllers and views. No service of a feature exists yet.</summary>
    public virtual void RegisterModals(ModalsBuilder modals)
    {
    }

    /// <summary>Binds the feature's screens to their controllers and views.</summary>
    public virtual void RegisterScreens(IScreenRegisterer screens)
    {
    }

    /// <summary>Adds the global services that are needed as soon as the configuration has loaded.</summary>
    public virtual void AddStartupManagers(IIncrementalContext context)
    {
    }

    /// <summary>Adds the global services that the account needs while it loads.</summary>
    public virtual void AddInitialManagers(IIncrementalContext context)
    {
    }

    /// <summary>Adds the global services that load content.</summary>
    /// <param name="context">The global context.</param>
    /// <param name="screenResources">Takes the managers that are asked at every screen change.</param>
    public virtual void AddResourceManagers(IIncrementalContext context, List<ISpecializedResourceManager> screenResources)
    {
    }

    /// <summary>Adds the services of the running game, once the player has logged in.</summary>
    public virtual void AddAppServices(AppContext context, IContext globalContext)
    {
    }
}
