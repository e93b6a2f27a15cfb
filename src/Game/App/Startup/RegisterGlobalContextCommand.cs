using Tilewind.App.Commands;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Content.Cities;
using Tilewind.Content.Levels;
using Tilewind.Meta.Collection;
using Tilewind.Meta.GameEvents;
using Tilewind.Ui.Screens;

namespace Tilewind.App.Startup;

/// <summary>Creates the services that load the content of screens.</summary>
public sealed class RegisterGlobalContextCommand : CommandBase
{
    public override void Execute(IContext context)
    {
        IReadOnlyList<ISpecializedResourceManager> resourceManagers =
            FeatureServices.AddResourceManagers((IIncrementalContext)context);
        var screens = (ScreensManager)context.Resolve<IScreensManager>();
        foreach (ISpecializedResourceManager manager in resourceManagers.OrderBy(RankOf))
            screens.AddResourceManager(manager);

        CurrentStatus = CommandStatus.Success;
    }

    /// <summary>The place of a manager in the order in which a screen change asks them.</summary>
    private static int RankOf(ISpecializedResourceManager manager) => manager switch
    {
        EpisodeResourceManager => 0,
        IGameEventResourceManager => 1,
        ICollectionResourceManager => 2,
        IMainProgressionResourceManager => 3,
        _ => 4,
    };
}
