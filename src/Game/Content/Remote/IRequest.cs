namespace Tilewind.Content.Remote;

/// <summary>An asset that was asked for.</summary>
public interface IRequest
{
    /// <summary>Null until it has come, and when there is none.</summary>
    object? GetAsset();

    /// <summary>Whoever asked is no longer called.</summary>
    void Cancel();
}
