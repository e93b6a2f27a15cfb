using Tilewind.App.Contexts;
using Tilewind.App.Startup;

namespace Tilewind.Meta.Races;

/// <summary>Races, the royale and team events.</summary>
internal sealed class RacesFeature : Feature
{
    public override void AddAppServices(AppContext context, IContext globalContext)
    {
        context.AddServiceToRegister<IRaceEventManager>(new RaceEventManager());
        context.AddServiceToRegister<IRoyaleEventManager>(new RoyaleEventManager());
        context.AddServiceToRegister<ITeamEventManager>(new TeamEventManager());
    }
}
