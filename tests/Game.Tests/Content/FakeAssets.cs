using Tilewind.Content;

namespace Tilewind.Tests.Content;

/// <summary>Holds assets by name. One that is a task arrives when the test ends that.</summary>
public sealed class FakeAssets : Dictionary<string, object>, IAssetsManager
{
    public List<string> Unloaded { get; } = [];

    public async Task<IAssetLoaded<T>?> LoadAsync<T>(
        string? assetName, AssetLoadPriority priority, bool forceEnqueue, bool logError, CancellationToken externalToken)
        where T : class
    {
        object? asset = this.GetValueOrDefault(assetName ?? "");
        if (asset is Task<object> later)
            asset = await later;

        return asset is T found ? new Loaded<T>(assetName!, found) : null;
    }

    public void ReleaseAssets()
    {
    }

    public void UnloadAsset(string? assetName) => Unloaded.Add(assetName!);

    private sealed class Loaded<T>(string name, T asset) : IAssetLoaded<T>
        where T : class
    {
        public string Name => name;

        public T Get() => asset;

        public void Dispose()
        {
        }
    }
}
