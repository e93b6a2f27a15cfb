/*
 * Tells co-op from battle; config rows match the name TeamVsTeam.
 */
namespace Tilewind.Meta.TeamEvents;

public enum TeamEventType
{
    TeamCoop = 0,
    TeamVsTeam = 1,
}
