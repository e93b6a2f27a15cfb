/*
 * Checks that a simulated background download takes time and announces a bundle a single time,
 * however often it is requested. The dispatcher is registered in the context before the simulator
 * is built on it.
 */
using Engine.Testing;
using Tilewind.App.Contexts;
using Tilewind.App.Messages;
using Tilewind.Content.Bundles;
using Tilewind.Content.Locations;

namespace Tilewind.Tests.Content;

public class LocationBundleSimulatorTests
{
    private readonly List<string> _loaded = [];

    [Fact]
    public void A_bundle_arrives_once()
    {
        using TestStage stage = new();
        MessageDispatcher dispatcher = new();
        dispatcher.AddListener<BundleBgLoadedEvent>(OnLoaded);
        EngineContext context = new();
        context.AddServiceToRegister<IEventDispatcher>(dispatcher);
        context.RegisterContext(null);
        EditorLocationBundleLoadingSimulator simulator = new(context);

        simulator.DownloadBundleInBackground(["paris"]);
        stage.Run(5);
        // This request comes while the first is pending, and a later one comes when the bundle is
        // there. Neither may add a second event to _loaded.
        simulator.DownloadBundleInBackground(["paris"]);
        Assert.False(simulator.IsBundleLoaded("paris"));
        stage.Run(12);
        simulator.DownloadBundleInBackground(["paris"]);
        stage.Run(12);

        Assert.True(simulator.IsBundleLoaded("paris"));
        Assert.Equal(["paris"], _loaded);
    }

    private void OnLoaded(BundleBgLoadedEvent message) => _loaded.Add(message.Arg0);
}
