/*
 * Turns two scores or two places into an up, down or same mark.
 */
namespace Tilewind.Meta.GameEvents.Competitions;

public static class ChangeAttributeExtensions
{
    /// <summary>
    /// A new score of 5 against 3 gives Up; equal scores give Same.
    /// </summary>
    public static PlayerItemChangeAttribute FromScoreComparison(int newScore, int oldScore) => newScore.CompareTo(oldScore) switch
    {
        > 0 => PlayerItemChangeAttribute.Up,
        < 0 => PlayerItemChangeAttribute.Down,
        _ => PlayerItemChangeAttribute.Same,
    };

    /// <summary>A smaller place is the better one.</summary>
    public static PlayerItemChangeAttribute FromPlaceComparison(int newPlace, int oldPlace) =>
        FromScoreComparison(oldPlace, newPlace);
}
