using System.Collections;

namespace Tilewind.Meta.Hud;

/// <summary>Shows the windows that come by themselves on a map. No feature has one so far.</summary>
public sealed class AutoPopupManager
{
    /// <param name="highPriorityOnly">Leaves out what can wait.</param>
    /// <param name="breakCallback">Called when a window has led the player elsewhere.</param>
    public IEnumerator ShowForCurrentScreen(bool highPriorityOnly, Action? breakCallback)
    {
        yield break;
    }
}
