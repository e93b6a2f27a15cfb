namespace Tilewind.Meta.GameEvents;

/// <summary>Knows which timed event takes a score.</summary>
public interface IGameEventScores
{
    bool IsValidScore(string scoreId, out GameEventBase? gameEvent);
}
