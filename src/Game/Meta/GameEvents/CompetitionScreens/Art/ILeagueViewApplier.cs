using Tilewind.Formats.Messages.Save.Events;

namespace Tilewind.Meta.GameEvents.CompetitionScreens.Art;

/// <summary>A view that can take on the look of a league.</summary>
public interface ILeagueViewApplier
{
    void Apply(League league);
}
