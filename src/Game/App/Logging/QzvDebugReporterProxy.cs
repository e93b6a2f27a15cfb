/*
 * Switches a canvas and its raycaster on and off together as the log viewer opens and closes;
 * opening it also clears the flag in QzvDebug for an unseen error.
 */
using Tilewind.Core.Components;

namespace Tilewind.App.Logging;

/// <summary>Shows the debug canvas while the log viewer is open.</summary>
public sealed class QzvDebugReporterProxy : QzvComponent
{
    [Authored]
    internal UiCanvas _canvas = null!;

    [Authored]
    internal UiGroup _raycaster = null!;

    public void OnShowReporter()
    {
        QzvDebug.AnyErrorPendingToView = false;
        Show(true);
    }

    public void OnHideReporter() => Show(false);

    private void Show(bool shown)
    {
        _canvas.Enabled = shown;
        _raycaster.Enabled = shown;
    }
}
