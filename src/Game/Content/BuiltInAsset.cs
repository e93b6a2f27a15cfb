namespace Tilewind.Content;

/// <summary>Something that came with the program; it stays loaded when it is given back.</summary>
internal sealed class BuiltInAsset<T>(string name, T asset) : IAssetLoaded<T>
    where T : class
{
    private readonly T _asset = asset;

    public string Name { get; } = name;

    public T Get() => _asset;

    public void Dispose()
    {
        // Nothing was taken that could be given back.
    }
}
