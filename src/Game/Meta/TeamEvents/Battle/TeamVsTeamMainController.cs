/*
 * Gives the battle a controller type with the inherited behaviour unchanged.
 */
using Tilewind.Meta.TeamEvents.Screens;

namespace Tilewind.Meta.TeamEvents.Battle;

public sealed class TeamVsTeamMainController : TeamEventMainController;
