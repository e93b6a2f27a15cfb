/*
 * Gives the co-op its own controller type and adds nothing to TeamEventMainController.
 */
using Tilewind.Meta.TeamEvents.Screens;

namespace Tilewind.Meta.TeamEvents.Coop;

public sealed class TeamCoopMainController : TeamEventMainController;
