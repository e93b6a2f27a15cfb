using Tilewind.DevTools.Journeys;

namespace Tilewind.DevTools.Tours;

/// <summary>One part of the <see cref="Tour"/>: a player at some stage of the game, and what that player does.</summary>
internal sealed record Leg(string Name, JourneyStart Start, Action<Journey> Walk);
