namespace Tilewind.Content;

/// <summary>Holds an asset for whoever asked for it, until that is disposed.</summary>
public interface IAssetLoaded<out T> : IAssetReleaseable
{
    string Name { get; }

    T? Get();
}
