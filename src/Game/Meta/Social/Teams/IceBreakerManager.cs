namespace Tilewind.Meta.Social.Teams;

/// <summary>Picks the question of the day for the team chat.</summary>
public sealed class IceBreakerManager
{
    /// <summary>Null on a day without a question.</summary>
    public IceBreakerQuestion? GetTodayQuestion() => null;
}
