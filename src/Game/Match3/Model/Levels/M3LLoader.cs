using Engine.Content;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Match3.Model.Levels;

/// <summary>Loads levels from the content of the game.</summary>
public sealed class M3LLoader : ILevelLoader, IContextInitializable, IContextReleasable
{
    private const string SpawnerSettingsAsset = "paris/SpawnerSettingsAsset";

    private SpawnerSettingsManager _spawnerSettingsManager = null!;
    private ILevel? _loadedLevel;

    private static ContentFolder Content =>
        BuiltInContent.Folder ?? throw new InvalidOperationException("The game runs without its content");

    public void InitializeByContext(IContext context) =>
        _spawnerSettingsManager = context.Resolve<SpawnerSettingsManager>();

    public void ReleaseByContext(IContext context)
    {
    }

    public async Task LoadLevelAsync(string fullName, CancellationToken cancel)
    {
        Task<byte[]?> reading = Background.Run(() => ReadLevel(fullName));
        Task<SpawnerSettingsContainer?> readingSpawners = Background.Run(ReadSpawners);
        await Task.WhenAll(reading, readingSpawners);
        cancel.ThrowIfCancellationRequested();

        byte[] data = await reading ?? throw new FileNotFoundException($"Cannot find Level: {fullName}");
        _loadedLevel = Decode(fullName, data);
        _spawnerSettingsManager.SetGlobalSpawners(
            await readingSpawners ?? throw new FileNotFoundException("Failed to load spawner settings"));
    }

    public ILevel GetLoadedLevel() =>
        _loadedLevel ?? throw new InvalidOperationException("Level has not been loaded yet!");

    private static Level Decode(string fullName, byte[] data)
    {
        try
        {
            return LevelBinarySerializer.Deserialize(data);
        }
        catch (Exception failure) when (failure is InvalidDataException or ArgumentException)
        {
            throw new InvalidDataException($"Level {fullName}: {failure.Message}", failure);
        }
    }

    private static byte[]? ReadLevel(string fullName)
    {
        string path = ContentPaths.Levels + fullName;
        return Content.Bundles.FirstOrDefault(bundle => bundle.Contains(path))?.Read(path);
    }

    private static SpawnerSettingsContainer? ReadSpawners() => Content.ReadSettings(SpawnerSettingsAsset) is { } json
        ? SettingsReader.Read<SpawnerSettingsContainer>(json, SpawnerSettingsAsset, Content.FindSprite)
        : null;
}
