/*
 * Names two resting states and the animated change towards each.
 */
namespace Tilewind.Ui.Views;

public enum VisibilityState
{
    Hidden = 0,
    TurningHidden = 1,
    Visible = 2,
    TurningVisible = 3,
}
