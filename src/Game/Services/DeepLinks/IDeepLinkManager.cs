using Tilewind.Player;

namespace Tilewind.Services.DeepLinks;

/// <summary>The queue of links. The first one stays current until it is marked as executed or invalid.</summary>
public interface IDeepLinkManager
{
    /// <summary>The URLs of gift links that were received but not yet executed or rejected. They are saved.</summary>
    IReadOnlyList<string> PendingToBeExecutedDeepLinks { get; }

    /// <summary>The uids of gifts that were granted but not yet consumed at the backend. They are saved.</summary>
    IReadOnlyList<string> PendingToBeConsumedDeepLinks { get; }

    void Init(IPlayerManager playerManager, IAccountManager accountManager);

    void OnApplicationFocus(bool focus);

    /// <summary>Drops the link without consuming it.</summary>
    void MarkAsInvalid(DeepLinkData link);

    /// <summary>Drops the link. Call it in the frame in which a gift is booked, so that one save holds both.</summary>
    /// <param name="link">The current link.</param>
    /// <param name="consumeUid">Consumed at the backend once that save is written; empty for a link that is no gift.</param>
    void MarkAsExecuted(DeepLinkData link, string consumeUid);

    /// <summary>Offers the current link to the listeners again, or makes the next one current.</summary>
    void UpdateCurrentDeepLink();

    void AddProvider(IDeepLinkProvider provider);

    void AddListener(IDeepLinkListener listener);

    void RemoveListener(IDeepLinkListener listener);

    /// <summary>Begins to offer links. Until then they only accumulate.</summary>
    void Start();
}
