/*
 * Exposes, as a read-only list, the events that teams play together.
 */
namespace Tilewind.Meta.Races;

public partial interface ITeamEventManager
{
    IReadOnlyList<TeamEvent> Events { get; }
}
