namespace Tilewind.Content.Remote;

/// <summary>A request for an asset.</summary>
public interface IRequest
{
    /// <summary>Returns the asset, or null while it loads and if it does not exist.</summary>
    object? GetAsset();

    /// <summary>Cancels the request, so that its callback is not called.</summary>
    void Cancel();
}
