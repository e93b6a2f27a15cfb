using Engine.Content;
using Tilewind.Content.Settings;
using Tilewind.Match3.Model.Levels;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation.Spawning;
using Tilewind.Meta.Wallet.Flights;

namespace Tilewind.App.Startup;

/// <summary>
/// Reads the largest settings files and drops the results. The first reading of each type costs the runtime tens of
/// milliseconds, which a worker can spend while the main thread opens the window.
/// </summary>
public static class SettingsWarmUp
{
    public static void Run(ContentFolder content)
    {
        Read<CurrencyFlights>(content, nameof(CurrencyFlights));
        Read<M3Settings>(content, nameof(M3Settings));
        Read<SpawnerSettingsContainer>(content, M3LLoader.SpawnerSettingsAsset);
    }

    /// <summary>Sprites are left out, since only the main thread may look them up.</summary>
    private static void Read<T>(ContentFolder content, string name) =>
        SettingsReader.Read<T>(content.ReadSettings(name), name, static _ => null);
}
