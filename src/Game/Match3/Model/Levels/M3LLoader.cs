/*
 * Loads a level together with the shared spawner settings, decodes the level and keeps it for
 * later callers. InitializeByContext has to run first, because it resolves both managers that
 * LoadLevelAsync uses. LoadLevelAsync then hands the spawners to the SpawnerSettingsManager and
 * fills the field that GetLoadedLevel returns.
 */
using Engine.Content;
using Tilewind.App.Contexts;
using Tilewind.Content;
using Tilewind.Match3.Model.Settings;
using Tilewind.Match3.Simulation.Spawning;

namespace Tilewind.Match3.Model.Levels;

/// <summary>Loads levels and the spawners they share.</summary>
public sealed class M3LLoader : ILevelLoader, IContextInitializable, IContextReleasable
{
    private const string LevelsFolder = "Levels/";
    public const string SpawnerSettingsAsset = "paris/SpawnerSettingsAsset";

    private IAssetsManager _assetsManager = null!;
    private SpawnerSettingsManager _spawnerSettingsManager = null!;
    private ILevel? _loadedLevel;

    public void InitializeByContext(IContext context)
    {
        _assetsManager = context.Resolve<IAssetsManager>();
        _spawnerSettingsManager = context.Resolve<SpawnerSettingsManager>();
    }

    public void ReleaseByContext(IContext context)
    {
    }

    public async Task LoadLevelAsync(string fullName, CancellationToken cancel)
    {
        // Both loads are started before the first await, so neither has to wait for the other to
        // finish.
        Task<IAssetLoaded<TextAsset>?> loadingLevel =
            _assetsManager.LoadAsync<TextAsset>(LevelsFolder + fullName, externalToken: cancel);
        Task<IAssetLoaded<SpawnerSettingsContainer>?> loadingSpawners =
            _assetsManager.LoadAsync<SpawnerSettingsContainer>(SpawnerSettingsAsset, externalToken: cancel);
        await Task.WhenAll(loadingLevel, loadingSpawners);

        // Both assets are parsed once, so they can be released straight away.
        using IAssetLoaded<TextAsset>? level = await loadingLevel;
        using IAssetLoaded<SpawnerSettingsContainer>? spawners = await loadingSpawners;
        TextAsset file = level?.Get() ?? throw new FileNotFoundException($"Cannot find Level: {fullName}");
        _loadedLevel = Decode(fullName, file.Bytes);
        _spawnerSettingsManager.SetGlobalSpawners(
            spawners?.Get() ?? throw new FileNotFoundException("Failed to load spawner settings"));
    }

    /// <summary>
    /// Throws until a level has been decoded. A later load whose level is missing or cannot be
    /// decoded leaves the earlier level in place.
    /// </summary>
    public ILevel GetLoadedLevel() =>
        _loadedLevel ?? throw new InvalidOperationException("Level has not been loaded yet!");

    private static Level Decode(string fullName, byte[] data)
    {
        // Bad data is rethrown with the level's name in the message and the cause kept as inner
        // exception. Subclasses such as ArgumentNullException are caught too; other exception
        // types pass through unchanged.
        try
        {
            return LevelBinarySerializer.Deserialize(data);
        }
        catch (Exception failure) when (failure is InvalidDataException or ArgumentException)
        {
            throw new InvalidDataException($"Level {fullName}: {failure.Message}", failure);
        }
    }
}
