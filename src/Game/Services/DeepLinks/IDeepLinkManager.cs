namespace Tilewind.Services.DeepLinks;

/// <summary>Keeps the links that opened the game until a map can follow them.</summary>
public interface IDeepLinkManager
{
    /// <summary>Takes up the next link that waits.</summary>
    void UpdateCurrentDeepLink();
}
