/*
 * Holds the asset of one remote request and hands it to a callback that Cancel can drop
 * beforehand.
 */
namespace Tilewind.Content.Remote;

public sealed class Request<T>(RemoteAssetLoader.ResponseCallback? callback) : IRequest
    where T : class
{
    private T? _asset;
    private RemoteAssetLoader.ResponseCallback? _callback = callback;

    public object? GetAsset() => _asset;

    public void Cancel() => _callback = null;

    /// <summary>Calls the request's callback, at most once.</summary>
    internal void Deliver(object? asset)
    {
        _asset = asset as T;
        RemoteAssetLoader.ResponseCallback? callback = _callback;
        // Cleared before the call, so a nested Deliver can't invoke it again.
        _callback = null;
        callback?.Invoke(asset);
    }
}
