namespace Tilewind.Content;

/// <summary>Holds an asset for whoever asked for it, until that is disposed.</summary>
public partial interface IAssetLoaded<out T> : IDisposable
{
    string Name { get; }

    T? Get();
}
