/*
 * Offers buttons for three separate kinds of test. A config test runs through ConfigTester, whose
 * callbacks update the labels and keep the config buttons disabled until it is done. The memory
 * test only sets a flag when pressed; OnFrame then allocates one block per frame until the limit,
 * a memory warning or the closing of the panel ends it. The resource test loads an asset, copies
 * it and destroys the copy at once.
 */
using Tilewind.Content;
using Tilewind.Core.Culling;
using Tilewind.DevTools.Debugging.Kit;
using Tilewind.DevTools.Debugging.Screen;
using Tilewind.DevTools.Testers;

namespace Tilewind.DevTools.Debugging.Benches;

/// <summary>Runs the config tester, and tests of loading and memory. Their findings go to the log.</summary>
internal sealed class DebugTestsPanelController : DebugPanelController
{
    /// <summary>
    /// At 5,592,405 bytes each, this many textures come to about 1.4 GB.
    /// </summary>
    private const int MostTextures = 256;

    /// <summary>The pixels of a texture of 1024 by 1024 in RGBA, with its mipmaps.</summary>
    private const int TextureBytes = 1024 * 1024 * 4 * 4 / 3;

    /// <summary>
    /// Holding the arrays here keeps the garbage collector from taking them back during the test.
    /// </summary>
    private readonly List<byte[]> _textures = [];
    private UiButton[] _configButtons = [];
    private UiText _percentText = null!;
    private UiText _descText = null!;
    private bool _isFillingMemory;

    public int TextureCount => _textures.Count;

    protected override void OnInit(DebugRows rows)
    {
        rows.Heading("Configuration");
        _configButtons =
        [
            rows.Button("Check assets", () => TestConfigs(ConfigTester.TestType.Asynchronous)),
            rows.Button("Check tables", () => TestConfigs(ConfigTester.TestType.Synchronous)),
            rows.Button("Check wheels, actions and boosters", () => TestConfigs(ConfigTester.TestType.Remaining)),
        ];
        rows.Heading("Resources");
        rows.Button("Load the tile resources", () => TestM3Resources().Forget());
        rows.Button("Fill the memory", MemoryOverflow);
        rows.Button("Dump the resource cache", () => EngineLog.Warning($"{Resolve<IResourceCacheHandle>()}"));
        (_percentText, _descText) = (rows.Label(), rows.Label());
    }

    protected override void OnFrame()
    {
        if (!_isFillingMemory)
            return;

        // The system gives a process its memory only when that is written to.
        byte[] texture = new byte[TextureBytes];
        Array.Fill(texture, byte.MaxValue);
        _textures.Add(texture);
        _descText.Text = $"{_textures.Count} textures";
        // The label keeps the final count, since ending the test clears only the list.
        if (_textures.Count == MostTextures)
            EndMemoryTest();
    }

    protected override void OnClose() => EndMemoryTest();

    private void TestConfigs(ConfigTester.TestType type)
    {
        // The buttons are disabled before the test starts, so that OnDone can enable them even if
        // it is called within Test.
        ShowState(isRunning: true, "", "");
        ConfigTester.Test(type, OnDone, (share, table) => ShowState(isRunning: true, $"{MathF.Round(share * 100)}%", table));

        void OnDone(bool success)
        {
            string result = "Test success:" + success;
            EngineLog.Info(result);
            ShowState(isRunning: false, "", result);
        }
    }

    /// <summary>A test goes on when the panel is closed.</summary>
    private void ShowState(bool isRunning, string percent, string description)
    {
        // Callbacks can arrive after the panel is gone, when its buttons and labels must not be
        // touched.
        if (!this.IsAlive())
            return;

        Array.ForEach(_configButtons, button => button.SetUsable(!isRunning));
        (_percentText.Text, _descText.Text) = (percent, description);
    }

    private async Task TestM3Resources()
    {
        IAssetLoaded<SceneObject>? loaded = await Resolve<IAssetsManager>().LoadAsync<SceneObject>("TilesResources");
        // A load that yields nothing is passed over. Otherwise a copy is made and destroyed, so
        // the test covers copying as well as loading.
        if (loaded?.Get() is { } template)
            Templates.Copy(template).DestroyNow();
    }

    private void MemoryOverflow()
    {
        _isFillingMemory = true;
        // A memory warning ends the test before MostTextures is reached.
        MemoryAdviceApi.RegisterMemoryStateWarn(EndMemoryTest);
    }

    /// <summary>
    /// Reached from the limit, from a memory warning and from OnClose, which calls it even if no
    /// test was started. Clearing the list lets the arrays be collected.
    /// </summary>
    private void EndMemoryTest()
    {
        _isFillingMemory = false;
        MemoryAdviceApi.UnRegisterMemoryStateWarn(EndMemoryTest);
        _textures.Clear();
    }
}
