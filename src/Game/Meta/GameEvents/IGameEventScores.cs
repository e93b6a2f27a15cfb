namespace Tilewind.Meta.GameEvents;

/// <summary>Finds the timed event that a score belongs to.</summary>
public interface IGameEventScores
{
    bool IsValidScore(string scoreId, out GameEventBase? gameEvent);
}
