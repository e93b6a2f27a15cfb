/*
 * Registers the location and lock services in two steps. The location manager comes first, as an
 * initial manager, because the code that builds the lock manager resolves it and passes it to the
 * lock evaluation. The listener for won levels is registered beside the lock manager and resolves
 * it when its own context is initialized.
 */
using Tilewind.App.Contexts;
using Tilewind.App.Startup;
using Tilewind.Config;
using Tilewind.Match3.Model.Levels;
using Tilewind.Meta.Scripting.Conditions;
using Tilewind.Player;
using Tilewind.Ui.Localization;

namespace Tilewind.Meta.Locks;

/// <summary>The player's locations and the locks that open features along them.</summary>
internal sealed class LocksFeature : Feature
{
    public override void AddInitialManagers(IIncrementalContext context) =>
        context.AddServiceToRegister<ILocationManager>(new LocationManager());

    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        var locations = globalContext.Resolve<ILocationManager>();
        // Match3LockListener casts this service to LockManager, so another implementation here
        // would make its initialization throw.
        context.AddServiceToRegister<ILockManager>(CreateLockManager(globalContext, locations));
        context.AddServiceToRegister(new Match3LockListener());
    }

    private static LockManager CreateLockManager(IContext context, ILocationManager locations)
    {
        var config = context.Resolve<IConfig>();
        var texts = new LockReasonTextManager(
            context.Resolve<ILocalizationManager>(), config, context.Resolve<ILevelsOrderingManager>());
        return new LockManager(config, new LockEvaluationManager(context.Resolve<LuaManager>(), locations), texts);
    }
}
