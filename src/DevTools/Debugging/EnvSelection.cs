using Tilewind.App.Constants;
using Tilewind.App.Startup;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.Ui.Views;

namespace Tilewind.DevTools.Debugging;

/// <summary>The scene before the game, in which a developer picks a server environment.</summary>
internal static class EnvSelection
{
    /// <summary>Returns the environments that have a game server of their own.</summary>
    public static EnvType[] NamedIn(ServiceSettings settings)
    {
        (EnvType Type, string Server)[] all =
            [(EnvType.Dev, settings.DevServer), (EnvType.Staging, settings.StagingServer), (EnvType.Prod, settings.ProdServer)];
        return [.. all.Where(static environment => environment.Server.Length > 0).Select(static environment => environment.Type)];
    }

    /// <summary>Loads the main scene, after a choice if there is more than one environment.</summary>
    public static void Start(EnvType[] environments)
    {
        if (environments.Length > 1)
            GameLoop.Current.LoadScene(() => Build(environments));
        else
            GameLoop.Current.LoadScene(MainScene.Build);
    }

    private static void Build(EnvType[] environments)
    {
        DebugRows rows = DebugRows.Window(DebugLayout.Canvas(parent: null, "EnvSelection", CanvasOrder.Screen), "Environments");
        rows.Heading("Environment");
        foreach (EnvType environment in environments)
        {
            rows.Button($"{environment}", () =>
            {
                AppDefinesConverter.SelectEnvType(environment);
                GameLoop.Current.LoadScene(MainScene.Build);
            });
        }
    }
}
