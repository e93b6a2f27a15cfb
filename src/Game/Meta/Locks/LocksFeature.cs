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
    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        LocationManager locations = CreateLocationManager(globalContext);
        context.AddServiceToRegister<ILocationManager>(locations);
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

    private static LocationManager CreateLocationManager(IContext context)
    {
        var manager = new LocationManager();
        manager.Init(
            context.Resolve<ILocalizationManager>(),
            context.Resolve<IConfig>(),
            context.Resolve<ILevelsOrderingManager>(),
            context.Resolve<IPlayerManager>());
        return manager;
    }
}
