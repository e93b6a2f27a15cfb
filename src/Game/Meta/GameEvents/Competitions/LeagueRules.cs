using Tilewind.Formats.Messages.Save.Events;

namespace Tilewind.Meta.GameEvents.Competitions;

/// <summary>How many places of a league's group move up and down.</summary>
/// <param name="League">The league.</param>
/// <param name="Promoted">The number of first places that move up.</param>
/// <param name="Demoted">The number of last places that move down.</param>
/// <param name="HasZones">False for a side map, where nobody moves.</param>
internal readonly record struct LeagueRules(League League, int Promoted, int Demoted, bool HasZones);
