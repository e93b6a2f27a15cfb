using System.Collections;

namespace Tilewind.Services.DeepLinks;

/// <summary>Takes the player where a link leads. No place has a link so far.</summary>
public sealed class DeepLinkExecutionManager
{
    /// <summary>Takes the gifts that an administrator has granted, with the texts to show for them.</summary>
    public void SetAdminGifts(IReadOnlyDictionary<string, int>? gifts, string? title, string? message, string? rewardTitle)
    {
        // The backend has no administrator who could grant any.
    }

    /// <summary>Raised when a link has come that a map can follow.</summary>
    public event Action? DeeplinkQueueUpdated;

    public void NotifyQueueUpdated() => DeeplinkQueueUpdated?.Invoke();

    /// <param name="breakCallback">Called when a link was followed.</param>
    public IEnumerator Execute(Action? breakCallback)
    {
        yield break;
    }
}
