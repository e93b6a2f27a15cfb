/*
 * Keeps the transition sound names in one place for shared use.
 */
namespace Tilewind.Ui.Transitions;

internal static class TransitionSounds
{
    public const string In = "TransitionScreenIn";
    public const string Out = "TransitionScreenOut";
}
