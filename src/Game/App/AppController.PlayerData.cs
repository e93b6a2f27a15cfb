using Tilewind.Meta.GameEvents;
using Tilewind.Meta.Races;

namespace Tilewind.App;

// What the services keep of the player on this machine.
public sealed partial class AppController
{
    /// <summary>Services that are not there yet have nothing to forget.</summary>
    internal static void DeleteLocalPlayerData()
    {
        if (s_instance.Value is not { } app)
            return;

        app._accountManager?.DeleteLocalPlayerData();
        app._globalContext?.Resolve<ILeaderboardManager?>(allowNull: true)?.ResetLeaderboards();
        app._appContext?.Resolve<ITeamEventManager?>(allowNull: true)?.ResetTeamEvents();
    }
}
