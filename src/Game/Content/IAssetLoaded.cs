namespace Tilewind.Content;

/// <summary>A reference to a loaded asset, which stays loaded until the reference is disposed.</summary>
public interface IAssetLoaded<out T> : IAssetReleaseable
{
    string Name { get; }

    T? Get();
}
