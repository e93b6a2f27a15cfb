/*
 * Gives callers an empty list, so looping over it does nothing.
 */
namespace Tilewind.Meta.Races;

public sealed partial class TeamEventManager
{
    public IReadOnlyList<TeamEvent> Events => [];
}
