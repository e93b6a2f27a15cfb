/*
 * Ranks a panel's look; StageDress picks one for each stage.
 */
namespace Tilewind.Ui.Look;

public enum PanelKind
{
    Normal,
    Hard,
    SuperHard,
}
