/*
 * Names what a competition offers: nothing, or submitting a score.
 */
namespace Tilewind.Meta.GameEvents.Competitions;

public enum CompetitionEventAvailableAction
{
    None = 0,
    Submit = 1,
}
