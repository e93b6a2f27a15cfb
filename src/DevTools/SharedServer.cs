using System.Net;
using Tilewind.App.Constants;
using Tilewind.LocalServer;
using Tilewind.LocalServer.Hosting;

namespace Tilewind.DevTools;

/// <summary>Hosts the servers' stand-in on loopback until the program is interrupted.</summary>
internal static class SharedServer
{
    private const string FolderName = "SharedServer";

    /// <returns>The exit code of the program.</returns>
    public static int Run(int port, string dataFolder)
    {
        EngineLog.Written += static entry => Console.Error.WriteLine(entry);
        string address = LoopbackHost.AddressOf(port);
        using var interrupted = new ManualResetEventSlim();
        Console.CancelKeyPress += (_, press) =>
        {
            press.Cancel = true;
            interrupted.Set();
        };

        try
        {
            using var host = new LoopbackHost(
                StandInHost.Create(address, Path.Combine(dataFolder, FolderName), TimeProvider.System));
            Console.WriteLine($"""
                Serving until Ctrl+C. Start each game with a --data folder of its own and these variables:
                  {ServiceSettings.VariablePrefix}PRODSERVER={address}
                  {ServiceSettings.VariablePrefix}BRAINCLOUDSERVERURL={address}{StandInServer.BackendPath}
                """);
            interrupted.Wait();
            return 0;
        }
        catch (HttpListenerException failure)
        {
            Console.Error.WriteLine($"{address} can't be served: {failure.Message}");
            return 1;
        }
    }
}
