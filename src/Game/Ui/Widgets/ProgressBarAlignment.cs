/*
 * Gives the two directions, horizontal and vertical, fixed numeric values.
 */
namespace Tilewind.Ui.Widgets;

public enum ProgressBarAlignment
{
    Horizontal = 0,
    Vertical = 1,
}
