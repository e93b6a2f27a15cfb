/*
 * Times a complete synchronous load of the configuration with a new loader in each run, while a
 * test stage is alive around it.
 */
using Engine.Testing;
using Tilewind.Config.Loading;
using Tilewind.Config.Resolvers;

namespace Tilewind.Benchmarks.Config;

/// <summary>Reads the game's own configuration files, as each start does, but one after the other.</summary>
public sealed class ConfigStart : IBenchmark
{
    public string Name => "config-start-ms";

    public double Measure(bool isShort)
    {
        using TestStage stage = new();
        return Fastest.Microseconds(Load, isShort) / 1000;
    }

    private static void Load()
    {
        ConfigsLoader loader = new(new Tilewind.Config.Config(), StartupConfigs.AllResolvers);
        Task loading = loader.Init(async: false);
        // The load was asked to be synchronous, so the task has to be finished here; a pending or
        // failed one throws instead of giving a figure that is too good.
        if (!loading.IsCompletedSuccessfully || !loader.Loaded || loader.GetManifestConfigInfo("FBFlatbufferConfig") is null)
            throw new InvalidOperationException("The configuration was not loaded");
    }
}
