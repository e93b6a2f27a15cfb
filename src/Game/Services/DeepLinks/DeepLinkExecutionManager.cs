using System.Collections;

namespace Tilewind.Services.DeepLinks;

/// <summary>Takes the player where a link leads. No place has a link so far.</summary>
public sealed class DeepLinkExecutionManager
{
    /// <param name="breakCallback">Called when a link was followed.</param>
    public IEnumerator Execute(Action? breakCallback)
    {
        yield break;
    }
}
